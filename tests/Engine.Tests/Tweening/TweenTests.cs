/*
 * Drives tweens through simulated time and checks where they leave a scene object. A test starts
 * tweens on card, lets the host run for some seconds or frames, and then compares the card's
 * position, scale or angle with numbers worked out by hand. Callbacks made by Note write into the
 * diary, so the order and number of events can be compared as a list. xUnit makes a new instance
 * for each test case, so no diary entry passes from one case to the next.
 */
using System.Numerics;

namespace Quorzel.Engine.Tests;

public class TweenTests : IDisposable
{
    readonly TestHost host = new(200, 200);
    readonly List<string> diary = [];
    /// <summary>
    /// Field initialisers run in textual order, so the host exists before the card is placed.
    /// </summary>
    readonly Transform card = Scenes.Place(new SceneObject("card")).Transform;

    public void Dispose() => host.Dispose();

    Action Note(string text) => () => diary.Add(text);

    [Fact]
    public void It_starts_from_the_value_after_its_delay_and_ends_exactly()
    {
        // Half a second of delay, then half a second of movement. The card is put at 1 during the
        // delay, so at 0.75 s the tween is halfway from 1 to 3, which is 2.
        card.MoveTo(new(3, 0, 0), 0.5)
            .Ease(Ease.Linear)
            .After(0.5)
            .OnStart(Note("start"))
            .OnPlay(Note("play"))
            .OnComplete(Note("complete"));
        host.Seconds(0.25);
        card.Position = new(1, 0, 0);
        // The start is told while the delay still runs; the play is told only after it.
        Assert.Equal(["start"], diary);
        host.Seconds(0.5);
        Assert.Equal(2, card.Position.X, 0.001);
        host.Seconds(0.25);
        Assert.Equal(new Vector3(3, 0, 0), card.Position);
        Assert.Equal(["start", "play", "complete"], diary);
    }

    [Fact]
    public void Length_0_completes_at_the_next_update_and_not_in_the_call()
    {
        var tween = card.ScaleTo(2, 0).OnComplete(Note("complete"));
        Assert.True(tween.IsRunning && card.LocalScale.X == 1);
        host.Frames();
        Assert.Equal(2, card.LocalScale.X);
        Assert.Equal(["complete"], diary);
    }

    [Fact]
    public void Of_two_on_one_value_both_complete_and_the_later_one_shows()
    {
        // Both tweens write X in the same frames. The value 2 and the diary's order show that the
        // one made later also writes later.
        card.MoveXTo(1, 0.1).OnComplete(Note("first"));
        card.MoveXTo(2, 0.1).OnComplete(Note("second"));
        host.Seconds(0.1);
        Assert.Equal(2, card.Position.X);
        Assert.Equal(["first", "second"], diary);
    }

    [Fact]
    public void The_default_ease_is_taken_when_a_tween_is_made()
    {
        // The default ease is changed after the tween is made, so the first call still runs with
        // the earlier default and never passes 1. The second call picks up what the first one set.
        float Farthest()
        {
            var farthest = 0f;
            card.Position = Vector3.Zero;
            var tween = card.MoveXTo(1, 0.5).OnStep(() => farthest = MathF.Max(farthest, card.Position.X));
            Tweens.DefaultEase = Ease.OutBack.WithOvershoot(2.1f);
            host.Seconds(0.6);
            Assert.False(tween.IsRunning);
            return farthest;
        }
        Assert.Equal(1, Farthest(), 0.0001);
        // The usual back curve peaks at 1 + 4s³ / (27(s + 1)²), which for an overshoot s of 2.1 is
        // about 1.143.
        Assert.Equal(1.14, Farthest(), 0.01);
    }

    [Fact]
    public void Time_scale_0_holds_all_but_unscaled_tweens()
    {
        Time.Scale = 0;
        card.MoveXTo(1, 0.1);
        card.MoveYTo(1, 0.1).Unscaled();
        host.Seconds(1);
        Assert.Equal(new Vector3(0, 1, 0), card.Position);
    }

    [Theory]
    [InlineData(false, 0.5, "")]
    [InlineData(true, 2, "complete")]
    public void Killing_keeps_the_value_or_completes(bool complete, float x, string told)
    {
        // The same kill by the tween itself, by its target and by its id. After 0.1 of 0.4 s the
        // linear way to 2 has reached 0.5, which stays unless the kill completes.
        Action<Tween>[] ways = [tween => tween.Kill(complete), _ => Tweens.Kill(card, complete), _ => Tweens.Kill("move", complete)];
        foreach (var kill in ways)
        {
            diary.Clear();
            card.Position = Vector3.Zero;
            var tween = card.MoveXTo(2, 0.4).Ease(Ease.Linear).WithId("move").OnComplete(Note("complete"));
            // A bystander with another target and no id, which must outlive all three kills. Its
            // setter does nothing, so the diary is not touched.
            var other = Tweens.To(diary, static list => list.Capacity, static (_, _) => { }, 1, 1);
            host.Seconds(0.1);
            kill(tween);
            Assert.True(other.IsRunning);
            host.Frames(3);
            Assert.Equal(x, card.Position.X, 0.001);
            Assert.Equal(told, string.Join(",", diary));
        }
    }

    [Fact]
    public void A_turn_goes_the_shortest_way_and_a_spin_through_all_turns()
    {
        card.Angle = 350;
        card.LocalTurnTo(10, 0.2).Ease(Ease.Linear);
        host.Seconds(0.1);
        Assert.Equal(0, MathF.Sin(float.DegreesToRadians(card.Angle)), 0.001);
        host.Seconds(0.1);

        card.Angle = 0;
        var last = 0f;
        var turned = 0f;
        card.SpinTo(-388, 0.5)
            .OnStep(() =>
            {
                // The remainder gives the signed difference nearest to zero, so a jump of the
                // angle by 360 does not count. This holds while a step turns less than 180
                // degrees, and the sum can reach -388, more than a full turn.
                turned += MathF.IEEERemainder(card.Angle - last, 360);
                last = card.Angle;
            });
        host.Seconds(0.5);
        Assert.Equal(-388, turned, 0.1);
    }

    [Fact]
    public void Loops_play_again_or_there_and_back()
    {
        var high = 0f;
        // Four passes of 0.1 s: at 0.35 s the fourth, which leads back, is half done, hence 0.5.
        // At 0.4 s the value is 0 again and the completion is told once, not per pass.
        var tween = card.MoveXTo(1, 0.1)
            .Ease(Ease.Linear)
            .Loop(4, thereAndBack: true)
            .OnStep(() => high = MathF.Max(high, card.Position.X))
            .OnComplete(Note("complete"));
        card.MoveYTo(1, 0.1).Loop();
        host.Seconds(0.35);
        Assert.Equal(0.5, card.Position.X, 0.01);
        Assert.True(tween.IsRunning);
        host.Seconds(0.05);
        Assert.Equal((0, 1), (card.Position.X, high));
        Assert.Equal(["complete"], diary);
        host.Seconds(5);
        Assert.InRange(card.Position.Y, 0, 1);
    }

    [Fact]
    public void A_failing_tween_or_listener_and_a_destroyed_target_disturb_no_other()
    {
        var doomed = Scenes.Place(new SceneObject("doomed"));
        // Its target is destroyed at 0.1 of 0.2 s, so the completion must not be told.
        doomed.Transform.MoveXTo(1, 0.2).OnComplete(Note("never"));
        Tweens
            .To(diary, static _ => 0f, static (_, _) => throw new InvalidOperationException("bad setter"), 1, 0.2)
            .OnComplete(Note("never"));
        // Here only the listener throws, not the setter, so this tween must still bring Y to 1.
        card.MoveYTo(1, 0.1).OnPlay(() => throw new InvalidOperationException("bad listener"));
        card.MoveXTo(1, 0.2).OnComplete(Note("complete"));
        // An inactive object's tweens must run on as well.
        card.Object.SetActive(false);
        host.ExpectError("bad setter");
        host.ExpectError("bad listener");
        host.Seconds(0.1);
        doomed.DestroyNow();
        host.Seconds(0.2);
        Assert.Equal(["complete"], diary);
        Assert.Equal(new Vector3(1, 1, 0), card.Position);
    }

    [Fact]
    public void A_shaken_scale_leaves_its_place_and_comes_back()
    {
        var far = 0f;
        card.ShakeScale(0.5, 0.5f).OnStep(() => far = MathF.Max(far, Vector3.Distance(card.LocalScale, Vector3.One)));
        host.Seconds(0.6);
        Assert.Equal(Vector3.One, card.LocalScale);
        Assert.InRange(far, 0.2, 0.5);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        for (var i = 0; i < 200; i++)
        {
            var item = Scenes.Place(new SceneObject("item")).Transform;
            // At 100 seconds, no tween ends within the frames that are measured.
            item.MoveTo(new(i, 1, 0), 100).Ease(Ease.OutBack);
        }
        // Hidden, the window is not drawn, which has an account of its own.
        host.Window.Raise(new WindowEvent.Hidden());
        // Work done only in the first frames is over before the count begins.
        host.Frames(10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Theory]
    [MemberData(nameof(Eases))]
    public void Eases_begin_and_end_where_they_should(Ease ease, float atHalf)
    {
        Assert.Equal(0, ease.At(0), 0.0001);
        Assert.Equal(atHalf, ease.At(0.5f), 0.0001);
        Assert.Equal(1, ease.At(1), 0.0001);
    }

    /// <summary>
    /// The value at half time tells the curves apart, for example 1 - cos(45°) = 0.2929 for InSine
    /// and 2^-5 = 0.03125 for InExpo. Back and elastic curves may leave the range from 0 to 1.
    /// </summary>
    public static TheoryData<Ease, float> Eases =>
        new()
        {
            { Ease.Linear, 0.5f },
            { Ease.InSine, 0.2929f },
            { Ease.OutSine, 0.7071f },
            { Ease.InQuad, 0.25f },
            { Ease.OutQuad, 0.75f },
            { Ease.InCubic, 0.125f },
            { Ease.OutCubic, 0.875f },
            { Ease.InOutCubic, 0.5f },
            { Ease.InExpo, 0.03125f },
            { Ease.OutExpo, 0.96875f },
            { Ease.InCirc, 0.1340f },
            { Ease.OutCirc, 0.8660f },
            { Ease.InBack, -0.0877f },
            { Ease.OutBack, 1.0877f },
            { Ease.OutElastic, 1.0156f },
        };
}
