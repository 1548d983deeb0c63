using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel;

// Plays, now or as soon as the player's turn has come.
public sealed partial class RaycastInputController
{
    const float AfterFlush = 0.1f,
        LastCardWaits = 2;

    static string MyStack => string.Create(CultureInfo.InvariantCulture, $"stack_p_{GameStore.GetMyIndex()}");

    /// <summary>Plays the card that is held.</summary>
    public void ForcePlayCurrentCard()
    {
        if (CardController == null || GameStore.IsFakeTurn())
            return;
        CardController.FadingCard(1);
        Positioning.IsDragging = false;
        TryPlay();
    }

    /// <summary>The table takes the card out of the player's hand.</summary>
    public void ReleaseCardFromMyHand()
    {
        if (CardController == null)
            return;
        if (rg!.CardPointerOption)
            CardController.EnableCardPointer(false);
        Positioning.DeSelectedCard(Return);
        if (rg.IsSaneTable() && saneTableController.Object.IsActive)
            Positioning.MoveToSaneTable(saneTableController.Transform, saneTableController.GetCardPos(0), Return);
        if (CardController.Object.Parent?.Tag != CardTable.HandTag)
            hold = Hold.Taken;
    }

    /// <summary>The turn has passed on.</summary>
    public override void Change()
    {
        if (IsMyTurn && IsPlayable && rg!.PreDropOption)
        {
            Plan(PlayPreDropped, rg.ChosenCardWaits);
            if (rg.PlaysLastCard && GameStore.GetMyStack().Count == 1 && preDropCardController == null)
                Plan(PlayLastCard, LastCardWaits);
        }
        else if (CardController != null && hold != Hold.None)
        {
            if (rg!.DragAndReorderOption && CardController.Object.Parent?.Tag == CardTable.HandTag)
                HoldOn();
            else if (CardController.Object.Parent?.Tag != CardTable.HandTag)
                ReleaseCardFromMyHand();
        }
    }

    void Plan(Action play, float after)
    {
        if (after == 0)
            play();
        else if (!IsCallPending(play))
            CallLater(play, after);
    }

    /// <summary>There is nothing to choose any more.</summary>
    void PlayLastCard()
    {
        if (!IsMyTurn || !IsPlayable || CardController != null || GameStore.GetMyStack() is not { Count: 1 } hand)
            return;
        if (!saneTableController.CanDrop)
        {
            CallLater(PlayLastCard, AfterFlush);
            return;
        }
        CardController = CardsController.ins!.allCards[(int)hand[0]["id"]!];
        if (!CardController.InValid)
            TryPlay();
        CardController = null;
    }

    void PlayPreDropped()
    {
        var card = preDropCardController;
        if (card == null)
            return;
        if (card.IsPreDrop && rg!.IsSaneTable() && (!card.InValid || IsFlushedToMe()))
        {
            Routines.Start(DropTheCard(), GameStore.GAME_COROUTINES);
        }
        else if (card.IsPreDrop && !card.InValid && rg!.CanDropToTable())
        {
            PlayPreDropped(MoveCardToTable);
        }
        else if (!card.IsPreDrop)
        {
            // Pressed a moment ago, it may be held still, or tapped again.
            (lastCardControllerSelected, firstClick, doubleClickTimer) = (card, true, preDropTmer);
            (preDropCardController, firstClickPreDrop) = (null, false);
        }
        else if (!rg!.KeepPreDrop())
        {
            UnSelecteCurrentPreDropCard();
            CardController = null;
        }
    }

    IEnumerator<Wait> DropTheCard()
    {
        var isFlushed = IsFlushedToMe();
        yield return Wait.Until(() => saneTableController.CanDrop);
        if (isFlushed)
            yield return Wait.Seconds(AfterFlush);
        if (preDropCardController != null)
            PlayPreDropped(MoveCardToSaneTable);
    }

    void PlayPreDropped(Action play)
    {
        CardController = preDropCardController;
        CardController!.IsPreDrop = false;
        preDropCardController = null;
        play();
        CardController = null;
    }

    /// <summary>The turn went away while the player was putting the hand in order.</summary>
    void HoldOn()
    {
        if (IsMyTurn)
            return;
        CardController!.FadingCard(Held);
        CardController.CardRotating.RotateSelectedCard();
        CardController.CardScaling.ForceSetScale(CardController.CardScaling.CurrentScaleForStack, Growth);
        if (rg!.CardPointerOption)
            CardController.EnableCardPointer(false);
        // Its look outside the hand comes back with the turn.
        if (hold == Hold.Outside)
            hold = Hold.Leaving;
    }

    /// <summary>The trick on the table is about to be taken, by whomever.</summary>
    static bool IsFlushedToMe() =>
        GameStore.gameModule?.GetSaneTable() is { } trick && trick.ContainsKey("cards") && trick["flush_to"] is JValue { Value: not null };

    /// <summary>Plays the card to where the game wants it. False if it goes nowhere.</summary>
    bool TryPlay()
    {
        if (rg!.ThrowTarget(CardController!) is { } stack)
            MoveCardTo(stack, GameStore.GetStack(GameStore.MapStackNameToRealStackName(stack)).Count);
        else if (rg.IsSaneTable())
            MoveCardToSaneTable();
        else if (rg.CanDropToTable())
            MoveCardToTable();
        else if (rg.CanDropFire(CardController!.Value))
            MoveCardTo(Discards, Scenes.Find(Discards)?.ChildCount ?? 0);
        else
            return false;
        return true;
    }

    void MoveCardToSaneTable() =>
        Drop(
            new()
            {
                ["fromStack"] = MyStack,
                ["index"] = GameStore.GetMyIndex(),
                ["toStack"] = "sane_table",
            }
        );

    void MoveCardToTable() => Drop(new() { ["fromStack"] = MyStack });

    void MoveCardTo(string toStack, int toIndex)
    {
        rg!.OnNzoolTouchReleased(true);
        Drop(
            new()
            {
                ["fromStack"] = GameStore.gameModule!.HasMultiOwnedStacks
                    ? GameStore.MapStackNameToRealStackName(CardController!.Object.Parent!.Name)
                    : MyStack,
                ["index"] = toIndex,
                ["toStack"] = GameStore.MapStackNameToRealStackName(toStack),
            }
        );
    }

    void Drop(JObject drop)
    {
        if (!IsPlayable)
            return;
        (drop["id"], drop["val"]) = (CardController!.ID, CardController.Value);
        GameStore.gameModule!.DropCard(drop);
    }
}
