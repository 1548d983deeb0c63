/*
 * Plugs Dominoes into the game framework by overriding the hooks of Game. A setting of the
 * signed-in player chooses between a newer and an older table, and the scene path, the sizes and
 * the popup at the start of a round follow from it. Nothing about the round is kept here: the
 * hooks read GameStore afresh and compare the present state with the previous one to notice a new
 * round or a pass. The partner variant inherits all this and changes the player counts alone.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Games.Dominoes;
using Quorzel.Shared.UI.Popups.Core;

[assembly: GameModule<Quorzel.Dominoes>(Colour = 0xFF14656A)]
[assembly: GameModule<Quorzel.DominoesPartner>(Colour = 0xFF14656A)]

namespace Quorzel;

/// <summary>Tiles are laid with equal numbers beside each other. Whoever is rid of his first gets the pips of the others.</summary>
public class Dominoes : Game
{
    /// <summary>
    /// Without settings the pattern doesn't match, so the older table is taken.
    /// </summary>
    static bool HasNewerTable => SignedIn.Settings is { use_new_dominoes_game: true };

    public override bool AsksForFeedback => true;

    public override string? Table => HasNewerTable ? "Dominoes" : "Deprecated/Dominoes";

    public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Portrait, IsInNewSystem: false);

    public override bool IsRenewed => HasNewerTable;

    public override TableSizes? Sizes => HasNewerTable ? null : new(9.59f, 9.59f, 11.25f, 9.59f);

    public override bool PlacesCamera => true;

    /// <summary>The tiles of those at the sides lie before their names.</summary>
    public override TableLayout Arrange(TableLayout usual) =>
        usual.IsWide
            ? usual
            : usual with
            {
                Seats =
                [
                    .. usual.Seats.Select(static seat =>
                        seat.Side is TableSide.Left or TableSide.Right ? seat with { PlateWidth = 212 } : seat
                    ),
                ],
            };

    public override string Cloth => DominoesBackground.IsNewer ? "pomegranate" : base.Cloth;

    public override int NumOfCards => 0;

    public override bool UsePreSummaryPopup => false;

    public override bool ShouldHavePreDrop() => false;

    public override bool HasCardStyle() => false;

    public override int? GetDefaultNumOfPlayers() => 2;

    public override int[] NumOfPlayersOptions() => [2, 3, 4];

    /// <summary>
    /// Goes through the virtual method, so the partner variant, which overrides just that one,
    /// offers [4] here as well.
    /// </summary>
    public override int[] NumOfPlayersNewGameOptions() => NumOfPlayersOptions();

    /// <summary>How many tiles a seat still has.</summary>
    public override JObject? PlayerHandScore(int playerIndex) =>
        new() { ["score"] = DominoesHelper.TilesOf(playerIndex).Count, ["state"] = "" };

    public override bool DealsCards => false;

    public override void PlayTrick() { }

    public override void PlayMove(string to) => PlayGameSound("tile_added_to_stack", false, 0.3f);

    public override void OnChange(bool silent)
    {
        base.OnChange(false);
        // What follows belongs to the step from one state to another. Without this test the toast
        // would come again with every later update between two rounds.
        if (silent || !GameStore.HasChanged("state"))
            return;
        if (GameStore.InState("between_hands") && (bool)GameStore.Read("gafla", false))
            ToastMessage.ShowText(I18n.T("dominoes.toast_message.gafla"));
        // Not after a pause, nor for whoever comes back in the middle of a round.
        var isNewRound = GameStore.InState("in_hand") && (GameStore.WasInState("between_hands") || GameStore.WasInState("hand_more"));
        if (isNewRound && GameStore.IAmPlaying() && SignedIn.Settings is not { use_new_dominoes_game: true })
            ShowScorePopup();
    }

    /// <summary>The turn has gone on, and no tile has come.</summary>
    public override void ActionBubble()
    {
        base.ActionBubble();
        // A pass is inferred, not reported: the turn has moved within a running round while the
        // stack on the table is unchanged. If the turn goes from seat 1 to seat 2 and no tile was
        // laid, the bubble appears at seat 1, which is why the old value is read. A negative or
        // missing old turn belongs to nobody and gives no bubble.
        if (
            GameStore.InState("in_hand")
            && GameStore.WasInState("in_hand")
            && !GameStore.HasChanged("hs.stacks.table")
            && GameStore.HasChanged("hs.player_turn")
            && GameStore.ReadOld("hs.player_turn") is JValue { Type: JTokenType.Integer } passed
            && (int)passed >= 0
        )
        {
            EmitActionBubble(I18n.T("games.pass", applyRTL: false), (int)passed, "text");
        }
    }

    /// <summary>The older table tells at the beginning of a round how the last one has ended.</summary>
    static void ShowScorePopup()
    {
        // An entry of track_scores holds the points of each side at [0] and the winner at [1]. A
        // last round without a winner has a negative number there and opens no popup.
        if (
            GameStore.Read("track_scores") is JArray { Count: > 0 } rounds
            && (int)rounds[^1]![1]! >= 0
            && GameStore.Read("between_hand_stacks") is JObject { Count: > 0 }
        )
            PopupsScheduler.Show(new BasePopup("DominoesRoundPopUp") { TemplatePath = "Prefabs/Popups/Games/Dominoes/DominoesRoundPopup" });
    }

    /// <summary>
    /// Makes one row for each round, with a leading cell before the points, so a row is one longer
    /// than the number of sides. The entry [[12, 0], 0] gives that cell, then 12 marked as won,
    /// then a plain 0. In a tie no side equals the winner, so nothing is marked. Without any rounds
    /// the list is empty.
    /// </summary>
    public override List<List<JToken>> GetRoundScores() =>
        [
            .. (GameStore.Read("track_scores") as JArray ?? []).Select(static round =>
            {
                var winner = (int)round[1]!;
                return (List<JToken>)
                    [
                        .. round[0]!
                            .Select(
                                (points, side) =>
                                    side == winner
                                        ? new JObject
                                        {
                                            ["score"] = points,
                                            ["status"] = 1,
                                            ["wIndex"] = 1,
                                        }
                                        : new JObject { ["score"] = points }
                            )
                            .Prepend<JToken>(""),
                    ];
            }),
        ];
}

/// <summary>Two play against two.</summary>
public sealed class DominoesPartner : Dominoes
{
    public override int? GetDefaultNumOfPlayers() => null;

    public override int[] NumOfPlayersOptions() => [4];
}
