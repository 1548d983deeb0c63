using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Shared.UI.Chat;

/// <summary>A button to play a recording, a line to move through it, and the time.</summary>
sealed class SoundTrack : KitObject
{
    const float ButtonSize = 80;

    public SoundTrack(string name, Surface button, SKColor text)
        : base(name)
    {
        var (play, slider, time) = (
            new IconButton("Play", "play")
            {
                Surface = button,
                Radius = Corners.Pill,
                Width = ButtonSize,
                Height = ButtonSize,
                IconSize = 40,
            },
            new ValueSlider("Place") { IsTime = true },
            Theme.Body2.Label(text, SoundTrackUI.Clock(0))
        );
        time.Wraps = false;
        Component = new()
        {
            playButton = play,
            slider = slider.Component,
            timerText = time,
        };
        Components.Add(new HorizontalGroup { Spacing = 16, Alignment = Alignment.MiddleLeft });
        Components.Add(new Upright());
        Components.Add(Component);
        Children.Add(play);
        Children.Add(slider);
        Children.Add(new SceneObject("Time") { Components = { time } });
    }

    public SoundTrackUI Component { get; }
}

sealed class SoundTrackUI : Component
{
    public required Slider slider { get; init; }
    public required IconButton playButton { get; init; }
    public required Label timerText { get; init; }

    ClipPlayer? player;
    bool? showsPause;

    /// <summary>None while it plays something else: then the line only says where to begin.</summary>
    public ClipPlayer? Player
    {
        get => player;
        set
        {
            if (player == value)
                return;
            player = value;
            slider.SetSilently(0);
            timerText.Text = Clock(0);
        }
    }

    /// <summary>Minutes and seconds.</summary>
    public static string Clock(double seconds) => FormattableString.Invariant($"{(int)(seconds / 60):00}:{(int)(seconds % 60):00}");

    protected override void WhenEnabled() => Listen(slider.ValueChanged, share => player.OrNull()?.Share = share);

    protected override void LateStep()
    {
        if (player != null)
        {
            slider.SetSilently(player.Share);
            timerText.Text = Clock(player.Share * player.Length);
        }
        var isPlaying = player != null && player.IsPlaying;
        if (isPlaying == showsPause)
            return;
        showsPause = isPlaying;
        playButton.Icon = isPlaying ? "pause" : "play";
    }
}
