using Newtonsoft.Json.Linq;
using Quorzel.Games.Cards;
using Quorzel.Games.HandRussian;
using Quorzel.Rules.Melds;

[assembly: GameModule<Quorzel.HandRussian>(Colour = 0xFF1F4F5C)]

namespace Quorzel;

/// <summary>All melds lie on one grid, on which everybody builds who has laid one down.</summary>
public sealed class HandRussian : Game
{
    public override TableSizes? Sizes => null;

    public override int NumOfCards => Packs.WithoutJokers.Count;

    public override int UsualSpeed => 45;

    public override bool HasScoreSheet => false;

    public override bool HasPlayerScore() => false;

    public override bool KeepsTallCanvas => true;

    public override TableLayout Arrange(TableLayout usual) => HandRussianTable.Arrange(usual);

    public override bool IWentDown() => GamesHelper.IWentDown();

    public override bool CanGoDown(List<List<JToken>> groups) => groups.Count > 0;

    public override List<List<JToken>> GetPossibleGroups() =>
        [
            .. MeldDetector.CurrentMelds.Select(
                (meld, place) =>
                    meld.Select(card =>
                            (JToken)
                                new JObject
                                {
                                    ["id"] = card.Card.ID,
                                    ["val"] = card.Card.Value,
                                    ["group"] = place,
                                }
                        )
                        .ToList()
            ),
        ];

    public override bool LayDown(List<List<JToken>> groups)
    {
        RussianLocalGridHandler.Instance.GoDown([
            .. groups.Select(meld => meld.Select(card => CardsManager.GetCard((int)card["id"]!)).ToArray()),
        ]);
        return true;
    }

    public override List<List<JToken>> GetRoundScores() => [];

    public override bool ShouldHavePreDrop() => false;

    public override int? GetDefaultNumOfPlayers() => 2;

    /// <summary>Says over a player that nothing was laid.</summary>
    public override void ActionBubble()
    {
        if (
            !GameStore.InState("in_hand")
            || !GameStore.HasChanged("hs.player_turn")
            || GameStore.ReadOld("hs.player_turn") is not JValue { Type: JTokenType.Integer } last
            || (int)last < 0
        )
            return;
        var hasPassed = GameStore.HasChanged("pass_count") && (int)GameStore.Read("pass_count", 0) > 0;
        if (hasPassed || GameStore.GetStack("stack_deck").Count < GameStore.GetOldStack("stack_deck").Count)
            EmitActionBubble(I18n.TFixer(hasPassed ? "games.pass" : "games.hand_russian.drew"), (int)last, "text");
    }
}
