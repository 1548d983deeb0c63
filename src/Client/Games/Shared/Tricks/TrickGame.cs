using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;

namespace Quorzel;

/// <summary>A game where everybody plays a card to each trick, and may choose it before the turn comes.</summary>
public abstract class TrickGame : Game
{
    public override TableSizes? Sizes => TableSizes.Cards;

    public override bool LaysTricksAside => true;

    public override bool ShouldHavePreDrop() => true;

    protected override bool TellsPoints => true;

    public override TableLayout Arrange(TableLayout usual) => usual with { HasRoomAboveHand = !usual.IsWide, HasRoomForVoice = true };

    /// <summary>Whoever can must follow the suit that was led.</summary>
    public override JObject InvalidCards()
    {
        var invalid = new JObject();
        if (!GameStore.InState("in_hand") || !GameStore.IsMyTurn() || GamesHelper.LedCard() is not { } led)
            return invalid;
        var suit = GamesHelper.CardSuit(led);
        var hand = GameStore.GetMyStack();
        if (!hand.Any(card => GamesHelper.CardSuit(card) == suit))
            return invalid;
        foreach (var card in hand.Where(card => GamesHelper.CardSuit(card) != suit))
            invalid[card["id"].ToText()] = true;
        return invalid;
    }

    /// <summary>Lists what is left of the player's hand by the rules that the server has too.</summary>
    protected static JObject Forbidden(Func<IReadOnlyList<Card>, IReadOnlyList<Card>> playable)
    {
        var hand = GameStore.GetMyStack();
        var allowed = playable([.. hand.Select(CardOf)]);
        return new(hand.Where(card => !allowed.Contains(CardOf(card))).Select(card => new JProperty(card["id"].ToText(), true)));
    }

    protected static Card CardOf(JToken card) => new((int)card["val"]!);

    /// <summary>At tables for six whoever chooses picks two partners, and is asked until all three are known.</summary>
    protected static bool IsChoosingPartners() =>
        GameStore.IAmPlaying()
        && GameStore.InState("partnering")
        && (int?)GameStore.Read("partner_chooser") == GameStore.GetMyIndex()
        && (GameStore.Read("partner_with")?.Count() ?? 0) < 3;

    /// <summary>Cards that lie open still belong to the hand.</summary>
    public override void DropCard(JObject drop)
    {
        TakeFromOpenCards(drop);
        base.DropCard(drop);
    }

    /// <summary>A hand together with what its player has laid open of it, which is marked.</summary>
    protected static List<JToken> WholeHand(string realStackName) =>
        [.. GameStore.GetStack(realStackName).Concat(OpenCards(GameStore.GetStackNum(realStackName))).OrderBy(card => (int)card["val"]!)];

    /// <summary>What another seat holds closed, or what it has laid open.</summary>
    protected static List<JToken> PartOfHand(string realStackName, bool isClosed) =>
        [
            .. (isClosed ? GameStore.GetStack(realStackName) : OpenCards(GameStore.GetStackNum(realStackName))).OrderBy(card =>
                (int)card["val"]!
            ),
        ];

    /// <summary>What a real seat has laid open of its hand.</summary>
    protected static IEnumerable<JToken> OpenCards(int seat) =>
        GameStore.GetStack(OpenStack(seat)).Select(card => (JToken)new JObject((JObject)card) { ["doubled"] = true });

    /// <summary>Names the stack in which the dropped card really lies.</summary>
    protected static void TakeFromOpenCards(JObject drop)
    {
        var open = OpenStack(GameStore.GetMyIndex());
        if (GameStore.GetStack(open).Any(card => (int?)card["val"] == (int?)drop["val"]))
            drop["fromStack"] = open;
    }

    static string OpenStack(int seat) => string.Create(CultureInfo.InvariantCulture, $"stack_pv_{seat}");
}
