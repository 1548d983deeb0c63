using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;

[assembly: GameModule<Quorzel.Concan>(Colour = 0xFF0E5F38)]

namespace Quorzel;

/// <summary>In the last round players may declare a concan: a long run and a set, laid down at once.</summary>
public sealed class Concan : Handgame
{
    public override bool AsksForFeedback => true;

    public override IEnumerable<TableChoice> Choices => [new("min_nzool", 71, 51) { IsSentOnceChosen = true }];

    public override int UsualSeats => 2;

    const int LastRound = 4,
        SmallMeld = 4;

    public override string Measure => "rounds";

    /// <summary>Whoever has passed lays down melds of the usual length.</summary>
    protected override bool KeepsLongMelds =>
        base.KeepsLongMelds || (ConcanHelpers.AllowOverFiveMelds() && Declaration?.Value is not false);

    /// <summary>A long run has room in the lower one.</summary>
    protected override int UpperRow(int cards) => ConcanHelpers.AllowOverFiveMelds() ? Math.Min(SmallMeld, cards) : base.UpperRow(cards);

    static JValue? Declaration => GameStore.ReadFromArray($"concan_declarations.{GameStore.GetMyIndex()}", null) as JValue;

    public override int? GetDefaultNumOfPlayers() => 4;

    public override int SumNeeded() => (int)GameStore.Read("min_nzool", base.SumNeeded());

    public override string GetCurrentLB(bool suppressOwn)
    {
        var common = base.GetCurrentLB(suppressOwn);
        var isAsked =
            common == ""
            && GameStore.InState("in_hand")
            && GameStore.IsMyTurn()
            && ConcanHelpers.AllowOverFiveMelds()
            && (int)GameStore.Read("round", 0) == LastRound
            && Declaration is null;
        return isAsked ? nameof(ConcanDeclarationPrompt) : common;
    }

    /// <summary>Who has declared says so at the picture.</summary>
    public override JObject? PlayerHandInfo(int playerIndex) =>
        new() { ["hand_info"] = ConcanHelpers.HasConcanDeclaration(playerIndex) ? I18n.T("games.concan") : "", ["suit"] = "" };

    /// <summary>Going out at once needs a run.</summary>
    public override bool CanHand() => GetPossibleGroups().Exists(IsSequentialNzool) && base.CanHand();

    public override bool MustConcan => ConcanHelpers.HasConcanDeclaration(GameStore.GetMyIndex());

    public override bool CanConcan() =>
        ConcanHelpers.AllowOverFiveMelds()
        && GameStore.GetStack(MyHand).Count == CardsEach + 1
        && GetPossibleGroups().Select(static meld => meld.Count).Order().ToArray() is [3, 11] or [4, 10];

    /// <summary>Only who has missed a concan pays double for it, and the others see no reason.</summary>
    public override string? EndReason() =>
        Declaration?.Value is true
        && GameStore.Read("track_scores") is JArray { Count: > 0 } rounds
        && (int)rounds.Last![1]! != GameStore.GetMyIndex()
            ? I18n.T("games.concan.missed")
            : null;

    static bool IsSequentialNzool(List<JToken> meld) =>
        meld.Select(CardOf).Where(static card => card.Suit != Suit.Jokers).DistinctBy(static card => card.Suit).Count() == 1;
}
