using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Melds;

[assembly: GameModule<Quorzel.Handgame>(Colour = 0xFF0E5F38)]

namespace Quorzel;

/// <summary>The first melds must be worth enough together. Whoever burns the last card wins the round, and the fewest points win the game.</summary>
public partial class Handgame : MeldGame
{
    protected const int CardsEach = 14;

    static readonly HandRules usual = new(),
        declared = new() { HasDeclared = true };

    public override string? Table => LoadGame.GetHandTemplateName(GameStore.GetGameModuleName());

    public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Both, IsInNewSystem: true);

    public override bool ShowsCardBacks => true;

    public override MeldRules Rules => MustConcan ? declared : usual;

    public override bool ShowsPlacement(SceneObject meld) => SignedIn.Settings is { nzool_indecator_tooltip_hand: true };

    public override bool ShowsLastMove => SignedIn.Settings is { hand_last_move_indicators: true };

    public override bool HasTurnedArea => SignedIn.Settings is { hand_player_area_rtl: true };

    public override bool AsksForSum => !IWentDown();

    public override Vector2 HoldAt(CardMarkerBounds card, bool isOutOfStack) => HoldBeside(card, isOutOfStack);

    public override int? GetDefaultNumOfPlayers() => 2;

    public override int[] NumOfPlayersNewGameOptions() => [2, 3, 4];

    /// <summary>Once down, any meld will do; and so does a whole hand.</summary>
    public override bool CanGoDown(List<List<JToken>> groups) =>
        GetGroupsSum(groups) is > 0 and var sum && (sum >= SumNeeded() || IWentDown() || GameStore.Flatten(groups).Count == CardsEach);

    public override string CardKey => "val";

    public override string? WhyNotGoDown(List<List<JToken>> melds, List<JToken> cards)
    {
        var taken = (int)GameStore.Read("card_took_from_table", -1);
        if (IStabbed() && ITookFromTable() && !cards.Exists(card => (int)card["val"]! == taken))
            return "down_with_tableCard";
        return !CanConcan() && melds.Exists(static meld => meld.Count > LongestMeld) ? "five_cards_rule" : null;
    }

    /// <summary>All cards but the one to burn lie in melds.</summary>
    public override bool CanHand() =>
        GameStore.Flatten(GetPossibleGroups()).Count == CardsEach && GameStore.GetStack(MyHand).Count == CardsEach + 1;

    /// <summary>A card from the fire is laid down in the same turn, or burnt again.</summary>
    public override string? WhyNotBurn(int value) =>
        base.WhyNotBurn(value)
        ?? (ITookFromTable() && value != (int?)GameStore.Read("card_took_from_table") && !MustConcan ? "down_with_tableCard" : null);

    public override string? WhyNotLayOff() => base.WhyNotLayOff() ?? (GameStore.GetStack(MyHand).Count == 1 ? "keep_to_burn" : null);

    protected override void TakeFrom(JArray fire)
    {
        var top = CardOf(fire.Last!);
        if (Rules.IsWild(top))
            ShowError("no_joker_draw");
        else
            GameStore.MoveCard(top.Value, Fire, MyHand, new() { ["card_index"] = fire.Count - 1 }, isCardVal: true);
    }

    protected override int PlaceOf(JToken card, JArray meld, int dropped) =>
        Rules.LayOff([.. meld.Select(CardOf)], CardOf(card), dropped)?.Place ?? -1;
}
