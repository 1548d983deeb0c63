using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

public abstract partial class Stacker
{
    protected virtual void Draw()
    {
        var invalid = GameStore.gameModule!.InvalidCards();
        cards = GameStore.gameModule.GetStackCards(Object.Name, GameStore.MapStackNameToRealStackName(Object.Name));
        HandleBackCard();
        foreach (var entry in cards)
        {
            var card = CardOf(entry);
            Show(card, (int)entry["val"]!);
            Take(card, Object);
            if (Object.Tag == CardTable.HandTag)
                card.EnableInvalidMask((bool?)invalid[entry["id"].ToText()] == true, useForOtherStacks: false);
            Mark(card, entry);
            if (!GameStore.InState("in_hand"))
                card.IsPreDrop = false;
            card.DimCard(0);
        }
        Lay();
    }

    protected virtual void Show(CardController card, int value) => card.Value = value;

    /// <summary>All cards are there, in order.</summary>
    protected virtual void Lay() => stackSortingController?.ReSort("");

    /// <summary>The state has no stacks, as between two hands.</summary>
    protected virtual void DrawNoStacks() => HandleBackCard();

    /// <summary>Shows the cards with the back that their player has chosen.</summary>
    protected virtual void HandleBackCard()
    {
        if (!GamesHelper.ShouldUseTheNewCircleStacker())
        {
            RenderCloseCards("");
            return;
        }
        if (GameStore.GetPlayer(GameStore.GetRealIndexFromStackName(Object.Name)) is { } player)
            cardsController!.CreateBackCard(Json.Read<MinUser>(player), RenderCloseCards);
        else
            cards.ForEach(entry => CardOf(entry).Value = -1);
    }

    /// <param name="cardBackName">Empty leaves the backs as they are.</param>
    protected virtual void RenderCloseCards(string cardBackName)
    {
        if (IsDestroyed || cardsController is not { allCards.Count: > 0 })
            return;
        foreach (var entry in cards)
        {
            var card = CardOf(entry);
            if (cardBackName != "")
                card.ActiveCardBack = cardBackName;
            Take(card, Object);
            Show(card, (int)entry["val"]!);
        }
    }

    protected CardController CardOf(JToken entry) => cardsController!.allCards[(int)entry["id"]!];

    /// <summary>Puts the card above all that already lie there.</summary>
    protected static void Take(CardController card, SceneObject stack)
    {
        card.Object.SetParent(stack);
        card.Object.SetAsLastSibling();
    }

    /// <summary>The entry's colour, or that of cards that count double.</summary>
    protected virtual void Mark(CardController card, JToken entry) => card.SetCorner(MarkOf(entry));

    protected static string MarkOf(JToken entry) =>
        (bool?)entry["doubled"] == true ? DesignConsts.CARDS_CORNERS[0] : entry["corner"].ToText();
}
