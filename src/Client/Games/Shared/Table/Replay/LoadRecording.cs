using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Plays a recorded game on its table, and leads to any moment of it.</summary>
public sealed partial class LoadRecording : StateWidget
{
    /// <summary>In seconds. A board needs a moment to be laid out.</summary>
    const float interval = 1, AfterFlight = 1, BoardIsLaid = 0.25f;

    /// <summary>A slider's value, multiplied again, may lie just below the line it came from.</summary>
    const float Rounding = 0.01f;

    static readonly PerRun<double> openAt = new(() => -1);

    protected override string[] events { get; } = ["change:gs"];

    Routine? player;
    bool isHeld, isOpen;

    /// <summary>When the last line was played.</summary>
    double playedAt;

    /// <summary>The second at which the next replay opens; −1 for its beginning.</summary>
    public static double globalStep { get => openAt.Value; set => openAt.Value = value; }

    /// <summary>What is seen of it, once there is a recorded game.</summary>
    public required SceneObject bar { get; init; }
    public required QuorzelGenericButton playButton { get; init; }
    public required QuorzelGenericButton stopButton { get; init; }
    public required Slider slider { get; init; }
    public required Label time { get; init; }

    static RecordingLine[] Lines => GameStore.recordingCommands;

    /// <summary>At the pace at which it was played, instead of line by line.</summary>
    static bool ShouldRunInRealtime => GameStore.IsPool() || GameStore.IsShootIt();

    /// <summary>The seconds that all of it takes.</summary>
    static double Whole => ShouldRunInRealtime ? Lines[^1].Time / 1000.0 : Lines.Length * interval;

    public override void Change()
    {
        var isShown = GameStore.recording && !GameStore.IsEmpty();
        bar.SetActive(isShown);
        if (!isShown || isOpen)
            return;
        isOpen = true;
        TableLayout.Current.Replay.ApplyTo(Transform);
        // Not while the table is still hearing of its first state.
        CallLater(Open, GameStore.IsChess() ? BoardIsLaid : 0);
    }

    public void ChangeVideoState(bool isPlaying)
    {
        GameStore.recordingState = isPlaying;
        player?.Stop();
        player = isPlaying ? StartRoutine(Play()) : null;
        Render();
    }

    public void OnStartDrag()
    {
        isHeld = true;
        player?.Stop();
    }

    public void OnEndDrag()
    {
        isHeld = false;
        GoTo(StepAt(slider.Value));
    }

    /// <summary>Shows the table as it was after so many lines, and plays on from there if it was playing.</summary>
    public void GoTo(int step)
    {
        GameStore.recordingStep = step;
        GameStore.SetGS(GameStore.GetRecordedState(step), silent: true);
        ChangeVideoState(GameStore.recordingState);
    }

    protected override void WhenStarted()
    {
        playButton.OnClick(() => ChangeVideoState(true));
        stopButton.OnClick(() => ChangeVideoState(false));
        slider.ValueChanged.AddListener(value =>
        {
            if (isHeld)
                Show(value * Whole);
            else
                GoTo(StepAt(value));
        });
    }

    protected override void WhenDisabled()
    {
        // A wide table's upright screen only passes.
        if (isOpen)
            globalStep = -1;
        base.WhenDisabled();
    }

    protected override void Step()
    {
        if (ShouldRunInRealtime && GameStore.recordingState && !isHeld)
            Render();
    }

    void Open()
    {
        var opening = globalStep < 0 ? 0 : RecordingTimeHelper.ConvertToIndex(Math.Ceiling(globalStep * 1000));
        if (GameStore.recordingStep < 0 && opening > 0)
        {
            GoTo(opening);
            return;
        }
        // Its first state is there, or a turned table goes on where it was.
        GameStore.recordingStep = Math.Max(0, GameStore.recordingStep);
        ChangeVideoState(GameStore.recordingState);
    }

    IEnumerator<Wait> Play()
    {
        while (GameStore.recordingStep is var step && step < Lines.Length)
        {
            if (Lines[step].IsWholeState)
                GameStore.SetGS((JObject)Lines[step].Data.DeepClone(), silent: true);
            else
                GameQueue.Enqueue(Run(Lines[step]));
            GameStore.recordingStep++;
            playedAt = Time.SinceStart;
            Render();
            yield return Wait.Seconds(ShouldRunInRealtime && step + 1 < Lines.Length ? (Lines[step + 1].Time - Lines[step].Time) / 1000.0 : interval);
        }
        ChangeVideoState(false);
    }

    /// <summary>Sounds and effects of the time are not played again.</summary>
    static IEnumerator<Wait> Run(RecordingLine line)
    {
        if (line.Commands("flushCertainCards") is [var flush, ..])
        {
            GameStore.gameModule?.FlushCertainCards((int)flush[1]!, flush[3], silent: false);
            yield return Wait.Seconds(AfterFlight);
        }
        GameStore.UpdateKeys(line.Commands("change"), silent: false, fromRecording: true);
    }

    /// <summary>How many lines have been played where the slider stands.</summary>
    static int StepAt(float value) => ShouldRunInRealtime
        ? Lines.Count(line => line.Time <= value * Whole * 1000)
        : (int)(value * Lines.Length + Rounding);

    void Render()
    {
        var (step, isPlaying) = (GameStore.recordingStep, GameStore.recordingState);
        var isOver = step >= Lines.Length;
        playButton.Object.SetActive(!isPlaying && !isOver);
        stopButton.Object.SetActive(isPlaying && !isOver);
        var seconds = ShouldRunInRealtime && step > 0 ? Lines[step - 1].Time / 1000.0 + (isPlaying ? Time.SinceStart - playedAt : 0) : step;
        Show(Math.Min(seconds, Whole));
        slider.SetSilently(Whole == 0 ? 1 : (float)(seconds / Whole));
    }

    void Show(double seconds) => time.Text = $"{TimeAgo.TimeFormat((int)seconds)} / {TimeAgo.TimeFormat((int)Whole)}";
}
