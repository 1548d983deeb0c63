using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.SevenOfDiamondsRoundPopup>("Prefabs/Popups/Games/SevenOfDiamondsPartner/SevenDiamondsRoundPopup")]

namespace Quorzel;

/// <summary>Who has won the last hand, and what the others still held, which is what it brought.</summary>
sealed class SevenOfDiamondsRoundPopup : Component, ITemplate
{
    const int Ace = 12,
        WorthOfAce = 20,
        WorthOfOthers = 10;

    public required ChipMark raised { get; init; }
    public required ChipMark seven { get; init; }
    public required Label partnerWinnerText { get; init; }
    public required SevenOfDiamondsRoundScoreTile[] partnerWinnersObj { get; init; }
    public required SevenOfDiamondsRoundScoreTile[] partnerLosersObj { get; init; }

    public static SceneObject Build()
    {
        var (raised, seven, score) = (new ChipMark("Raised"), new ChipMark("Seven"), Theme.Headline1.Label(Theme.Mint));
        SevenOfDiamondsRoundScoreTile[] winners = [new("Winner0"), new("Winner1")],
            losers = [new("Loser0"), new("Loser1")];
        var popup = new SevenOfDiamondsRoundPopup
        {
            raised = raised,
            seven = seven,
            partnerWinnerText = score,
            partnerWinnersObj = winners,
            partnerLosersObj = losers,
        };
        var total = new Row("Total", Theme.Space.Inside, Alignment.MiddleCenter)
        {
            Children = { new Words("Score", score), raised, seven },
        };
        return new PopupPanel("SevenDiamondsRoundPopup", "trophy")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("svndiamond.result"),
                PopupPanel.Field("Winners", total, winners[0], winners[1]),
                PopupPanel.Field("Losers", losers[0], losers[1]),
            },
        };
    }

    public static int CalculateCardsScore(JToken cards) => cards.Sum(card => (int)card % 13 == Ace ? WorthOfAce : WorthOfOthers);

    protected override void WhenEnabled()
    {
        if (GameStore.Read("track_scores") is JArray { Count: > 0 } hands)
            RenderPartner(hands[^1]!);
    }

    void RenderPartner(JToken hand)
    {
        var left = hand[2]!;
        var winner = Enumerable.Range(0, left.Count()).MinBy(seat => left[seat]!.Count()) % 2;
        partnerWinnerText.Text = $"+{hand[0]![winner].ToText()}";
        raised.Show((int)hand[1]! is var multiplier and > 1 ? I18n.T(SevenOfDiamondsPartner.TermOf(multiplier)) : "");
        seven.Show((bool)hand[3]! ? I18n.T("svndiamond.result.seven") : "");
        for (var seat = 0; seat < left.Count(); seat++)
        {
            if (seat % 2 == winner)
                partnerWinnersObj[seat / 2].Setup(seat, left[seat]!, points: null);
            else
                partnerLosersObj[seat / 2].Setup(seat, left[seat]!, CalculateCardsScore(left[seat]!));
        }
    }
}
