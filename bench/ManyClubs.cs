/*
 * Times how 500 clubs, and then 1000 members of one club, get from the store to the screen, and
 * how smoothly each list scrolls. Look does the same for both pages: it shows the page, has it
 * filled through the function it is given, takes the times and destroys the screen. FillClubs and
 * FillMembers dispatch made-up entries, and the page is never handed them directly. The user and
 * the constants are dispatched before either page is built.
 */
using System.Diagnostics;
using Quorzel.Models;

namespace Quorzel.Bench;

/// <summary>All clubs arrive and are scrolled through, then the members of a large one.</summary>
static class ManyClubs
{
    const int Clubs = 500,
        Members = 1000,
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
        // Five thresholds stand beside the levels 0 to 5 that FillClubs gives out.
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateConsts(new() { app_consts = new() { group_level_threshold = [5, 15, 25, 50, 80] } })
        );
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        foreach (var line in Look(stage, ClubsScene.Build(), $"{Clubs} clubs", Clubs, FillClubs))
            yield return line;
        // This page is built only when the loop above has ended, and by then Look has destroyed
        // the screen of the clubs.
        foreach (var line in Look(stage, ClubMembersList.Build(), $"{Members} members", Members, FillMembers))
            yield return line;
    }

    /// <summary>
    /// Calls fill twice, first with 10 entries and then with the full count, and only the second
    /// call is timed. The caller must enumerate to the end, or the screen stays.
    /// </summary>
    static IEnumerable<string> Look(Stage stage, SceneObject page, string what, int count, Action<int> fill)
    {
        page.Transform.Fill();
        var screen = Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), new CanvasScaler() }, Children = { page } });
        // The first rows of a run load fonts and pictures.
        fill(10);
        stage.Measure(1);
        var start = Stopwatch.GetTimestamp();
        // Making the entries is part of the time, along with the dispatch and one frame.
        fill(count);
        stage.Host.Frame();
        yield return Costs.Line(what + ": from the answer to the screen", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 100);
        var view = screen.GetInChildren<ScrollView>()!;
        // Turns round every 150 frames: 0 to 149 go one way, 150 to 299 back, so 600 frames make
        // four legs.
        var costs = stage.Measure(Frames, frame => view.Velocity = new(0, frame / 150 % 2 == 0 ? 3000 : -3000));
        yield return Costs.Line(what + ", scrolled: 95 % of the frames below", costs.Longest(0.95), "ms", 16);
        screen.DestroyNow();
    }

    /// <summary>
    /// Ids start from 1 on each call, so the ten clubs of the first call lead the longer list too.
    /// Every third club is closed.
    /// </summary>
    static void FillClubs(int count) =>
        UniduxWrapper.Dispatch(
            ClubsReducer.ActionCreator.UpdateClubsList([
                .. Enumerable
                    .Range(1, count)
                    .Select(static id => new Group
                    {
                        id = id,
                        name = $"Falcons {id}",
                        group_type = id % 3 == 0 ? "closed" : "open",
                        level = id % 6,
                        engagement_count = id,
                        approved = true,
                    }),
            ])
        );

    static void FillMembers(int count)
    {
        // The club comes before its members, whose group_id of 1 is the id given here.
        UniduxWrapper.Dispatch(
            ClubsReducer.ActionCreator.UpdateCurrentClub(
                new()
                {
                    id = 1,
                    name = "Falcons",
                    group_type = "open",
                    approved = true,
                }
            )
        );
        // Of 1000 members 20 are admins and 250 are online, while the first ten include no admin.
        // Member 1 has the id of the user set in Run.
        UniduxWrapper.Dispatch(
            ClubsReducer.ActionCreator.UpdateMembersList([
                .. Enumerable
                    .Range(1, count)
                    .Select(static id => new GroupUser
                    {
                        Id = id,
                        group_id = 1,
                        member_type = id % 50 == 0 ? "admin" : "member",
                        engagement = 10 * id,
                        weekly_xps = id,
                        online = id % 4 == 0,
                        user = new() { id = id, login = $"Karim_{id}" },
                    }),
            ])
        );
    }
}
