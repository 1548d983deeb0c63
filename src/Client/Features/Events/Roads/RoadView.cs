using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>A road of levels, from where reading begins. It glides from one to another, and arrows lead back to the player's own and on to the last.</summary>
sealed class RoadView : Component, ILayoutSelf
{
    const float ArrowFromEdge = 24;
    const double Gliding = 0.6;

    readonly List<Transform> levels = [];
    int own;
    Action? arrived;
    string? wanted;

    public required ScrollView Scroll { get; init; }

    /// <summary>Holds what lies along the road.</summary>
    public required SceneObject Content { get; init; }
    public required GenericButton Before { get; init; }
    public required GenericButton After { get; init; }

    /// <summary>The event's own picture, behind the road and before what that leads through.</summary>
    public required Image Banner { get; init; }

    public bool IsMoving { get; private set; }

    /// <summary>The player may drag it.</summary>
    public bool IsFree
    {
        set => Scroll.Horizontal = value;
    }

    /// <param name="ground">What the road leads through.</param>
    public static SceneObject Build(SceneObject ground)
    {
        var content = new SceneObject("Levels")
        {
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(0, 1),
                Pivot = new(0, 0.5f),
            },
        };
        var view = new ScrollView { Content = content.Transform, Vertical = false };
        var banner = new Image { TakesRays = false };
        var (before, after) = (Arrow("Before", "arrow-left", 0), Arrow("After", "arrow-right", 1));
        return new("Road")
        {
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new RectangleMask(),
                new ReadingSpace { TurnsTexts = false },
                new LayoutElement { FlexibleHeight = 1, FlexibleWidth = 1 },
                view,
                new RoadView
                {
                    Scroll = view,
                    Content = content,
                    Before = before,
                    After = after,
                    Banner = banner,
                },
            },
            Children = { ground, Above(banner), content, before, after },
        };
    }

    /// <summary>In a broad window the road keeps to the column in which all else stands.</summary>
    public void SetLayout(Axis axis)
    {
        if (axis == Axis.Horizontal)
            Transform.Size = Transform.Size with { X = MathF.Min(Transform.Size.X, Theme.CanvasWidth) };
    }

    public void ShowBanner(string? address)
    {
        if (wanted == address)
            return;
        wanted = address;
        Banner.Object.SetActive(false);
        ImageLoader.LoadSprite(address, sprite =>
        {
            if (this == null || wanted != address || sprite == null)
                return;
            Banner.Sprite = sprite;
            Banner.Object.Get<AspectFitter>()!.Ratio = sprite.Size.X / sprite.Size.Y;
            Banner.Object.SetActive(true);
        });
    }

    /// <param name="width">Of the whole road.</param>
    /// <param name="levels">In their order. They lie on the road already.</param>
    public void SetLevels(float width, IEnumerable<SceneObject> levels, int own)
    {
        this.levels.Clear();
        this.levels.AddRange(levels.Select(level => level.Transform));
        this.own = own;
        Content.Transform.SizeDelta = new(width, 0);
    }

    /// <summary>Brings a level into the middle.</summary>
    public void MoveTo(int level, bool glides, Action? then = null)
    {
        own = Math.Clamp(level, 0, Math.Max(0, levels.Count - 1));
        Go(own, glides, then);
    }

    protected override void WhenCreated()
    {
        Scroll.Moved.AddListener(_ => ShowArrows());
        Before.Component.OnClick(() => Go(IsSeenOrAfter(own) ? 0 : own, glides: true));
        After.Component.OnClick(() => Go(levels.Count - 1, glides: true));
    }

    protected override void WhenDisabled() => (IsMoving, arrived) = (false, null);

    void Go(int level, bool glides, Action? then = null)
    {
        if (levels.Count == 0)
            return;
        var (all, seen) = (Scroll.Content!.Size.X, Scroll.Viewport.Size.X);
        var target = all <= seen ? 0 : Math.Clamp((PlaceOf(level) - seen / 2) / (all - seen), 0, 1);
        // Who waits for a way that is cut short by another one waits for that.
        arrived += then;
        Tweens.Kill(Scroll);
        Scroll.Velocity = Vector2.Zero;
        if (!glides)
        {
            Scroll.HorizontalPosition = target;
            Arrive();
            return;
        }
        IsMoving = true;
        Scroll.HorizontalScrollTo(target, Gliding).Ease(Ease.InOutSine).OnComplete(Arrive);
    }

    void Arrive()
    {
        IsMoving = false;
        ShowArrows();
        var waiting = arrived;
        arrived = null;
        waiting?.Invoke();
    }

    /// <summary>From the beginning of the road.</summary>
    float PlaceOf(int level) => levels[level].AnchoredPosition.X;

    /// <summary>Where the view begins on the road.</summary>
    float Begin => Scroll.HorizontalPosition * Math.Max(0, Scroll.Content!.Size.X - Scroll.Viewport.Size.X);

    bool IsSeenOrAfter(int level) => PlaceOf(level) >= Begin;

    void ShowArrows()
    {
        if (levels.Count == 0)
            return;
        Before.Object.SetActive(!IsSeenOrAfter(own));
        After.Object.SetActive(PlaceOf(levels.Count - 1) > Begin + Scroll.Viewport.Size.X);
    }

    static SceneObject Above(Image banner) =>
        new("Banner")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
                SizeDelta = default,
            },
            Components =
            {
                banner,
                new AspectFitter { Mode = AspectMode.WidthDecides },
                new Upright(),
            },
        };

    static IconButton Arrow(string name, string icon, float side)
    {
        var arrow = new IconButton(name, icon)
        {
            Surface = new(Theme.Night, Theme.Ivory) { Rim = Theme.Brass, RimWidth = 3 },
            Radius = Corners.Pill,
            Object = { ActiveSelf = false },
        };
        (arrow.Transform.AnchorMin, arrow.Transform.AnchorMax, arrow.Transform.Pivot) = (new(side, 0), new(side, 0), new(side, 0));
        arrow.Transform.AnchoredPosition = new(side == 0 ? ArrowFromEdge : -ArrowFromEdge, ArrowFromEdge);
        return arrow;
    }
}
