using Newtonsoft.Json.Linq;
using Quorzel.Rules.Omani;

namespace Quorzel;

/// <summary>The player's hand with what lies open of it, the pack with the trump below, and the counters of both sides.</summary>
sealed class Omani61Stacker : Stacker
{
    public const string OurCounters = "stack_excluded_0",
        TheirCounters = "stack_excluded_1",
        Deck = "stack_deck";

    bool IsHand => Object.Name.StartsWith("stack_p_", StringComparison.Ordinal);

    bool HasCounters => Object.Name is OurCounters or TheirCounters;

    protected override void Draw()
    {
        cards = Read();
        // What a side lays off goes to no other stack.
        if (HasCounters)
            foreach (
                var gone in Object.GetAllInChildren<CardController>().Where(card => !cards.Exists(entry => (int)entry["id"]! == card.ID))
            )
                cardsController!.TakeBack(gone);
        HandleBackCard();
        foreach (var entry in cards)
        {
            var card = CardOf(entry);
            Show(card, (int)entry["val"]!);
            card.Object.SetParent(Object);
            // The first card of a pile is the one to be drawn.
            if (IsHand)
                card.Object.SetAsLastSibling();
            else
                card.Object.SetAsFirstSibling();
        }
        Lay();
    }

    protected override void Show(CardController card, int value)
    {
        if (HasCounters)
            card.MiniValue = value;
        else
            base.Show(card, value);
    }

    /// <summary>Nobody's cards have the usual back, whoever held them in the last hand.</summary>
    protected override void HandleBackCard()
    {
        if (Object.Name == Deck)
            cardsController!.CreateBackCard(null, RenderCloseCards);
    }

    /// <summary>The player's own side always has the same place.</summary>
    List<JToken> Read()
    {
        var (me, game) = (GameStore.GetMyIndex(), GameStore.gameModule!);
        var name = Object.Name switch
        {
            OurCounters => $"stack_excluded_{me % 2}",
            TheirCounters => $"stack_excluded_{(me + 1) % 2}",
            var usual => usual,
        };
        var entries = game.GetStackCards(name, GameStore.MapStackNameToRealStackName(name));
        // The last two are never laid off.
        if (HasCounters)
            return [.. entries.Skip(Omani61Rules.LastCounters)];
        return IsHand ? [.. entries, .. GameStore.GetStack($"stack_pv_{me}")] : entries;
    }
}
