using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Trix>(Colour = 0xFF7E1523)]

namespace Quorzel;

/// <summary>
/// Four kingdoms. The owner of each chooses, hand by hand, which contract is played next: most punish what one takes in
/// tricks, one lays the cards in rows.
/// </summary>
public partial class Trix : TrickGame
{
    internal const string NoContract = "Prep";

    public override string? Table => "Trix";

    public override IEnumerable<TableChoice> Choices =>
        [
            new("close_doubled_cards", true, false)
            {
                For =
                    (SignedIn.Settings is { trix_close_doubled_cards_friendly: true } ? ChosenFor.NewTable | ChosenFor.PlayNow : 0)
                    | (SignedIn.Settings is { trix_close_doubled_cards_competitions: true } ? ChosenFor.Competition : 0),
                Usual = SignedIn.Settings is { trix_close_doubled_cards_by_default: true },
                IsRemembered = true,
                IsNew = true,
            },
        ];

    public override bool ShowsCardBacks => true;

    /// <summary>The kingdom stands beside the player's picture.</summary>
    public override TableLayout Arrange(TableLayout usual) => usual.WithoutOwnName;

    public override string Measure => "kingdoms";

    public override bool LaysTricksAside => !IsInRows;

    /// <summary>A hand brings everybody something, and its rows lie on the star.</summary>
    protected override bool TellsPointsAtSeats => true;

    public override string GetCurrentLB(bool suppressOwn)
    {
        var common = base.GetCurrentLB(false);
        if (common != "" || !GameStore.IAmPlaying())
            return common;
        if (GameStore.InState("before_hands") && GameStore.IAmDealer())
            return "ChoosingHandPopUp";
        var isAsked =
            GameStore.InState("hand_more") && (bool?)GameStore.ReadFromArray($"hs.more_ready.{GameStore.GetMyIndex()}", null) == false;
        return isAsked ? "DoublingCardsPopUp" : "";
    }

    public override List<JToken> GetStackCards(string stkName, string realStackName)
    {
        if (IsInRows && realStackName == "sane_table")
            return [];
        if (realStackName.StartsWith(stackT, StringComparison.Ordinal))
            return [.. GameStore.GetStack(realStackName).OrderBy(card => (int)card["val"]!)];
        if (!realStackName.StartsWith("stack_p_", StringComparison.Ordinal))
            return base.GetStackCards(stkName, realStackName);
        var hand = WholeHand(realStackName);
        if (stkName == "stack_p_3")
            hand.Reverse();
        return hand;
    }

    public override List<JToken> GetCircleStackCards(string stkName, string realStackName, bool closeCards)
    {
        if (!realStackName.StartsWith("stack_p_", StringComparison.Ordinal))
            return [.. GameStore.GetStack(realStackName)];
        return !closeCards && IsInRows && ShowsTwos
            ? [.. GameStore.GetStack(realStackName).Where(card => (int)card["val"]! >= 0)]
            : PartOfHand(realStackName, closeCards);
    }

    public override JObject InvalidCards() =>
        GameStore.IsFakeTurn() ? []
        : IsInRows ? InvalidForRows()
        : base.InvalidCards();

    public override void DropCard(JObject drop)
    {
        if (IsInRows)
            DropOnRow(drop);
        else if (GetHandName() != "")
            base.DropCard(drop);
    }

    public override void OnChange(bool silent)
    {
        base.OnChange(silent);
        // After a whole state too, or the table waits until the player's time is over.
        CheckTrixPass();
    }
}
