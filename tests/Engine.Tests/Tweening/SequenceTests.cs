using System.Numerics;

namespace Quorzel.Engine.Tests;

public class SequenceTests : IDisposable
{
    readonly TestHost host = new(200, 200);
    readonly List<string> diary = [];
    readonly Transform card = Scenes.Place(new SceneObject("card")).Transform;

    public void Dispose() => host.Dispose();

    Action Note(string text) => () => diary.Add(text);

    [Fact]
    public void Parts_play_one_after_another_together_or_at_a_time()
    {
        Tweens
            .Sequence()
            .Append(card.MoveXTo(1, 0.2).Ease(Ease.Linear))
            .Join(card.MoveYTo(1, 0.1).Ease(Ease.Linear))
            .Interval(0.1)
            .Append(card.MoveXTo(2, 0.2).Ease(Ease.Linear).OnPlay(Note("second")))
            .Call(Note("last"))
            .Call(0.15, Note("early"))
            .OnComplete(Note("complete"));
        host.Seconds(0.1);
        Assert.Equal(new Vector3(0.5f, 1, 0), card.Position, (a, b) => Vector3.Distance(a, b) < 0.001);
        host.Seconds(0.2);
        Assert.Equal(1, card.Position.X);
        host.Seconds(0.1);
        Assert.Equal(1.5, card.Position.X, 0.001);
        host.Seconds(0.1);
        Assert.Equal(2, card.Position.X);
        Assert.Equal(["early", "second", "last", "complete"], diary);
    }

    [Fact]
    public void Killing_a_card_s_tweens_from_a_call_leaves_the_sequence_running()
    {
        var stale = card.MoveYTo(5, 1);
        Tweens.Sequence().Interval(0.1).Call(() => Tweens.Kill(card)).Append(card.MoveXTo(1, 0.1)).OnComplete(Note("complete"));
        host.Seconds(0.3);
        Assert.False(stale.IsRunning);
        Assert.Equal(1, card.Position.X);
        Assert.Equal(["complete"], diary);
    }

    [Fact]
    public void Killing_by_target_from_outside_ends_the_card_s_part_only()
    {
        var other = Scenes.Place(new SceneObject("other")).Transform;
        Tweens.Sequence().Append(card.MoveXTo(1, 0.2)).Join(other.MoveXTo(1, 0.2)).OnComplete(Note("complete"));
        host.Frames();
        Tweens.Kill(card);
        var stopped = card.Position.X;
        host.Seconds(0.3);
        Assert.Equal((stopped, 1), (card.Position.X, other.Position.X));
        Assert.Equal(["complete"], diary);
    }

    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "complete")]
    public void It_ends_silently_only_when_all_that_it_moves_is_destroyed(bool both, string told)
    {
        var other = Scenes.Place(new SceneObject("other")).Transform;
        Tweens.Sequence().Append(card.MoveXTo(1, 0.2)).Join(other.MoveXTo(1, 0.2)).OnComplete(Note("complete"));
        host.Frames();
        card.Object.DestroyNow();
        if (both)
            other.Object.DestroyNow();
        host.Seconds(0.3);
        Assert.Equal(told, string.Join(",", diary));
    }

    [Fact]
    public void A_card_may_go_once_its_part_is_played()
    {
        Tweens
            .Sequence()
            .Append(card.MoveXTo(1, 0.1))
            .Call(card.Object.DestroyNow)
            .Interval(0.2)
            .Call(Note("next"))
            .OnComplete(Note("complete"));
        host.Seconds(0.5);
        Assert.Equal(["next", "complete"], diary);
    }

    [Fact]
    public void Completing_plays_all_that_is_left()
    {
        var sequence = Tweens
            .Sequence()
            .Append(card.MoveXTo(1, 1))
            .Call(Note("call"))
            .Append(card.MoveYTo(1, 1))
            .OnComplete(Note("complete"));
        sequence.Kill(complete: true);
        Assert.Equal(new Vector3(1, 1, 0), card.Position);
        Assert.Equal(["call", "complete"], diary);
    }

    [Theory]
    [InlineData(false, 0, 1, 0.5)]
    [InlineData(true, 0.5, 1, 1)]
    public void Loops_begin_again_or_go_back(bool thereAndBack, float y, float x, float firstHalf)
    {
        Tweens
            .Sequence()
            .Append(card.MoveXTo(1, 0.2).Ease(Ease.Linear))
            .Append(card.MoveYTo(1, 0.2).Ease(Ease.Linear))
            .Call(0, Note("call"))
            .Loop(3, thereAndBack);
        host.Seconds(0.5);
        Assert.Equal(firstHalf, card.Position.X, 0.001);
        Assert.Equal(y, card.Position.Y, 0.001);
        host.Seconds(0.7);
        Assert.Equal(new Vector3(x, 1, 0), card.Position);
        Assert.Equal(thereAndBack ? 2 : 3, diary.Count);
    }
}
