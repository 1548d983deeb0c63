namespace Quorzel;

/// <summary>Takes a suit that is complete.</summary>
public sealed class SpiderSolitaireFoundationStacker : PatienceStacker
{
    bool isInitialized,
        soundPlayed;

    protected override void Arrange()
    {
        foreach (var entry in cards)
            CardOf(entry).CardMarkerBounds.EnableCollider(false);
        if (!isInitialized)
        {
            // It lay there when the table was opened.
            (isInitialized, soundPlayed) = (true, cards.Count > 0);
            stackSortingController!.LaysAtOnce = cards.Count > 0;
        }
        else if (cards.Count == 0)
        {
            soundPlayed = false;
        }
        else if (!soundPlayed)
        {
            soundPlayed = true;
            GameStore.gameModule?.PlayGameSound("spider_solitaire_full_set", false, 0);
        }
    }
}

/// <summary>A column of which the last run can be taken. It draws together as it grows.</summary>
public sealed class SpiderSolitaireTableauStacker : PatienceStacker
{
    /// <summary>The more cards lie here, the less is seen of each, as a part of the usual.</summary>
    static readonly (int More, float Spacing)[] tighter = [(10, 0.4f / 0.575f), (5, 0.45f / 0.575f), (0, 0.5f / 0.575f)];

    public required float Spacing { get; init; }

    /// <summary>How many cards lie apart as usual.</summary>
    static int Usual => DeviceScreenController.Ratio >= 1.5f ? 19 : 14;

    protected override void BeforeTaking(CardController card, bool isLast)
    {
        if (isLast && card.Object.Parent?.Name.Contains("stockpile", StringComparison.Ordinal) == true)
            stackSortingController!.IsDealing = true;
    }

    protected override void Arrange()
    {
        stackSortingController!.spacing = Spacing * tighter.FirstOrDefault(step => cards.Count > Usual + step.More, (0, 1)).Item2;
        var isFree = true;
        for (var i = cards.Count - 1; i >= 0; i--)
        {
            var card = CardOf(cards[i]);
            var isOpen = card.Value >= 0;
            if (i < cards.Count - 1)
                isFree &=
                    isOpen && CardOf(cards[i + 1]).Value is var next && SolitaireRaycaster.Rank(card) == SolitaireRaycaster.Rank(next) + 1;
            card.EnableInvalidMask(isOpen && !isFree, useForOtherStacks: true);
            card.CardMarkerBounds.EnableCollider(isFree);
        }
    }
}
