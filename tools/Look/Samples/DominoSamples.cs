/*
 * Opens domino tables at chosen points of one fixed game, with two or four players and in the
 * older look if asked. Line works out the order of play once, and StateOf replays its first tiles
 * to write the chain, the table and the hand as JSON. Open adds scores and the drawer, then hands
 * the whole to a table sample. The entries for places and for the round act further on the opened
 * table.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;
using Quorzel.Rules.Dominoes;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<DominoSamples>]

namespace Quorzel.Look;

sealed class DominoSamples : ISamples
{
    /// <summary>Tiles that fit one after the other, from 6-6 on.</summary>
    static readonly List<Tile> line = Line();

    /// <summary>
    /// Entries with line.Count - 1 stop one tile before the line runs out, so at least one unlaid
    /// tile still fits.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["dominoes"] = () => Open(12),
            ["dominoes_many_tiles"] = () => Open(8, held: 16),
            ["dominoes_partners"] = () => Open(line.Count - 1, players: 4),
            ["dominoes_places"] = () =>
            {
                Open(12);
                // Tap looks for tiles in the scene, so it is put off until the opened table has
                // had time to make them.
                GameEventManager.instance!.CallLater(Tap, 1);
            },
            ["dominoes_older"] = () => Open(12, isOlder: true),
            ["dominoes_round"] = () =>
            {
                Open(12, players: 4, isOlder: true);
                // Must follow Open, whose state it changes: track_scores now holds one entry
                // instead of two, and between_hand_stacks is added, with p_2 left empty-handed.
                GameStore.UpdateKeys(
                    [
                        Json.Parse("""["change",["track_scores"],[[[32,0],0]]]"""),
                        Json.Parse(
                            """["change",["between_hand_stacks"],{"p_0":[[1,5],[2,9]],"p_1":[[3,12]],"p_2":[],"p_3":[[4,20],[5,21],[6,22]]}]"""
                        ),
                    ],
                    silent: true,
                    fromRecording: false
                );
                PopupsScheduler.Show(
                    new BasePopup("DominoesRoundPopUp") { TemplatePath = "Prefabs/Popups/Games/Dominoes/DominoesRoundPopup" }
                );
            },
            ["dominoes_older_partners"] = () => Open(line.Count - 1, players: 4, isOlder: true),
        };

    /// <summary>A table after so many tiles.</summary>
    public static void Open(int laid, int players = 2, bool isOlder = false, int held = 5)
    {
        var state = StateOf(laid, held);
        (state["partnering"], state["overall_scores"], state["team_scores"]) = (players == 4, new JArray(14, 9, 14, 9), new JArray(14, 9));
        state["track_scores"] = Json.Parse("[[[0,9],1],[[14,0],0]]");
        (state["hs"]!["player_turn"], state["hs"]!["stacks"]!["drawer"]) = (
            0,
            Json.Parse("""{"contains":[{"id":50},{"id":51},{"id":52}]}""")
        );
        // Mine is empty because the hand is already in the state, under stack_p_0.
        new TableSample
        {
            Module = players == 4 ? "DominoesPartner" : "Dominoes",
            Players = players,
            IsOlder = isOlder,
            Closed = 5,
            Mine = [],
            State = state.ToString(),
        }.Open();
    }

    /// <summary>Shows where the first tile that fits may go, and how it is laid.</summary>
    static void Tap()
    {
        // First throws if no tile in the scene is a valid play, so the table opened before must
        // offer one.
        var tile = Scenes.FindAll<Games.Dominoes.DominoTile>().First(static tile => tile.IsValidPlay).Object;
        PlayableElementsController.OnSelectionRelease.Raise(tile);
        PlayableElementsController.OnElementTappedOnce.Raise(tile);
    }

    /// <summary>What changes as the line grows.</summary>
    public static JObject StateOf(int laid, int held = 5)
    {
        var chain = new Chain();
        // Replays the order in which Line found the tiles, so each one fits again. A count beyond
        // the line's length simply lays the whole line.
        foreach (var tile in line.Take(laid))
            Lay(chain, tile);
        static JArray Write((int Left, int Right) tile) => [tile.Left, tile.Right];
        // The chain is written in the order the chain keeps its tiles, the table in order of play.
        // The hand takes the first held tiles not yet laid, or fewer if fewer remain.
        return new()
        {
            ["chain"] = new JArray(chain.Tiles.Select(Write)),
            ["first_stone"] = new JArray(6, 6),
            ["hs"] = new JObject
            {
                ["stacks"] = new JObject
                {
                    ["stack_p_0"] = new JObject
                    {
                        ["contains_new"] = new JArray(
                            Tile.All.Except(line.Take(laid))
                                .Take(held)
                                .Select(tile => new JObject { ["id"] = tile.Value, ["val"] = tile.Value })
                        ),
                    },
                    ["table"] = new JArray(line.Take(laid).Select(tile => new JArray(tile.Value, tile.Value))),
                },
            },
        };
    }

    static List<Tile> Line()
    {
        var (chain, laid) = (new Chain(), new List<Tile>());
        // Take(1) gives one tile or none, and none ends the loop. ToArray settles the choice
        // before Lay changes the chain that Takes is asked about.
        while (Tile.All.Reverse().Except(laid).Where(chain.Takes).Take(1).ToArray() is [var next])
        {
            Lay(chain, next);
            laid.Add(next);
        }
        return laid;
    }

    /// <summary>
    /// Tries the left end first and the right only if that is refused. Callers pass tiles known to
    /// fit, as the second result is not looked at.
    /// </summary>
    static void Lay(Chain chain, Tile tile)
    {
        if (!chain.Lay(tile, ChainEnd.Left))
            chain.Lay(tile, ChainEnd.Right);
    }
}
