using Newtonsoft.Json.Linq;
using Quorzel.Games.Dominoes;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

/// <summary>Dominoes where the newer table is switched off.</summary>
public sealed class OlderDominoesTests : PlayedTable
{
    private protected override LocalServerOptions ServerOptions =>
        base.ServerOptions with
        {
            Settings = new(base.ServerOptions.Settings) { ["use_new_dominoes_game"] = false },
        };

    [Fact]
    public void The_line_turns_after_three_tiles_and_comes_back_beside_itself()
    {
        (int, int)[] chain = [(1, 2), (2, 3), (3, 4), (4, 5), (5, 6), (6, 0), (0, 1), (1, 3), (3, 5)];
        Assert.Equal("-2 3, -1.5 4.5, 0 4, 0 2, 0 0, 0 -2, 0 -4, 1.5 -4.5, 2 -3", Write(StonesLayout.Lay(chain, 4)));
        // A double before the turn stands upright.
        Assert.Equal("0 0, 0 -1.5, 0 -3, 0 -5, 1.5 -5.5", Write(StonesLayout.Lay([(1, 2), (2, 2), (2, 3), (3, 3), (3, 4)], 0)));

        static string Write(TilePlacement[] places) =>
            string.Join(
                ", ",
                places.Select(place =>
                    FormattableString.Invariant($"{Math.Round(place.Middle.X, 2) + 0.0} {Math.Round(place.Middle.Y, 2) + 0.0}")
                )
            );
    }

    [Theory]
    [InlineData("Dominoes", "Arabic")]
    [InlineData("DominoesPartner", "English")]
    public void A_game_is_played_by_mouse_to_its_summary(string game, string language)
    {
        using var host = SitDown(game, language, new() { ["final_score"] = 60 }, small: false);
        var sawResult = false;
        for (var turn = 0; !GameStore.InState("after_hands") && turn < 200; turn++)
        {
            host.Until(() => GameStore.InState("after_hands") || Playable().Any() || Table.Boneyard.IsOpen, "something to do", 120);
            host.Seconds(0.6);
            if (PopupsScheduler.ContainsPopup("DominoesRoundPopUp"))
            {
                sawResult = true;
                PopupsScheduler.DismissAll();
                host.Seconds(0.3);
            }
            if (Playable().FirstOrDefault() is { } stone)
                Lay(host, stone, drag: turn % 2 == 0);
            else if (Table.Boneyard.IsOpen)
                host.Click(
                    Camera.WorldToScreen(
                        Scenes.FindAll<StoneController>(includeInactive: false).First(Table.Boneyard.Contains).Transform.Position
                    )
                );
        }
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 60);
        Assert.Equal((true, 1), (sawResult, Server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json")));
    }

    [Fact]
    public void Who_has_to_pass_hears_it()
    {
        using var host = SitDown("DominoesPartner", "English");
        host.Until(() => GameStore.InState("in_hand") && GameStore.IsMyTurn(), "the player's turn", 120);
        var heard = false;
        Game.OnPlaySound.Add(sound => heard |= sound.Name == "pass");
        Pretend(
            ($"hs.stacks.stack_p_{GameStore.GetMyIndex()}.contains_new", """[{"id":1,"val":0}]"""),
            ("chain", "[[6,6]]"),
            ("hs.player_turn", $"{GameStore.GetMyIndex()}")
        );
        host.Until(() => heard, "the pass", 5);
    }

    [Fact]
    public void After_a_pause_the_last_round_is_not_told_again()
    {
        using var host = SitDown("Dominoes", "English");
        host.Until(() => GameStore.InState("in_hand"), "the game", 120);
        Pretend(("track_scores", "[[[0,8],1]]"), ("between_hand_stacks", """{"p_0":[[3,5]],"p_1":[]}"""), ("state", "\"paused\""));
        Pretend(("state", "\"in_hand\""));
        host.Seconds(0.5);
        Assert.False(PopupsScheduler.ContainsPopup("DominoesRoundPopUp"));

        Pretend(("state", "\"between_hands\""));
        Pretend(("state", "\"in_hand\""));
        host.Until(() => PopupsScheduler.ContainsPopup("DominoesRoundPopUp"), "the round's result", 5);
    }

    static void Pretend(params (string Path, string Value)[] changes) =>
        GameStore.UpdateKeys(
            [.. changes.Select(change => new JArray("change", new JArray(change.Path.Split('.')), Json.Parse(change.Value)))],
            silent: false,
            fromRecording: false
        );

    static StonesController Table => Scenes.FindFirst<StonesController>()!;

    static IEnumerable<StoneController> Playable() =>
        GameStore.IsMyTurn()
            ? Scenes.FindAll<StoneController>(includeInactive: false).Where(stone => stone.tile.IsValidPlay && Table.Hand.Contains(stone))
            : [];

    static void Lay(PlayingHost host, StoneController stone, bool drag)
    {
        PlayHeld(host, stone, drag);
        host.Until(() => !Table.Hand.Contains(stone), "the tile to leave the hand", 20);
    }
}
