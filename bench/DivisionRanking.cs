/*
 * Measures two views of a division: the road of its levels, moved by presses on its arrow, and a
 * full ranking of 1,000 players that fetches page after page while it is flung. All answers of the
 * web are written as text beforehand, and the callback only picks one by address and, for the
 * ranking, by the page asked for. The lobby with the road is built first, because the ranking is
 * opened from the leaderboard on that road. At the end the number of loaded players is checked, so
 * that a ranking that stopped loading does not pass for a fast one.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Divisions;
using Quorzel.Look;

namespace Quorzel.Bench;

/// <summary>The road of a division glides to its top and back; then its ranking of 1,000 players is flung through while it loads on.</summary>
static class DivisionRanking
{
    /// <summary>
    /// Players must be a multiple of PageSize, as the pages are counted by an integer division.
    /// </summary>
    const int Players = 1000,
        PageSize = 100,
        GlidingFrames = 600,
        BetweenPresses = 63,
        FlungFrames = 600;

    /// <summary>
    /// The order matters: the place in this list gives a level its id, its icon and its range of
    /// points.
    /// </summary>
    static readonly string[] levels = ["tent", "house", "tower", "gate", "fortress", "pavilion", "palace"];

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(1080, 1620);
        Shell.ClientStart.Load(stage.Host);
        // Serialized here rather than in the callback, so that writing JSON does not weigh on the
        // measured frames.
        var (picture, division, top) = (
            SamplePictures.Draw("Divisions/division"),
            Json.Write(DescribeDivision()),
            Json.Write(DescribePage(0, 10))
        );
        // Ten pages; page 3 starts after 300 players and holds the ranks 301 to 400.
        var pages = Enumerable.Range(0, Players / PageSize).Select(page => Json.Write(DescribePage(page * PageSize, PageSize))).ToArray();
        ((ScriptedWeb)stage.Host.Platform.Web).Answer = request =>
            request.Address.AbsolutePath switch
            {
                var path when path.EndsWith(".png", StringComparison.Ordinal) => new(200, picture, []),
                var path when path.EndsWith("divisions", StringComparison.Ordinal) => ScriptedWeb.Text(division),
                var path when path.EndsWith("divisions/leaderboard", StringComparison.Ordinal) => ScriptedWeb.Text(PageAskedFor(request)),
                _ => ScriptedWeb.Text("{}"),
            };
        // Id 500 is the one that Me gives and also that of the player at rank 500, so the user's
        // own row is in the ranking.
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 500, login = "Yousef" },
                    user_settings = new(),
                }
            )
        );
        Scenes.Place(new SceneObject("Home") { Components = { new Home.HomeHub() } });

        // Who has been told what divisions are is not told again.
        Divisions.Helper.ShouldShowDivisionTutorial();
        var lobby = Lobby.Build();
        lobby.Transform.Fill();
        Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), new CanvasScaler() }, Children = { lobby } });
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        var road = lobby.GetInChildren<List>(includeInactive: true)!;
        // The click is raised on the button itself, without a pointer, and only while the arrow is
        // active.
        var gliding = stage.Measure(GlidingFrames, frame =>
        {
            if (frame % BetweenPresses == 0 && road.Arrow.Object.IsActive)
                road.Arrow.Object.Get<Button>()!.Clicked.Raise();
        });
        yield return Costs.Line("The road of a division glides: 95 % below", gliding.Longest(0.95), "ms", 16);

        FullLeaderboard.Open(road.leaderboard, 1);
        var ranking = Scenes.FindFirst<FullLeaderboard>()!.fullCurrentSeason;
        // Negative during the warm-up, so that the list is left alone until then. Afterwards the
        // speed is set in every frame and does not die down.
        var shown = -Stage.WarmUp;
        var flung = stage.Measure(FlungFrames, _ =>
        {
            if (shown++ >= 0)
                ranking.Scroll.Velocity = new(0, 12000);
        });
        yield return Costs.Line($"A ranking of {Players}, flung while it loads on: 95 % below", flung.Longest(0.95), "ms", 16);
        // Comes after the yield, so the line of costs is handed out before this can throw.
        if (ranking.Count != Players)
            throw new InvalidOperationException($"Only {ranking.Count} players have come");

        // Fewer than 100 asked for gets the ten best, whatever the offset. Otherwise the offset
        // picks the page: 300 gives pages[3]. Offsets have to be multiples of 100 to match the
        // ranks, and 1,000 or more would be out of range.
        string PageAskedFor(WebRequest request)
        {
            var question = Json.Parse(System.Text.Encoding.UTF8.GetString(request.Body!));
            return (int)question["page_size"]! < PageSize ? top : pages[(int)question["offset"]! / PageSize];
        }
    }

    /// <summary>
    /// Each level spans 400 points. The third goes from 800 to 1199, and the user's 1,000 points
    /// lie in its middle, hence 100 percent for the two before it, 50 for it and 0 for those after.
    /// </summary>
    static JObject DescribeDivision() =>
        new()
        {
            ["division"] = new JObject
            {
                ["id"] = 1,
                ["game_module"] = "Vavader",
                ["ends_at"] = 300_000,
                ["division_levels"] = new JArray(
                    levels.Select(
                        (name, i) =>
                            new JObject
                            {
                                ["id"] = i + 1,
                                ["level"] = i + 1,
                                ["name"] = "divisions.level." + name,
                                ["icon"] = $"https://pictures.example/levels/{i}.png",
                                ["min_points"] = 400 * i,
                                ["max_points"] = 400 * i + 399,
                                ["progress_percentage"] =
                                    i < 2 ? 100
                                    : i == 2 ? 50
                                    : 0,
                                ["reward_bundle"] = new JObject { ["tokens"] = 100 * i },
                            }
                    )
                ),
            },
            ["division_user"] = Me(),
        };

    /// <summary>
    /// From is the number of players to skip, so ranks start at from + 1. Rank 301 has 3000 - 602 =
    /// 2398 points and rank 1000 has 1000, so scores fall strictly with the rank. Names alternate
    /// between Latin and Arabic letters, so that both scripts have to be laid out. The limit is
    /// 1,000 even on the short page.
    /// </summary>
    static JObject DescribePage(int from, int count) =>
        new()
        {
            ["current_division_leaderboard"] = new JArray(
                Enumerable
                    .Range(from + 1, count)
                    .Select(rank => new JObject
                    {
                        ["user"] = new JObject
                        {
                            ["id"] = rank,
                            ["login"] = rank % 2 == 0 ? $"Karim_{rank}" : $"سلمى {rank}",
                            ["avatar"] = $"custom:https://pictures.example/avatars/{rank}.png",
                            ["level"] = rank % 40,
                        },
                        ["score"] = 3000 - 2 * rank,
                        ["rank"] = rank,
                    })
            ),
            ["leaderboard_limit"] = Players,
            ["division_user"] = Me(),
            ["division_leaderboard_prizes"] = new JArray(
                new JObject
                {
                    ["id"] = 1,
                    ["min_rank"] = 1,
                    ["max_rank"] = 100,
                    ["reward_bundle"] = new JObject { ["tokens"] = 500 },
                }
            ),
        };

    /// <summary>
    /// Shared by the division and each page of the ranking, so that both tell the same about the
    /// user.
    /// </summary>
    static JObject Me() =>
        new()
        {
            ["id"] = 500,
            ["points"] = 1000,
            ["rank"] = 500,
        };
}
