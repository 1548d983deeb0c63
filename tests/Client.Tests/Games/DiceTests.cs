/*
 * Sets up a single die on a canvas and throws it by tap, flick and keyboard. The constructor hooks
 * a counter to the die's action and lets clicks through, and the tests compare that counter with
 * what the die shows. Stroke makes both taps and flicks, told apart only by distance and time.
 */
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Games;

public sealed class DiceTests : IDisposable
{
    readonly TestHost host = new();
    readonly Dice dice;
    int throws;

    public DiceTests()
    {
        ClientStart.Load(host.Engine);
        var item = Dice.Build("Die", 200);
        dice = item.Get<Dice>()!;
        (dice.action, dice.canClickAction) = (() => throws++, _ => true);
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() } });
        canvas.Children.Add(item);
        host.Frames(2);
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(40, 0.05, true)]
    [InlineData(10, 0.05, false)]
    [InlineData(40, 0.3, false)]
    public void A_tap_throws_at_once_and_a_flick_after_its_flight(float distance, double seconds, bool isFlick)
    {
        var rest = dice.Transform.AnchoredPosition;
        // Only 40 within 0.05 seconds is a flick: 10 is too short a way, and 0.3 seconds is too
        // slow. Those two throw at once.
        Stroke(distance, seconds);
        Assert.Equal((isFlick ? 0 : 1, isFlick), (throws, dice.isSwiping));
        if (!isFlick)
            return;
        host.Until(() => !dice.isSwiping, "the die to come back");
        // The extra second would reveal a second throw after the landing.
        host.Seconds(1);
        Assert.Equal(1, throws);
        Assert.True((dice.Transform.AnchoredPosition - rest).Length() < 1);
    }

    [Fact]
    public void The_keyboard_throws_it_too()
    {
        host.PressKey(Key.Tab);
        host.PressKey(Key.Enter);
        Assert.Equal(1, throws);
    }

    [Fact]
    public void Nothing_happens_while_its_owner_forbids_it()
    {
        dice.canClickAction = _ => false;
        // A distance of 0 is a tap and 40 a flick, so both ways are tried against the ban.
        Stroke(0, 0.05);
        Stroke(40, 0.05);
        host.Seconds(1);
        Assert.Equal(0, throws);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    public void Only_what_a_die_has_is_shown(int value) => Assert.Throws<DiceException>(() => dice.SetDice(value, Dice.Type.Dots));

    [Theory]
    [InlineData((int)Dice.Type.Dots, "dots-6")]
    [InlineData((int)Dice.Type.Numbers, "number-6")]
    [InlineData((int)Dice.Type.Double, "double-6")]
    public void A_value_has_three_styles_and_its_own_veil(int type, string animation)
    {
        var style = (Dice.Type)type;
        dice.Idle(Dice.Color.Purple);
        dice.SetDice(6, style);
        dice.Dim();
        var spine = dice.DiceSpine;
        Assert.Equal((animation, "Purple"), (spine.skeletonAnimation.Animation, spine.skeletonAnimation.Skin));
        // The double style has a veil of its own, and exactly one of the two may be seen.
        Assert.Equal((style != Dice.Type.Double, style == Dice.Type.Double), (spine.dimObj.ActiveSelf, spine.dimDoubleObj.ActiveSelf));
    }

    void Stroke(float distance, double seconds)
    {
        // The time passes between moving and letting go, so it decides how fast the stroke seems.
        host.Press("Die");
        host.PointAt(Camera.WorldToScreen(dice.Transform.Position) + new System.Numerics.Vector2(0, distance));
        host.Seconds(seconds);
        host.Release();
    }
}
