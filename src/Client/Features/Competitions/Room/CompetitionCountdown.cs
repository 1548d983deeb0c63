using Quorzel.Interface;

namespace Quorzel;

/// <summary>How long the state of a competition lasts, if it ends by itself.</summary>
sealed class CompetitionCountdown : Component
{
    public required Timer timer { get; init; }
    public required Label text { get; init; }

    public static SceneObject Build()
    {
        var time = Theme.Title1.Label(Theme.BrassLight);
        time.Wraps = false;
        var timer = new Timer
        {
            text = time,
            timeFormat = Timer.TimeFormat.HHMMSS,
            countType = Timer.CountType.Down,
        };
        var chip = new Row("Chip", 12, Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.BetweenBlocks, 12),
            Components = { Theme.Row.Image(Corners.Pill) },
            Children =
            {
                new Icon("timer", Theme.BrassLight, Theme.IconSize.Small),
                new Words("Time", time) { Components = { timer } },
            },
        };
        return new("Countdown")
        {
            ActiveSelf = false,
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter },
                new CompetitionCountdown { timer = timer, text = time },
            },
            Children = { chip },
        };
    }

    /// <param name="isObjection">It is the time that players have to say what was wrong.</param>
    public void Show(DateTime? end, bool isObjection = false)
    {
        Object.SetActive(end > Time.UtcNow);
        if (end is not { } time)
            return;
        timer.UpdateTimeUntil(time);
        text.Color = isObjection ? Theme.Coral : Theme.BrassLight;
    }
}
