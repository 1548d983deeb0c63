/*
 * Measures a whole frame while three different emotes play side by side over a table cloth. The
 * assets are mounted first, since the cloth and the emotes are loaded from them; the emotes are
 * then created once and only started again during the measurement.
 */
namespace Quorzel.Bench;

/// <summary>Three players send an emote at the same time, again and again.</summary>
static class EmotesAtSeats
{
    // Shorter than the shortest of them, so that they never rest.
    const int Frames = 100;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(width: 1080, height: 1620);
        stage.Host.Load(typeof(State).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        var table = Scenes.Place(
            new SceneObject("Table")
            {
                Components = { new Canvas(), new CanvasScaler() },
                Children =
                {
                    new SceneObject("Cloth")
                    {
                        Transform = { Size = new(912, 1190) },
                        Components = { new Image { Sprite = Resources.Load<Sprite>("Tables/green") } },
                    },
                },
            }
        );
        // The places are 300 apart, at x = -300, 0 and 300. The list is made at once, so that
        // loading and creating the emotes is over before the first measured frame.
        var emotes = new[] { "Joy", "Camel", "Tortoise" }
            .Select(
                (name, i) =>
                {
                    var emote = EmotesHelper.InstantiateEmote(name, AddressableHelper.LoadWaitForCompletion(name), table);
                    emote.Transform.AnchoredPosition = new(300 * (i - 1), 200);
                    emote.Transform.LocalScale = new(0.75f);
                    return emote;
                }
            )
            .ToList();

        var costs = stage.Measure(Frames, frame =>
        {
            // Starts all three in the same frame, at frame 0 and at each further multiple of 100.
            if (frame % Frames == 0)
                emotes.ForEach(emote => emote.Play());
        });
        // A sum of two medians, that of update with layout and that of drawing, and not the median
        // of whole frames.
        yield return Costs.Line("Three emotes at once: whole frame", costs.UpdateAndLayout + costs.Drawing, "ms", 3);
    }
}
