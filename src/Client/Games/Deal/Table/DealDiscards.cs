using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The actions that were played. A card that copied another one shows its face.</summary>
sealed class DealDiscards : DiscardPile
{
    protected override int ValueOf(JToken entry, bool isTop) =>
        GameStore.Read("abra_kadabra") is JValue { Value: not null } copied && DealHand.FaceOf(entry)?.Name == "abra_kadabra"
            ? (int)copied
            : base.ValueOf(entry, isTop);

    protected override void Draw()
    {
        base.Draw();
        // What was taken up into the deck lies in no stack any more.
        var named = DealHand.InStacks.Select(card => (int)card["id"]!).ToHashSet();
        foreach (var card in cardsController!.allCards)
        {
            if (!named.Contains(card.ID) && card.Object.Parent != cardsController.Object)
                cardsController.TakeBack(card);
        }
    }

    /// <summary>It may have gone to somebody, who takes it from here.</summary>
    protected override void Leave(CardController card)
    {
        if (GameStore.GetStack(StackName).Any(entry => (int)entry["id"]! == card.ID))
            base.Leave(card);
    }
}
