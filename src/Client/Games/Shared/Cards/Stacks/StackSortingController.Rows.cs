namespace Quorzel;

// A hand in two rows. Which card lies in which is known only here.
public sealed partial class StackSortingController
{
    /// <summary>Of the upper row on each side, in units of the world: it is a little shorter.</summary>
    const float UpperInset = 0.5f;

    const int Unknown = -1;

    List<int> known = [];

    /// <summary>How many cards lie in the upper row; the first ones do. −1 before there were any.</summary>
    public int upperRowCount { get; private set; } = Unknown;

    public int lowerRowCount => upperRowCount == Unknown ? Unknown : known.Count - upperRowCount;

    /// <summary>How far the upper row lies above the other.</summary>
    public float rowDistance { get; set; } = 2;

    public bool HasTwoRows => stackType == StacksType.PlayerStackTwoRows;

    /// <summary>
    /// Tells which cards the hand has now, by their ids and in order. Whatever comes or goes leaves the others in their rows.
    /// </summary>
    /// <param name="firstUpper">How many lie in the upper row at first.</param>
    public void CountRows(IReadOnlyList<int> cards, int firstUpper)
    {
        if (!HasTwoRows)
            return;
        if (known.Count == 0)
        {
            upperRowCount = firstUpper;
        }
        else
        {
            upperRowCount -= known.Take(upperRowCount).Count(id => !cards.Contains(id));
            for (var place = 0; place < upperRowCount; place++)
            {
                if (!known.Contains(cards[place]))
                    upperRowCount++;
            }
            if (upperRowCount == cards.Count)
                upperRowCount = 0;
        }
        known = [.. cards];
    }

    /// <summary>The player has moved a card to the other row.</summary>
    public void MoveToRow(bool isUpper) => upperRowCount += isUpper ? 1 : -1;

    /// <summary>The next hand is split anew.</summary>
    public void ForgetRows() => (known, upperRowCount) = ([], Unknown);

    void LayTwoRows(List<CardController> cards)
    {
        var upper = upperRowCount == Unknown ? cards.Count / 2 : Math.Min(upperRowCount, cards.Count);
        var reach = StackMarkerBounds!.GetExtentX();
        LayHand(cards, 0, upper, rowDistance, reach - UpperInset);
        LayHand(cards, upper, cards.Count, 0, reach);
    }
}
