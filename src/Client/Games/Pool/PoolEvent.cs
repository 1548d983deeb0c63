namespace Quorzel.Games.Pool;

/// <summary>Tells the monitoring service how shots travel.</summary>
sealed class PoolEvent(string name) : AbstractEvent(name)
{
    public CSPDeSyncEvent? desyncevent;
    public RTT? rttEvent;

    public sealed record CSPDeSyncEvent(long game_id, int physics_version, int body_id, float difference_delta);

    public sealed record RTT(long game_id, int turn, float rtt, int responseSizeInBytes);
}

/// <summary>Which shot the touches before it belong to.</summary>
sealed class PoolTelemetryData : TelemetryGameData
{
    public int shot_id = (int)GameStore.Read("total_shots", 0);
}
