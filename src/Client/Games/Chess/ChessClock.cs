using System.Globalization;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The time that a player has left for the whole game. It runs by itself until the server tells more.</summary>
sealed class ChessClock : Component
{
    public const float Width = 288,
        Height = 96;

    const int WarningShare = 10;
    const byte Resting = 153;

    static readonly SKColor warning = new(230, 80, 88);

    int globalTime;
    bool isRunning,
        onDanger;

    public required RoundedImage panel { get; init; }
    public required Label counter { get; init; }
    public required Icon icon { get; init; }

    public float Left { get; private set; }

    public static SceneObject Build(string name)
    {
        var (panel, counter, icon) = (
            Theme.Panel.Image(Theme.Radius.Button),
            Theme.Display3.Label(Theme.Ivory, "00:00"),
            new Icon("timer", Theme.BrassLight, Theme.IconSize.Small)
        );
        panel.Color = Theme.Night;
        icon.Components.Add(new LayoutElement { PreferredWidth = Theme.IconSize.Small, PreferredHeight = Theme.IconSize.Small });
        return new Row(name, Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Transform = { Size = new(Width, Height) },
            Padding = new(Theme.Space.Inside, 0),
            Group = { ExpandsHeight = true },
            Components =
            {
                panel,
                new ChessClock
                {
                    panel = panel,
                    counter = counter,
                    icon = icon,
                },
            },
            Children = { icon, new Words("Counter", counter) },
        };
    }

    /// <summary>Minutes and seconds.</summary>
    public static string TextOf(float seconds)
    {
        if (seconds < 0)
            return "00:00";
        var whole = (int)MathF.Round(seconds, MidpointRounding.AwayFromZero);
        return string.Create(CultureInfo.InvariantCulture, $"{whole / 60:00}:{whole % 60:00}");
    }

    public void Load(float seconds, int whole)
    {
        globalTime = whole;
        Show(seconds);
    }

    /// <summary>Shows whether its player is to move.</summary>
    public void SetTurn(bool isMoving)
    {
        isRunning = isMoving;
        panel.OutlineColor = isMoving ? Theme.Brass : Theme.Line;
        Paint();
    }

    /// <summary>Lets the time of this frame pass.</summary>
    public void Run()
    {
        if (isRunning && Left > 0)
            Show(Left - (float)Time.Delta);
    }

    void Show(float seconds)
    {
        Left = seconds;
        counter.Text = TextOf(seconds);
        if (onDanger || !IsLow)
            return;
        onDanger = true;
        Paint();
        GameStore.gameModule?.PlayGameSound("chess_timer", false, 0);
    }

    bool IsLow => Left <= globalTime / (float)WarningShare;

    void Paint()
    {
        var alpha = isRunning ? byte.MaxValue : Resting;
        counter.Color = (IsLow ? warning : Theme.Ivory).WithAlpha(alpha);
        icon.Image.Color = (IsLow ? warning : Theme.BrassLight).WithAlpha(alpha);
    }
}
