using Newtonsoft.Json.Linq;

namespace Quorzel.Collectables;

/// <summary>Cards and silver tokens that the player seems to have for a while, besides his own. The server knows nothing of them.</summary>
sealed class LentCards
{
    readonly Dictionary<int, int> ownCards,
        cards;
    readonly int ownSilver;
    int silver;

    /// <param name="levels">All of them can be paid for.</param>
    public LentCards(IEnumerable<Level> levels)
    {
        (ownCards, ownSilver) = (new(SignedIn.User?.collectables ?? []), SignedIn.User?.silver_tokens ?? 0);
        (cards, silver) = (new(ownCards), ownSilver);
        foreach (var level in levels)
        {
            silver += level.Price;
            foreach (var (card, count) in level.RequiredCards)
                cards[card] = cards.GetValueOrDefault(card) + count;
        }
        Tell(cards, silver);
    }

    public void Pay(Level level)
    {
        silver -= level.Price;
        foreach (var card in level.RequiredCards.Keys)
            cards.Remove(card);
        Tell(cards, silver);
    }

    /// <summary>What the server has told in the meantime stays.</summary>
    public void TakeBack()
    {
        if (
            SignedIn.User is { collectables: { } now } user
            && user.silver_tokens == silver
            && now.Count == cards.Count
            && now.All(card => cards.GetValueOrDefault(card.Key) == card.Value)
        )
            Tell(ownCards, ownSilver);
    }

    static void Tell(Dictionary<int, int> cards, int silver)
    {
        if (SignedIn.User is { } user)
            UserHelper.MergeUser(
                user,
                Json.Write(new JObject { ["collectables"] = JObject.FromObject(cards), ["silver_tokens"] = silver })
            );
    }
}
