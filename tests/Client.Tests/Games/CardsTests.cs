/*
 * Watches where cards are, how large they are and whether their faces show, while simulated time
 * goes by. A test deals through CardsStage, writes further states and lets Host run frames or
 * seconds before it looks. A card in the trick has the scale 0.62 and one that was taken has 0.
 * Several tests also compare the game state, since view and state must agree once a trick is gone.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>What players see of the cards.</summary>
public class CardsTests : CardsStage
{
    /// <summary>No card goes so far in one frame, in units of the world; the hand is nine away from where it is dealt.</summary>
    const float Jump = 1.5f;

    [Fact]
    public void Cards_are_dealt_one_after_the_other_and_then_rest()
    {
        // DealNow instead of Deal, which would let two seconds pass and miss the movement.
        DealNow();
        var pool = CardsController.ins!.allCards;
        var from = pool.ConvertAll(card => card.Transform.Position);
        var leftAt = new double[13];
        // Compares each frame with the one before. The id serves as the index into the pool. The
        // loop ends 1.5 seconds after the player's last card has left, or at ten seconds of game
        // time at the latest.
        for (var before = from; Time.Game < 10; before = pool.ConvertAll(card => card.Transform.Position))
        {
            Host.Frames();
            Assert.All(pool, card => Assert.InRange(Vector3.Distance(card.Transform.Position, before[card.ID]), 0, Jump));
            // Zero means "has not left yet", so the first moment a card moves is kept and later
            // frames do not overwrite it.
            for (var i = 0; i < 13; i++)
                leftAt[i] = leftAt[i] == 0 && pool[i].Transform.Position != from[i] ? Time.Game : leftAt[i];
            if (leftAt[12] > 0 && Time.Game > leftAt[12] + 1.5)
                break;
        }
        // Cards leave 0.066 seconds apart, give or take one frame: the last one starts 12 * 0.066
        // = 0.792 seconds after the first.
        for (var i = 1; i < 13; i++)
            Assert.InRange(leftAt[i] - leftAt[0], i * 0.066 - TestHost.FrameTime, i * 0.066 + TestHost.FrameTime);

        Assert.Equal(mine, Hand.GetAllInChildren<CardController>().Select(card => card.Value));
        Assert.All(Hand.GetAllInChildren<CardController>(), card => Assert.Equal(Hand.Transform.Position.Y, card.Transform.Position.Y));
        // Once the cards rest, 30 more frames present nothing new, so an animation that does not
        // end would fail here.
        var drawn = Host.Window.Presented;
        Host.Frames(30);
        Assert.Equal(drawn, Host.Window.Presented);
    }

    [Fact]
    public void A_trick_gathers_by_seats_and_goes_to_its_taker()
    {
        Deal();
        Play(Right, 13, nextTurn: Opposite);
        Play(Opposite, 24, nextTurn: Left);
        Play(Left, 16, nextTurn: 0);
        Host.Seconds(1);
        var (right, opposite, left) = (Card(13).Transform, Card(24).Transform, Card(16).Transform);
        Assert.True(
            left.Position.X < opposite.Position.X && opposite.Position.X < right.Position.X && opposite.Position.Y > right.Position.Y
        );

        var stacks = GameStore.Read("hs.stacks")!.DeepClone();
        // Naming a taker is what starts the gathering; the cards are still in their slots in this
        // state.
        stacks["sane_table"]!["contains_new"]![0]!["flush_to"] = Left;
        Apply("hs.stacks = " + stacks, "hs.player_turn = -1");
        var table = Trick.Get<SaneTableController>()!;
        // After 0.65 seconds the cards still have their full size and nothing may be dropped. Then
        // they shrink while moving to the left, where the taker sits, and dropping is allowed
        // again before they have quite vanished.
        Host.Seconds(0.65);
        Assert.False(table.CanDrop);
        Assert.Equal(0.62f, opposite.LossyScale.X, 0.01f);
        var start = opposite.Position;
        Host.Until(() => opposite.LocalScale.X < 0.2f, "the card to go");
        Assert.True(opposite.Position.X < start.X - 1.5f);
        Assert.True(table.CanDrop);
        Host.Seconds(1);
        Assert.All([left, right, opposite], card => Assert.Equal(0, card.LocalScale.X));
        Assert.All(GameStore.gameModule!.GetSaneTable()!["cards"]!, card => Assert.Equal(JTokenType.Null, card.Type));
    }

    [Fact]
    public void Who_comes_in_the_middle_of_a_trick_sees_it()
    {
        Deal();
        Play(Right, 13, nextTurn: Opposite);
        // No state is written after this, so the new table has to show the trick from what the
        // store already holds.
        Cards.DestroyNow();
        LayTable();
        Host.Seconds(1);
        Assert.Equal(Trick, Card(13).Object.Parent);
        Assert.Equal(0.62f, Card(13).Transform.LossyScale.X, 0.01f);
    }

    /// <summary>A slow line brings several batches at once, which then wait for each other.</summary>
    [Fact]
    public void The_next_trick_may_begin_before_the_last_one_is_taken()
    {
        Deal();
        Play(Right, 13, nextTurn: 0);
        var stacks = GameStore.Read("hs.stacks")!.DeepClone();
        // Copied before flush_to is set, so this state has no taker. Its trick holds id 39, the
        // first card of seat 3 (13 * 3), which is therefore removed from that hand.
        var next = stacks.DeepClone();
        stacks["sane_table"]!["contains_new"]![0]!["flush_to"] = Left;
        next["sane_table"] = TrickOf([null, null, null, Entry(39, 16)]);
        next["stack_p_3"]!["contains_new"]![0]!.Remove();
        // Keeps the queue busy for 0.1 seconds, so both states are already waiting when it goes
        // on.
        GameQueue.Enqueue(Busy());
        GameQueue.Enqueue(() => Apply("hs.stacks = " + stacks));
        GameQueue.Enqueue(() => Apply("hs.stacks = " + next));
        Host.Seconds(3);
        Assert.Equal(0, Card(13).Transform.LocalScale.X);
        Assert.Equal(0.62f, Card(16).Transform.LossyScale.X, 0.01f);
        // Clearing the first trick must not empty the slot that the next one has filled meanwhile.
        Assert.Equal(16, (int)GameStore.gameModule!.GetSaneTable()!["cards"]![Left]!["val"]!);

        static IEnumerator<Wait> Busy()
        {
            yield return Wait.Seconds(0.1f);
        }
    }

    /// <summary>As when a move was refused while the last trick still lay there.</summary>
    [Fact]
    public void A_new_state_takes_away_a_trick_that_was_about_to_be_taken()
    {
        Deal();
        Play(Right, 13, nextTurn: Opposite);
        // Copied before the taker is named, and given an empty trick: the state that replaces
        // everything while the card still lies there.
        var later = GameStore.gs.DeepClone();
        later["hs"]!["stacks"]!["sane_table"] = TrickOf([null, null, null, null]);
        var stacks = GameStore.Read("hs.stacks")!.DeepClone();
        stacks["sane_table"]!["contains_new"]![0]!["flush_to"] = Left;
        Apply("hs.stacks = " + stacks);
        // Short enough that the card has not begun to go.
        Host.Seconds(0.3);
        GameStore.SetGS((JObject)later, silent: true);
        Host.Seconds(1);
        Assert.Equal(0, Card(13).Transform.LocalScale.X);
        Assert.True(Trick.Get<SaneTableController>()!.CanDrop);
    }

    [Fact]
    public void Watchers_see_every_hand_closed_and_players_only_the_others()
    {
        Deal();
        Assert.Equal([0, 1, 2, 3], Stacks().Select(stack => stack.Owner));
        Assert.All(Stacks(), stack => Assert.Equal(stack.Owner != 0, stack.IsClosed));

        Open($$""" "state":"in_hand", "hs":{{GameStore.Read("hs")}} """, me: -1);
        Cards.Get<StacksController>()!.EnableStacks();
        // Writes into the stored entries directly, which raises no event, hence the trigger by
        // hand below. A watcher knows no values, so the first hand has to close too.
        foreach (var entry in GameStore.GetStack("stack_p_0"))
            entry["val"] = -1;
        GameEventManager.TriggerEvent("change:gs");
        Host.Seconds(2);
        Assert.All(Stacks(), stack => Assert.True(stack.IsClosed));
        Assert.Equal(4, Stacks().Count);

        // A stack counts as closed only with 13 cards whose face sprites are fully transparent; a
        // missing card makes it count as open. Sorting puts the owners in order, as the tree may
        // list them otherwise.
        List<(int Owner, bool IsClosed)> Stacks() =>
            [
                .. Cards
                    .GetAllInChildren<Stacker>()
                    .Select(stack =>
                        (
                            GameStore.GetStackNum(stack.Name),
                            stack.Object.GetAllInChildren<CardController>() is { Count: 13 } cards
                                && cards.TrueForAll(card => card.SpriteRenderer.Color.Alpha == 0)
                        )
                    )
                    .Order(),
            ];
    }
}
