using SkiaSharp;

namespace Quorzel;

/// <summary>
/// The middle of the table: a ring in the colour to follow, and arrows that go round the way play does. They never rest.
/// </summary>
sealed partial class UnoAnimations : StateWidget
{
    const int Clockwise = -1;
    const float Circle = 360,
        ArrowSpeed = 15,
        RingSpeed = 10;
    const double ColorTime = 0.25,
        SwingTime = 0.5,
        FlipTime = 0.1,
        SweepTime = 0.45;

    /// <summary>How far the arrows swing before and after they turn over.</summary>
    const float SwingBefore = 100,
        SwingAfter = 200;

    string color = "";
    int direction = Clockwise,
        seat = -1;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:last_card", "change:gs:direction", "change:gs:state", "change:gs:hs:player_turn"];

    public required SceneObject Shown { get; init; }
    public required Transform Ring { get; init; }
    public required Transform Arrows { get; init; }

    /// <summary>The ring, its light, what lies inside, and the arrows.</summary>
    public required Image RingColor { get; init; }
    public required Graphic RingLight { get; init; }
    public required Image Middle { get; init; }
    public required Graphic ArrowColor { get; init; }

    /// <summary>Runs along the ring from one seat to the next.</summary>
    public required Image Sweep { get; init; }

    public required ParticleEmitter Sparks { get; init; }

    /// <summary>In degrees. It may go beyond a full circle, so that tweens know which way round.</summary>
    float Angle
    {
        get;
        set => Arrows.Angle = field = value;
    }

    public override void Change()
    {
        var last = UnoHelpers.LastCard;
        Shown.SetActive(last is not null);
        if (last is null)
            return;
        if (last.Colour != color)
            ChangeColor(last.Colour, ColorTime, burst: last.Name is "wildcard" or "draw_four" ? 40 : 14);
        if ((int)GameStore.Read("direction", Clockwise) != direction)
            Reverse();
        var next = Turn;
        if (next >= 0 && seat >= 0 && next != seat)
            SweepTo(next);
        seat = next;
    }

    protected override void Restore()
    {
        Tweens.Kill(this);
        (direction, seat) = ((int)GameStore.Read("direction", Clockwise), Turn);
        Arrows.LocalScale = new(-direction, 1, 1);
        Sweep.Color = SKColors.Transparent;
        if (UnoHelpers.LastCard is { } last)
            ChangeColor(last.Colour, 0, burst: 0);
        Change();
        GoRound();
    }

    protected override void WhenCreated() => Ring.SpinTo(Circle, RingSpeed).Ease(Ease.Linear).Loop();

    protected override void WhenDestroyed()
    {
        Tweens.Kill(this);
        Tweens.Kill(Ring);
    }

    /// <summary>The screen seat that is to move, or −1.</summary>
    static int Turn =>
        GameStore.InState("in_hand") && (int)GameStore.Read("hs.player_turn", -1) is >= 0 and var turn
            ? GameStore.MapIndexToUIIndex(turn)
            : -1;

    void ChangeColor(string next, double seconds, int burst)
    {
        color = next;
        var shades = UnoHelpers.ShadesOf(color);
        RingColor.ColorTo(shades["top_color"], seconds);
        RingLight.ColorTo(shades["bottom_color"], seconds);
        Middle.ColorTo(shades["shade_color"], seconds);
        ArrowColor.ColorTo(shades["bottom_color"], seconds);
        (Sparks.Burst, Sparks.ColorOverLife) = (burst, [shades["bottom_color"], shades["top_color"], shades["top_color"].WithAlpha(0)]);
        Sparks.Play();
    }

    void GoRound() => Spin(Angle + direction * Circle, ArrowSpeed).Ease(Ease.Linear).Loop();

    /// <summary>The arrows gather speed, turn over, and go on the other way.</summary>
    void Reverse()
    {
        Tweens.Kill(this);
        var before = direction;
        direction = -before;
        Spin(Angle + before * SwingBefore, SwingTime)
            .OnComplete(() =>
            {
                Arrows.ScaleXTo(-direction, FlipTime);
                Spin(Angle + direction * SwingAfter, SwingTime).After(FlipTime).OnComplete(GoRound);
            });
    }

    Tween Spin(float angle, double seconds) =>
        Tweens.To(this, static item => item.Angle, static (item, value) => item.Angle = value, angle, seconds);

    void SweepTo(int next)
    {
        var (from, to) = (AngleOf(seat), AngleOf(next));
        var way = ((to - from) * direction + Circle) % Circle * direction;
        var place = Sweep.Transform;
        place.LocalScale = new(-direction, 1, 1);
        Tweens.Kill(Sweep);
        Sweep.Color = SKColors.White;
        Tweens
            .To(
                place,
                static item => item.Angle,
                static (item, value) => item.Angle = value,
                from + way - HeadOfSweep,
                SweepTime,
                (_, end, share) => end - way * (1 - share)
            )
            .Ease(Ease.OutCubic);
        Sweep.FadeTo(0, SweepTime).After(SweepTime / 2);
    }

    /// <summary>In degrees, counter-clockwise from the right.</summary>
    static float AngleOf(int screenSeat) => screenSeat * 90 - 90;
}
