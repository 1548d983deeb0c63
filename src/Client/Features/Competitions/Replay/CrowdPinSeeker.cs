using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>A pin above the time line of a recorded game. Dragging it moves the marked part, and shows the game from there.</summary>
sealed class CrowdPinSeeker : Track, IKeyHandler
{
    const float PinWidth = 80,
        PinHeight = 88,
        PartHeight = 44,
        Drop = 30;

    public required LoadRecording Player { get; init; }

    /// <summary>The marked stretch of the time line.</summary>
    public required Transform Part { get; init; }

    /// <summary>Hears of every line that the pin comes to.</summary>
    public Action<int>? Moved { get; set; }

    int pin,
        length;

    protected override float Share => Player.PlaceOf(pin);

    /// <summary>Lies on the slider of the replay, whose handle moves below the pin.</summary>
    public static CrowdPinSeeker Build(LoadRecording player)
    {
        var part = new SceneObject("Marked")
        {
            Transform =
            {
                AnchorMin = new(0, 0.5f),
                AnchorMax = new(0, 0.5f),
                SizeDelta = new(0, PartHeight),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Buttons.Red.Top,
                    Radius = 14,
                    OutlineColor = Theme.Coral,
                    OutlineWidth = 4,
                    TakesRays = false,
                },
            },
        };
        var picture = new Image { Sprite = Resources.Load<Sprite>("Competitions/move-pin"), TakesRays = false };
        var pin = new SceneObject("Pin")
        {
            Transform =
            {
                AnchorMin = new(0, 0.5f),
                AnchorMax = new(0, 0.5f),
                Size = new(PinWidth, PinHeight),
            },
            Components = { picture },
        };
        var seeker = new CrowdPinSeeker
        {
            Player = player,
            Part = part.Transform,
            Handle = pin.Transform,
            Target = picture,
            Tints = ButtonFace.Tints,
        };
        var way = player.slider.Handle!.Parent!.Object;
        var above = new SceneObject("PinSeeker")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 0),
                AnchoredPosition = new(0, -Drop),
                SizeDelta = new(0, PinHeight),
            },
            Components =
            {
                new Image { Color = SKColors.Transparent },
                seeker,
            },
            Children = { pin },
        };
        way.Children.Add(part);
        part.SiblingIndex = player.slider.Handle.Object.SiblingIndex;
        way.Children.Add(above);
        return seeker;
    }

    /// <param name="marked">The first marked line, and how many there are; null hides the pin.</param>
    public void Mark((int First, int Length)? marked)
    {
        Object.SetActive(marked is not null);
        Part.Object.SetActive(marked is not null);
        (pin, length) = marked ?? default;
        Refresh();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        Player.ChangeVideoState(false);
        base.OnPointerDown(pointer);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        Player.GoTo(pin);
    }

    /// <summary>Line by line.</summary>
    public void OnKey(Key key, KeyModifiers modifiers)
    {
        var way = key switch
        {
            Key.Right or Key.Up => 1,
            Key.Left or Key.Down => -1,
            _ => 0,
        };
        if (way == 0)
            return;
        Move(pin + way * MathF.Sign(Transform.LossyScale.X));
        Player.GoTo(pin);
    }

    protected override void MoveHandle(float share) => Move(Player.StepAt(share));

    protected override void Show()
    {
        base.Show();
        Span(Part, Share, Player.PlaceOf(pin + length) - Share);
    }

    void Move(int line)
    {
        pin = Math.Clamp(line, 0, GameStore.recordingCommands.Length - length);
        Refresh();
        Moved?.Invoke(pin);
    }
}
