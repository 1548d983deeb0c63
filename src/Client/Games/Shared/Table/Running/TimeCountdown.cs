using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Quorzel;

/// <summary>Shows what is left of a match: yellow below half of it, red in the last minute, with a word when it matters.</summary>
/// <remarks>It goes by the clock and not by frames, so a window that sleeps loses nothing.</remarks>
public sealed class TimeCountdown : StateWidget
{
    const int Minute = 60,
        HalfMinute = 30,
        LastSeconds = 10;
    const float ToastScale = 1.5f,
        Pulse = 1.25f,
        PulseLasts = 0.25f;

    /// <summary>What is added to the time and taken off again may come back a little larger.</summary>
    const double Rounding = 1e-6;

    protected override string[] events { get; } = ["change:gs:remaining_match_time", "change:gs:remaining_time_to_lose", "change:gs:state"];

    double? endsAt;
    int? frozen;
    bool isForced;
    int shown = -1;
    SKColor warning;

    public required Label countdown { get; init; }

    /// <summary>Coloured like the text.</summary>
    public RoundedImage? frameTimer { get; init; }

    /// <summary>Below half of the match only the frame is yellow.</summary>
    public bool StaysWhite { get; init; }

    /// <summary>Where a word about the time appears.</summary>
    public Vector3 toastPosition { get; set; } = new(0, -3.75f, 0);

    /// <summary>Only tells the time, without a word.</summary>
    public bool IsQuiet { get; init; }

    static string Key =>
        GameStore.Exists("remaining_time_to_lose") && GameStore.Read("match_type").ToText() == "time"
            ? "remaining_time_to_lose"
            : "remaining_match_time";

    int SecondsLeft => frozen ?? (endsAt is { } end ? (int)Math.Ceiling(Math.Max(end - Time.SinceStart - Rounding, 0)) : 0);

    public override void Change()
    {
        var isHeld = GameStore.InState(["paused", "after_hands"]);
        // A table that is opened in a break, or laid out anew, shows what is left, too.
        if (GameStore.InState("in_hand") || (isHeld && shown < 0))
            StartMatchTimer();
        if (isHeld)
            StopTimer();
        else if ((GameStore.IsWaitingToStart() || GameStore.InState(["before_hand", "hand_more"])) && GameStore.Exists("match_length"))
            countdown.Text = Write((int)GameStore.Read("match_length", 0));
    }

    /// <summary>Begins with what the server says is left.</summary>
    public void StartMatchTimer()
    {
        if (GameStore.Exists(Key))
            StartCountdown((int)(double)GameStore.Read(Key, 0), amIFinished: false);
    }

    /// <summary>Writes down what is left, for the clock that takes over in the middle of the match.</summary>
    public void Keep()
    {
        if (endsAt is not null)
            GameStore.AddToGS(Key, SecondsLeft);
    }

    /// <param name="amIFinished">Shows the time once, and stops.</param>
    public void StartCountdown(int timeInSeconds, bool amIFinished)
    {
        if (isForced)
            return;
        frozen = amIFinished ? timeInSeconds : null;
        endsAt = amIFinished ? null : Time.SinceStart + timeInSeconds;
        Show();
    }

    public void StopTimer() => (frozen, endsAt) = (SecondsLeft, null);

    /// <summary>Stops until it is released.</summary>
    public void ForceStop()
    {
        StopTimer();
        isForced = true;
    }

    /// <summary>Goes by the state again, which a replay may have led back.</summary>
    public void Release()
    {
        isForced = false;
        Change();
    }

    protected override void Step()
    {
        if (endsAt is null)
            return;
        if (GameStore.IsReplayStopped)
            endsAt = Time.SinceStart + shown;
        else if (SecondsLeft != shown)
            Show();
    }

    void Show()
    {
        var (before, left) = (shown, SecondsLeft);
        shown = left;
        countdown.Text = Write(left);
        var half = (int)GameStore.Read("match_length", 0) / 120 * Minute;
        var color =
            left >= half && left >= Minute ? DesignConsts.WHITE
            : left >= Minute ? DesignConsts.YELLOW
            : DesignConsts.STRAWBERRY;
        if (warning != color && before > left)
            Tweens
                .Sequence()
                .Append(countdown.Object.Transform.ScaleTo(Pulse, PulseLasts))
                .Append(countdown.Object.Transform.ScaleTo(1, PulseLasts));
        warning = color;
        countdown.Color = StaysWhite && color == DesignConsts.YELLOW ? DesignConsts.WHITE : color;
        if (frameTimer != null)
            frameTimer.OutlineColor = color;
        if (before > left && !IsQuiet && !GameStore.IsArena())
            Tell(left);
    }

    static string Write(int seconds) =>
        TimeSpan.FromSeconds(seconds).ToString(seconds >= 3600 ? @"hh\:mm\:ss" : @"mm\:ss", CultureInfo.InvariantCulture);

    void Tell(int left)
    {
        var text = left switch
        {
            Minute => I18n.T("time.minute_remaining"),
            HalfMinute => I18n.T("time.seconds_remaining", "n", HalfMinute.ToString(CultureInfo.InvariantCulture)),
            <= LastSeconds => left.ToString(CultureInfo.InvariantCulture),
            _ => "",
        };
        if (text != "")
            ToastMessage.ShowDynamicToast(text, toastPosition, ToastScale);
    }
}
