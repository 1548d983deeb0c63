/*
 * Times a list of 300 competitions, from its arrival to scrolling at three speeds, and then a
 * bracket of 64 players: shown, scrolled, and changed on each frame. Fill and Bracket make up the
 * data, which reaches the screen through the store. Show places a part on a screen of its own and
 * runs a frame, so a time taken around it ends with a frame done. The list is destroyed before the
 * bracket is built, which keeps the two apart in the figures.
 */
using System.Diagnostics;
using Quorzel.Models;

namespace Quorzel.Bench;

/// <summary>The competitions of a game arrive and are scrolled through. Then one among 64 players, with news of it while one looks round.</summary>
static class ManyCompetitions
{
    /// <summary>
    /// Players and Rounds belong together: with four at a table, 64 players fill 16 games, and five
    /// rounds then have 16, 8, 4, 2 and 1 of them. Bracket counts its games from Rounds alone, so
    /// changing one of the two without the other would leave num_seats at odds with the seats.
    /// </summary>
    const int Listed = 300,
        Players = 64,
        Rounds = 5,
        Frames = 600;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(width: 1080, height: 1620);
        stage.Host.Load(typeof(State).Assembly);
        Resources.Register(typeof(State).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1, login = "Yousef" },
                    user_settings = new(),
                }
            )
        );
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        var list = CompetitionsList.Build(CompetitionPage.New);
        var screen = Show(list, stage);
        // The first cards of a run load fonts and pictures.
        Fill(10, stage);
        var start = Stopwatch.GetTimestamp();
        // The time covers making the 300 competitions, the dispatch and the frame that Fill runs.
        Fill(Listed, stage);
        yield return Costs.Line(
            $"{Listed} competitions: from the answer to the screen",
            Stopwatch.GetElapsedTime(start).TotalMilliseconds,
            "ms",
            300
        );
        foreach (var (what, speed) in new[] { ("read", 600f), ("scrolled", 3000f), ("flung", 12000f) })
        {
            // The direction changes every 150 frames, so each speed has four legs, there and back
            // twice.
            var costs = stage.Measure(Frames, frame => list.Scroll.Velocity = new(0, frame / 150 % 2 == 0 ? speed : -speed));
            yield return Costs.Line($"{Listed} competitions, {what}: 95 % of the frames below", costs.Longest(0.95), "ms", 16);
        }
        // Destroyed at once, so that its cards take no part in the frames of the bracket.
        screen.DestroyNow();

        // The bracket is in the store before the tree is built, and before the clock starts again.
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetition(Bracket(0)));
        start = Stopwatch.GetTimestamp();
        // The number of players is part of the name of the template, so 64 asks for
        // Competitions/ScrollView64PlayersTree. Where no such template is found, the function
        // returns null.
        screen = Show(
            CompetitionTreeRenderer.Build(
                static (players, parent) => Resources.Load<Template>($"Competitions/ScrollView{players}PlayersTree")?.Create(parent)
            ),
            stage
        );
        yield return Costs.Line($"A bracket of {Players}: until it is seen", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 300);
        var view = screen.GetInChildren<ScrollView>()!;
        // Goes slantwise, as a bracket is moved in both directions, and turns round every 150
        // frames.
        var scrolled = stage.Measure(Frames, frame => view.Velocity = frame / 150 % 2 == 0 ? new(-900, 2400) : new(900, -2400));
        yield return Costs.Line($"A bracket of {Players}, scrolled: 95 % of the frames below", scrolled.Longest(0.95), "ms", 16);
        // Scrolling stops here, so the next frames show what the news costs and not the movement.
        view.Velocity = default;
        // Each frame brings a whole new bracket of 31 games, though only two of them differ from
        // the frame before: at frame 1 game 15 is finished and game 7 is running again.
        var news = stage.Measure(Frames, frame =>
            UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetition(Bracket(frame)))
        );
        yield return Costs.Line($"A bracket of {Players}, news of it: 95 % of the frames below", news.Longest(0.95), "ms", 16);
    }

    /// <summary>
    /// The part is stretched over its screen, and the frame at the end is included in whatever time
    /// a caller takes.
    /// </summary>
    static SceneObject Show(SceneObject part, Stage stage)
    {
        part.Transform.Fill();
        var screen = Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), new CanvasScaler() }, Children = { part } });
        stage.Host.Frame();
        return screen;
    }

    static void Fill(int count, Stage stage)
    {
        // The numbers fit each other: 16 seats at 50 * id make up the prize of 800 * id, and 16
        // seats need 3 rounds, of 4, 2 and 1 games. filled_seats goes from 0 to 15, so no
        // competition in the list is full.
        Competition[] competitions =
        [
            .. Enumerable
                .Range(1, count)
                .Select(static id => new Competition
                {
                    id = id,
                    game_module = "Vavader",
                    user = Player(id),
                    entry_fee = 50 * id,
                    num_seats = 16,
                    filled_seats = id % 16,
                    prize = 800 * id,
                    num_rounds = 3,
                    round = 0,
                    quick = id % 3 == 0,
                    state = "organizing",
                }),
        ];
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetitionList(new() { competitions = competitions }));
        stage.Host.Frame();
    }

    /// <summary>
    /// The name follows from the id, so a player is called the same in each new bracket. Id 1,
    /// which has the first seat of the bracket, is also the id of the user set in Run.
    /// </summary>
    static MinUser Player(int id) => new() { id = id, login = $"Karim_{id}" };

    /// <param name="moment">At each of them some games begin and others end.</param>
    static Competition Bracket(int moment) =>
        new()
        {
            id = 1,
            game_module = "Vavader",
            user = Player(1),
            num_seats = Players,
            num_rounds = Rounds,
            round = 1,
            state = "running",
            competition_games =
            [
                .. Enumerable
                    .Range(0, Rounds)
                    .SelectMany(round =>
                        Enumerable
                            .Range(0, 1 << (Rounds - 1 - round))
                            .Select(index => new CompetitionGame
                            {
                                id = 100 * round + index,
                                round = round,
                                index = index,
                                game_id = 5000 + index,
                                state =
                                    round > 0 ? "not_created"
                                    : IsOver(index, moment) ? "finished"
                                    : "running",
                                result = round == 0 && IsOver(index, moment) ? [4 * index + 1, 4 * index + 3] : null,
                                competition_game_seats =
                                [
                                    .. Enumerable
                                        .Range(0, 4)
                                        .Select(seat => new CompetitionGameSeat
                                        {
                                            id = 1000 * round + 10 * index + seat,
                                            index = seat,
                                            competition_user =
                                                round > 0
                                                    ? null
                                                    : new()
                                                    {
                                                        id = 4 * index + seat,
                                                        status = "accepted",
                                                        user = Player(4 * index + seat + 1),
                                                    },
                                        }),
                                ],
                            })
                    ),
            ],
        };

    /// <summary>
    /// From moment 0 on, 8 of the 16 games of the first round are over at any moment, and the group
    /// moves down by one each time: games 0 to 7 at moment 0, games 0 to 6 and 15 at moment 1.
    /// After 16 moments it starts again. Bracket takes both the state and the result from here, so
    /// a game has a result exactly when it is finished. Later rounds never do, as they are not
    /// created yet.
    /// </summary>
    static bool IsOver(int index, int moment) => (index + moment) % 16 < 8;
}
