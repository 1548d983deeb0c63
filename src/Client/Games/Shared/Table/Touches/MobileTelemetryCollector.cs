using System.Numerics;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Keeps how fingers move on a table, as far as the server wants to know, and tells the monitoring service once a turn. The mouse is one finger.</summary>
sealed class MobileTelemetryCollector : StateWidget
{
    const int BytesOfPosition = 2 * sizeof(float);
    const float SamePlace = 1e-10f;

    static readonly PerRun<Random> sampling = new(Randomness.Generator);

    readonly List<TelemetryProperties> finished = [];
    readonly Dictionary<long, TelemetryProperties> touches = [];
    Vector2 lastTouchPosition;

    /// <summary>Of the whole game; what is sent doesn't lower it.</summary>
    int currentTelemetryDataSize;

    /// <summary>The turn has passed while a finger was down.</summary>
    bool sendData;

    protected override string[] events { get; } = ["change:gs:hs:player_turn"];

    static bool IsOn => SignedIn.Settings is { enable_telemetry_data: true };

    static AppConsts? Constants => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts;

    public override void Change()
    {
        if (!IsOn)
            return;
        if (Touches.Count > 0 || Pointer.IsHeld)
            sendData = true;
        else
            SendTelemetry();
    }

    protected override void Restore() { }

    protected override void Step()
    {
        if (!IsOn || currentTelemetryDataSize >= (Constants?.telemetry_max_bytes ?? 0))
            return;
        for (var i = 0; i < Touches.Count; i++)
            Follow(Touches.At(i).Finger, Touches.At(i).Position, Touches.At(i).Phase);
        if (Touches.Count == 0 && Pointer.Phase is { } phase)
            Follow(0, Pointer.Position, phase);
    }

    void Follow(long finger, Vector2 position, TouchPhase phase)
    {
        var stroke = touches.GetValueOrDefault(finger);
        switch (phase)
        {
            case TouchPhase.Began:
                touches[finger] = new(finger, position);
                Count(position);
                break;
            case TouchPhase.Moved
                when stroke is not null
                    && Vector2.DistanceSquared(position, lastTouchPosition) >= SamePlace
                    && sampling.Value.NextSingle() <= Constants?.telemetry_sample_rate:
                stroke.Add(position);
                Count(position);
                break;
            case TouchPhase.Ended when stroke is null:
                Analytics.Log("No telemetry data found for this finger (OnTouchEnded)");
                break;
            case TouchPhase.Ended:
                stroke.Add(position);
                Count(position);
                Finish(stroke);
                touches.Remove(finger);
                if (sendData && Touches.Count <= 1)
                    SendTelemetry();
                break;
        }
    }

    void Count(Vector2 position) => (lastTouchPosition, currentTelemetryDataSize) = (position, currentTelemetryDataSize + BytesOfPosition);

    void Finish(TelemetryProperties stroke)
    {
        stroke.End();
        finished.Add(stroke);
    }

    /// <param name="game">Where one wants to know more than the turn.</param>
    public void SendTelemetry(TelemetryGameData? game = null)
    {
        sendData = false;
        foreach (var open in touches.Values)
            Finish(open);
        touches.Clear();
        if (finished.Count == 0 || !IsOn)
            return;
        QuorzelHandlers.VarduneLog(new TelemetryDataEvent(finished, game ?? new()));
        finished.Clear();
    }
}
