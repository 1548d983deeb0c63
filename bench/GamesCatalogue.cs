/*
 * Measures the games catalogue from opening through scrolling at three speeds to the first letter
 * of a search, on one stage. One screen is opened, searched and destroyed beforehand, so that the
 * timed one does not pay for the first loading. Opening and typing are timed with a stopwatch
 * around one frame, scrolling by the costs of many frames.
 */
using System.Diagnostics;

namespace Quorzel.Bench;

/// <summary>The catalogue with every game there is, opened, scrolled and searched.</summary>
static class GamesCatalogue
{
    const int Frames = 600;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(1080, 2340);
        stage.Host.Load(typeof(GamesStoreRenderer).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        Resources.Register(typeof(GamesStoreRenderer).Assembly);
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateFavoriteGames(["Vavader", "Baloot", "Dominoes", "Ludo", "Chess"]));
        // The first one loads fonts and pictures.
        var first = Open(stage);
        // Searching once here gets the first search out of the way as well.
        Type(first, stage);
        first.Destroy();
        stage.Measure(1);

        var start = Stopwatch.GetTimestamp();
        var screen = Open(stage);
        yield return Costs.Line("The catalogue: until it is seen", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 100);

        var view = screen.GetInChildren<AllGamesScroll>()!;
        foreach (var (what, speed) in new[] { ("read", 600f), ("scrolled", 3000f), ("flung", 12000f) })
        {
            // Turns only at the ends of the list and is kept in between; the speed is set again in
            // each frame so that it stays even.
            var way = 1;
            var costs = stage.Measure(Frames, _ =>
            {
                way = view.VerticalPosition switch
                {
                    <= 0 => -1,
                    >= 1 => 1,
                    _ => way,
                };
                view.Velocity = new(0, way * speed);
            });
            yield return Costs.Line($"The catalogue, {what}: 95 % of the frames below", costs.Longest(0.95), "ms", 16);
        }

        // Taken anew, as the scrolling has happened since the last start.
        start = Stopwatch.GetTimestamp();
        Type(screen, stage);
        yield return Costs.Line("The first letter of a search", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 100);
    }

    /// <summary>
    /// The frame belongs to the measured time: the text is set first, and what follows from it in
    /// the next frame is counted too.
    /// </summary>
    static void Type(SceneObject screen, Stage stage)
    {
        screen.GetInChildren<TextField>()!.Text = "a";
        stage.Host.Frame();
    }

    static SceneObject Open(Stage stage)
    {
        var screen = Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), new CanvasScaler() } });
        Resources.Load<Template>("Scenes/AllGames")!.Create(screen);
        stage.Host.Frame();
        return screen;
    }
}
