using Quorzel.Haptics;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.Games.Cards;

/// <summary>Finds the melds that lie side by side in the hand beside it, and marks each with a colour.</summary>
public sealed class MeldDetector : Component
{
    const int MaxCardCount = 13;

    sealed class Found
    {
        public List<PlayableCard[]> Melds = [];
        public readonly Signal Updated = new();
    }

    static readonly PerRun<Found> found = new(() => new());

    public required MeldRules Rules { get; init; }

    public static IReadOnlyList<PlayableCard[]> CurrentMelds => found.Value.Melds;

    public static Signal OnUpdateMelds => found.Value.Updated;

    [ReturnsAlive]
    PlayableCardsController Hand => Object.Get<PlayableCardsController>()!;

    public void HandleMelds()
    {
        var before = CurrentMelds.Count;
        found.Value.Melds = [.. Hand.CardsInRows.SelectMany(MeldsIn)];
        foreach (var card in Hand.CardsInRows.SelectMany(row => row))
            card.Card.SetCorner("");
        for (var meld = 0; meld < CurrentMelds.Count; meld++)
            Array.ForEach(CurrentMelds[meld], card =>
                card.Card.SetCorner(DesignConsts.CARDS_CORNERS[meld % DesignConsts.CARDS_CORNERS.Length])
            );
        if (CurrentMelds.Count > before)
            QuorzelHaptics.Vibrate(TapticFeedbackType.ImpactFeedbackLight);
        OnUpdateMelds.Raise();
    }

    protected override void WhenEnabled() => Listen(Hand.OnUpdatedCards, HandleMelds);

    protected override void WhenDisabled() => found.Value.Melds = [];

    IEnumerable<PlayableCard[]> MeldsIn(PlayableCard[] row) =>
        Rules
            .FindIn([.. row.Select(card => new Card(card.Card.Value))])
            .Select(place => row[place][..Math.Min(MaxCardCount, row[place].Length)]);
}
