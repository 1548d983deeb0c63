/*
 * Replaces the playback of the player's own simulated shot by the server's "physics_response" when
 * that arrives. Change and the key event both end in ProcessPhysicsResponse, which copies what it
 * needs, decodes it on a worker in Understand and hands the result to ballsSpawner. This happens
 * only if the shot noted through SetLastLocalShotInfo matches the state's "last_shot", so the shot
 * has to be noted before the response is handled. That shot, the time of the request and the mark
 * of a lost socket are shared through one Shot per run.
 */
using Newtonsoft.Json.Linq;
using Quorzel.NewEdge.GameState;
using ShotInfo = Quorzel.Rules.Physics.ExternalPhysics.Pool.ShotInfo;
using SimulationResponse = Quorzel.Rules.Physics.ExternalPhysics.Pool.SimulationResponse;

namespace Quorzel.Games.Pool;

/// <summary>While the player's own simulation is being shown, puts the server's result in its place.</summary>
sealed class PoolSimulationHandler : EngineStateBehaviour
{
    sealed class Shot
    {
        public double Requested;
        public ShotInfo? Last;
        public bool WasDisconnected;
    }

    static readonly PerRun<Shot> shot = new(() => new());

    public static double TimeSimulationRequested
    {
        get => shot.Value.Requested;
        set => shot.Value.Requested = value;
    }

    /// <summary>The socket closed, and no result of the server's has come since.</summary>
    public static bool SocketConnectionDisconnectedRecently
    {
        get => shot.Value.WasDisconnected;
        private set => shot.Value.WasDisconnected = value;
    }

    public required BallsSpawner ballsSpawner { get; init; }

    /// <summary>
    /// Once the shown source is a full simulation, further responses are dropped at the first
    /// check.
    /// </summary>
    bool IsWaiting => Quorzel.Pool.ClientSidePredictionEnabled() && GameStore.IsMyTurn() && !ballsSpawner.IsCurrentSourceFullSimulation;

    public static void SetLastLocalShotInfo(ShotInfo shotInfo) => shot.Value.Last = shotInfo;

    /// <summary>The server's last shot is the one that was simulated here.</summary>
    public static bool ShotInfosMatch() => Matches(shot.Value.Last, GameStore.Read("last_shot"));

    [KeyChangeEvent("change:gs:physics_response")]
    public void OnContinuizeInfoUpdated()
    {
        // Any change of the response clears the mark, even if the result is not used afterwards.
        if (Quorzel.Pool.ClientSidePredictionEnabled())
            SocketConnectionDisconnectedRecently = false;
        ProcessPhysicsResponse();
    }

    public override void Change()
    {
        base.Change();
        ProcessPhysicsResponse();
    }

    public async void ProcessPhysicsResponse()
    {
        if (!IsWaiting || GameStore.Read("physics_response") is not JObject response)
            return;
        // The worker reads copies only.
        var (own, last, turn, requested) = (
            shot.Value.Last,
            GameStore.Read("last_shot")?.DeepClone(),
            (int)GameStore.Read("total_turns", -1),
            TimeSimulationRequested
        );
        var copy = (JObject)response.DeepClone();
        // The turn and the time of the request were read before this wait, so the log below fits
        // this response even if the state moves on meanwhile.
        var (result, bytes) = await Task.Run(() => Understand(copy, own, last));
        // Null stands for another shot, an empty playback or a failed decoding; in each case the
        // own simulation stays on view.
        if (result is null)
            return;
        ballsSpawner.ChangePlaybackSource(result);
        if (GameStore.GameID is { } game)
            QuorzelHandlers.VarduneLog(new PoolEvent("pool_rtt") { rttEvent = new(game, turn, (float)(Time.Unscaled - requested), bytes) });
    }

    protected override void WhenStarted()
    {
        SocketConnectionDisconnectedRecently = false;
        TimeSimulationRequested = 0;
        OurWebSocket.OnSocketClose.Add(OnSocketClose);
    }

    protected override void WhenDestroyed()
    {
        // A later table must not match its first response against a shot from this one.
        shot.Value.Last = null;
        OurWebSocket.OnSocketClose.Remove(OnSocketClose);
        base.WhenDestroyed();
    }

    static void OnSocketClose() => SocketConnectionDisconnectedRecently = true;

    static (SimulationResponse? Result, int Bytes) Understand(JObject response, ShotInfo? own, JToken? last)
    {
        try
        {
            // Compared first, so the playback of another shot is not decoded at all.
            return Matches(own, last) ? (ServerReplay.Read(response, out var bytes), bytes) : default;
        }
        catch (Exception failure)
        {
            // The caller is async void, and whoever called it could not catch an exception that
            // left it. A broken response therefore ends here, as no result.
            Analytics.LogException(new InvalidDataException($"[Pool] Simulation Playback Error: {failure}"));
            return default;
        }
    }

    static bool Matches(ShotInfo? own, JToken? last) =>
        own is not null && last is JObject && own.Matches(ServerReplay.ReadShot(last, false, false));
}
