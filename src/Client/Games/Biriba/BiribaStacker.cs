using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Rules.Cards;

namespace Quorzel;

/// <summary>Cards that have just been taken are marked until they lie in a meld.</summary>
class BiribaStacker : MeldStacker
{
    const int LongMeld = 6;

    /// <summary>Their ids.</summary>
    protected virtual JToken? Marked => IsMeld || GameStore.InState("after_hands") ? null : GameStore.Read("last_taken_cards_ids");

    protected override void Draw()
    {
        base.Draw();
        var marked = Marked as JArray ?? [];
        foreach (var card in cards)
            CardOf(card).EnableBurnMask(marked.Any(id => (int)id == (int)card["id"]!));
    }

    /// <summary>A wild card within a long meld decides what it is worth, and is easily overlooked there.</summary>
    protected override void Lay()
    {
        if (IsMeld && GameStore.gameModule is Biriba)
            stackSortingController!.Parting = cards.Count < LongMeld ? -1 : cards.FindIndex(1, cards.Count - 2, IsWild);
        base.Lay();
    }

    static bool IsWild(JToken card) => new Card((int)card["val"]!) is { Suit: Suit.Jokers } or { Rank: 0 };
}

/// <summary>The melds of a side.</summary>
sealed class BiribaMelds : SideNzoolStacksController
{
    protected override MeldStacker CreateStacker() => new BiribaStacker();
}

/// <summary>Cards in the player's hand that the others have seen are marked.</summary>
sealed class BrazilianStacker : BiribaStacker
{
    /// <summary>What lay there before.</summary>
    List<CardController> held = [];

    protected override JToken? Marked => Object.Tag == CardTable.HandTag ? GameStore.Read("open_cards") : null;

    /// <summary>The pile that this player has just taken.</summary>
    [ReturnsAlive]
    SceneObject? TakenHundred =>
        GameStore.ReadOld("hundred_taken_by") is JObject before
        && GameStore.Read("hundred_taken_by") is JObject now
        && now.Count > before.Count
        && GameStore.MapStackNameToRealStackName(Object.Name) == $"stack_p_{now.Properties().Last().Value}"
            ? Scenes.Find($"stack_hundred_{before.Count}")
            : null;

    protected override void Draw()
    {
        held = Object.GetAllInChildren<CardController>();
        base.Draw();
    }

    /// <summary>The cards of a hundred come one after the other.</summary>
    protected override void Lay()
    {
        if (TakenHundred is { } pile)
        {
            foreach (var (i, card) in cards.Select(CardOf).Except(held).Index())
            {
                card.Transform.Position = pile.Transform.Position;
                card.CardPositioning.DealAfter(i * Theme.Motion.BetweenDeals);
            }
        }
        base.Lay();
    }
}
