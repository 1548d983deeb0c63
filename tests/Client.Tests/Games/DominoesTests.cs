/*
 * Checks the layout of a domino chain by its numbers and plays whole games by mouse. The layout
 * test builds a ChainLayout and compares places, turned tiles and free ends. The game test lays a
 * tile whenever one is playable, draws from the boneyard otherwise, and goes on until the summary
 * appears.
 */
using Quorzel.Games.Dominoes;

namespace Quorzel.Client.Tests.Games;

public sealed class DominoesTests : PlayedTable
{
    [Fact]
    public void The_line_turns_where_it_would_leave_the_table()
    {
        // Tile 4 is the first and lies at 0 0. Earlier tiles go up and later ones down in steps of
        // 2.1. After two steps each way the line turns: tiles 1 and 7 lie across, and 0 and 8 run
        // back beside it.
        var layout = new ChainLayout([(1, 2), (2, 3), (3, 4), (4, 5), (5, 6), (6, 1), (1, 3), (3, 0), (0, 2)], first: 4);
        Assert.Equal(
            "-2.1 3.1, -1.6 4.7, 0 4.2, 0 2.1, 0 0, 0 -2.1, 0 -4.2, 1.6 -4.7, 2.1 -3.1",
            string.Join(", ", layout.Tiles.Select(Write))
        );
        Assert.Equal(("-2.1 1", "2.1 -1"), (Write(layout.Left), Write(layout.Right)));
        Assert.Equal([1, 7], Enumerable.Range(0, 9).Where(i => layout.Tiles[i].IsLying));
        Assert.Equal([0, 1, 7, 8], Enumerable.Range(0, 9).Where(i => layout.Tiles[i].IsInverted));

        // Next to a double the step is 1.6 instead of 2.1, so the free right end is at -1.6 - 2.1
        // = -3.7.
        var doubles = new ChainLayout([(6, 6), (6, 1)], first: 0);
        Assert.Equal(
            ["0 0", "0 -1.6", "0 1.6", "0 -3.7"],
            ((TilePlacement[])[.. doubles.Tiles, doubles.Left, doubles.Right]).Select(Write)
        );

        // Adding 0.0 turns a negative zero into a plain one, which would otherwise be written as
        // "-0".
        static string Write(TilePlacement place) =>
            FormattableString.Invariant($"{Math.Round(place.Middle.X, 2) + 0.0} {Math.Round(place.Middle.Y, 2) + 0.0}");
    }

    [Theory]
    [InlineData("Dominoes", "Arabic")]
    [InlineData("DominoesPartner", "English")]
    public void A_game_is_played_by_mouse_to_its_summary(string game, string language)
    {
        using var host = SitDown(game, language, new() { ["final_score"] = 1 }, small: false);
        StorageHelper.ES3_Save("DominoesHint", 1);
        var isTold = false;
        for (var turn = 0; !GameStore.InState("after_hands") && turn < 60; turn++)
        {
            host.Until(
                () => GameStore.InState("after_hands") || Playable().Any() || Scenes.Find("Boneyard") is { IsActive: true },
                "something to do",
                120
            );
            host.Seconds(0.6);
            if (!isTold && Playable().FirstOrDefault() is { } touched)
            {
                TapOnce(host, touched);
                isTold = true;
            }
            // Even turns drag the tile and odd ones click it, so one game covers both ways of
            // laying.
            if (Playable().FirstOrDefault() is { } tile)
                Lay(host, tile, drag: turn % 2 == 0);
            else if (Scenes.Find("Boneyard") is { IsActive: true })
                Draw(host);
        }
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 60);
        // One such request is expected for the whole game. A second would mean that the client had
        // asked again on the way.
        Assert.Equal(1, Server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }

    static void Draw(PlayingHost host)
    {
        // Counted before the click, so that a larger stack proves that the bone has arrived.
        var held = GameStore.GetMyStack().Count;
        host.Click(Scenes.FindAll<Button>(includeInactive: false).First(button => button.Object.Name.StartsWith("Bone")));
        host.Until(() => GameStore.GetMyStack().Count > held, "the bone", 20);
    }

    static IEnumerable<DominoTile> Playable() => Scenes.FindAll<DominoTile>(includeInactive: false).Where(tile => tile.IsValidPlay);

    static void Lay(PlayingHost host, DominoTile tile, bool drag)
    {
        PlayHeld(host, tile, drag);
        host.Seconds(0.3);
        if (Scenes.Find("PreviewLeft") is { } preview)
            host.Click(Camera.WorldToScreen(preview.Transform.Position));
        // The variable itself is never reassigned. The comparison becomes true when the tile's
        // object has been destroyed.
        host.Until(() => tile == null, "the tile to leave the hand", 20);
    }
}
