using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace Quorzel;

/// <summary>Draws a stack where melds are laid down: the player's hand as it is being put in order, and melds in their small form.</summary>
public class MeldStacker : Stacker
{
    const float Marked = 1.5f,
        Swollen = 1.15f;

    static readonly SKColor takenColor = new(212, 51, 0, 128);

    int lastCardTookFromTable = -1;

    /// <summary>The meld lay there before.</summary>
    bool hadCards;

    static bool ShowsLastMove => GameStore.gameModule is MeldGame { ShowsLastMove: true };

    /// <summary>Only the player's own hand has them.</summary>
    [ReturnsAlive]
    MeldLinesController? Lines => SignedIn.Settings is { hand_changes_forming_melds: true } ? Object.Get<MeldLinesController>() : null;

    protected bool IsMeld => Object.Tag == MeldRaycaster.MeldTag;

    /// <summary>The cards of the next hand wait until those of the last are gone.</summary>
    public override void Change()
    {
        if (TwoStackerFlushController.ins is { IsReady: true })
            base.Change();
    }

    /// <summary>The table has been swept.</summary>
    public void BeginHand()
    {
        stackSortingController?.ForgetRows();
        ReChange();
    }

    protected override void Show(CardController card, int value)
    {
        if (hadCards && ShowsLastMove && card.Object.Parent?.Name.StartsWith("stack_p_", StringComparison.Ordinal) == true)
        {
            card.EnableMiniMask(true, Marked);
            Routines.Start(PlayScaleStackerAnimation(Swollen, Marked), GameStore.GAME_COROUTINES);
        }
        if (IsMeld)
            card.MiniValue = value;
        else
            card.Value = value;
    }

    protected override void Draw()
    {
        hadCards = IsMeld && Object.ChildCount > 0;
        Lines?.ClearMeldLines();
        ReturnToDeck();
        base.Draw();
        Lines?.CreateMeldLines();
        if (ShowsLastMove)
            MarkTaken();
    }

    /// <summary>Nobody draws the cards of the deck, which may have been made anew of those that lay here.</summary>
    void ReturnToDeck()
    {
        var deck = GameStore.GetStack(MeldGame.Deck).Select(static card => (int)card["id"]!).ToHashSet();
        foreach (var card in Object.GetAllInChildren<CardController>().Where(card => deck.Contains(card.ID)).ToArray())
            cardsController!.TakeBack(card);
    }

    /// <summary>The card from the fire, in the player's hand; or what lies there now that another player has taken it.</summary>
    void MarkTaken()
    {
        var taken = (int)GameStore.Read("card_took_from_table", -1);
        if (taken == lastCardTookFromTable)
            return;
        lastCardTookFromTable = taken;
        var marked =
            taken == -1 ? null
            : Object.Tag == CardTable.HandTag ? cards.Find(card => (int)card["val"]! == taken)
            : Object.Name == MeldGame.Fire && !GameStore.IsMyTurn() ? cards.LastOrDefault()
            : null;
        if (marked is not null)
            CardOf(marked).EnableBurnMask(true, Marked, customColor: takenColor);
    }

    /// <summary>Only hands have closed cards.</summary>
    protected override void HandleBackCard()
    {
        if (Object.Name.StartsWith("stack_p_", StringComparison.Ordinal))
            base.HandleBackCard();
    }

    /// <summary>A bar for the whole meld, or a mark on each card.</summary>
    protected override void Mark(CardController card, JToken entry)
    {
        var color = MarkOf(entry);
        if (Lines is { } lines && color != "")
            lines.AddCardToMeld(color, card);
        card.SetCorner(Lines is null ? color : "");
    }

    protected override void Lay()
    {
        if (Object.Tag == CardTable.HandTag)
        {
            // The state does not know yet where the player is dragging it.
            if (RaycastInputController.ins is { IsCardOrdering: true } input && input.CardController!.Object.Parent == Object)
                input.CardController.Object.SiblingIndex = input.CardIndex;
            MeldPanel.ins?.ReChange();
        }
        base.Lay();
    }
}
