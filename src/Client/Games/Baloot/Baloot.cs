using Newtonsoft.Json.Linq;
using Quorzel.Rules.Baloot;
using Quorzel.Rules.Cards;

[assembly: GameModule<Quorzel.Baloot>(Colour = 0xFF1B7A66)]

namespace Quorzel;

/// <summary>
/// A hand is bought as "sun", without a trump, or as "hokm". With their first card players declare projects; near the end
/// somebody may claim the rest ("siwa"). At some tables any card may be played, and a breach claimed ("qaid").
/// </summary>
public partial class Baloot : Vavader
{
    public override bool AsksForFeedback => true;

    public override IEnumerable<TableChoice> Choices => [];

    const int CardsEach = 8;

    /// <summary>What the player has declared for this hand, by kind.</summary>
    internal JObject projects { get; private set; } = [];

    /// <summary>What the hand was bought for; none as long as it is not.</summary>
    internal static Purchase? Bought =>
        GameStore.Read("buying_hash.sheryeh").ToText() switch
        {
            "sun" => new(Sheryeh.Sun),
            "hokm" => new(Sheryeh.Hokm, (Suit)(int)GameStore.Read("buying_hash.hokm_suit", -1)),
            "tito" => new(Sheryeh.Tito),
            _ => null,
        };

    /// <summary>The claims stand above the hand.</summary>
    public override TableLayout Arrange(TableLayout usual) => usual.IsWide ? base.Arrange(usual) : usual;

    public override bool ShowCardStylePopup() => true;

    public override bool HasQoyod => true;

    public override JObject? ChosenOptions => new() { ["qoyod"] = StorageHelper.ReadStorage(StorageHelper.PlayQoyodOption) };

    protected override bool TellsPoints => false;

    public override List<JToken> GetStackCards(string stkName, string realStackName)
    {
        if (stkName == "stack_more_deck")
            return [.. GameStore.Read("stack_more_deck.contains_new", new JArray())];
        if (!IsHand(realStackName))
            return [.. GameStore.GetStack(realStackName)];
        var cards = WholeHand(realStackName).OrderBy(card => GetCardSortedValue((int)card["val"]!));
        return [.. stkName == "stack_p_3" ? cards.Reverse() : cards];
    }

    public override List<JToken> GetCircleStackCards(string stkName, string realStackName, bool closeCards) =>
        IsHand(realStackName) ? PartOfHand(realStackName, closeCards) : [.. GameStore.GetStack(realStackName)];

    public override JObject InvalidCards()
    {
        if (!GameStore.InState("in_hand") || !GameStore.IsMyTurn() || GameStore.IsQoyodGame() || Bought is not { } purchase)
            return [];
        var duties = new Duties(
            purchase,
            [.. GameStore.GetStack("stack_table").Select(CardOf)],
            (bool)GameStore.Read("hokm_closed", false),
            (bool)GameStore.Read("is_ikka", false)
        );
        return Forbidden(duties.Playable);
    }

    /// <summary>The projects go with the first card. Should the server send it back, they are still known.</summary>
    public override void DropCard(JObject drop, JObject extraArgs) =>
        base.DropCard(
            drop,
            new(extraArgs) { ["projects"] = GameStore.GetMyStack().Count == CardsEach ? projects.DeepClone() : new JObject() }
        );

    public override void SetProjects(JObject p) => projects = p;

    /// <summary>Whoever leads to one of the last tricks may claim all of them.</summary>
    public override bool CanSiwa() =>
        GameStore.InState("in_hand")
        && GameStore.IsMyTurn()
        && GameStore.GetMyStack().Count is >= Siwa.Fewest and <= Siwa.Most
        && GameStore.GetStack("stack_table").Count == 0;

    /// <summary>Only from the second trick on can anything be proved.</summary>
    public override bool CanQaid()
    {
        if (!GameStore.InState("in_hand") || GameStore.Read("hs.num_eaten") is not { } tricks)
            return false;
        var played = GameStore.GetSaneTable().LastOrDefault()?["cards"]?.Count(card => card.HasValues) ?? 0;
        return tricks.Sum(taken => (int)taken) >= (played is >= 1 and <= 3 ? 1 : 2);
    }

    /// <summary>Orders a hand by suits, and these as the contract ranks them.</summary>
    public static int GetCardSortedValue(int card) =>
        card < 0 ? 0 : card / 13 * 13 + (Bought ?? new(Sheryeh.Sun)).Order.Height(new(card)) + 1;

    /// <summary>The seat of a place that is counted from the one after the dealer.</summary>
    public static int? arrangementToSeat(int? arrangement, int? dealer) =>
        (arrangement + (dealer ?? (int)GameStore.Read("dealer", 0)) + 1) % 4;

    static bool IsHand(string stack) => stack.StartsWith("stack_p_", StringComparison.Ordinal);
}
