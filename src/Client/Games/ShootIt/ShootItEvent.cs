namespace Quorzel.Games.ShootIt;

/// <summary>Tells the monitoring service how the table of pucks does.</summary>
sealed class ShootItEvent(ShootItEvent.CSPDeSyncEvent difference) : AbstractEvent("shootit_csp_desync")
{
    public CSPDeSyncEvent deSyncEvent = difference;

    public sealed record CSPDeSyncEvent(long gameId, int physicsVersion, int bodyId, float differenceDelta);
}
