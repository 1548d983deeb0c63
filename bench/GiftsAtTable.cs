/*
 * Measures what a frame costs while one seat sends a gift to three others and emotes play on those
 * three. Run sets up a stage, puts four seats on a table, loads the assets and then starts the
 * animations from the callback that the stage calls for its frames. It is an iterator, so nothing
 * happens until its result is enumerated, and the stage is disposed when that enumeration ends.
 */
namespace Quorzel.Bench;

/// <summary>Somebody gives three players a lantern, while three emotes are seen.</summary>
static class GiftsAtTable
{
    // From the stars to the end of the gifts.
    const int Frames = 420;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(width: 1080, height: 1620);
        stage.Host.Load(typeof(State).Assembly);
        Resources.Register(typeof(State).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        // Seat 0 lies at (0, -500), seat 1 at (-400, 150), seat 2 at (0, 500) and seat 3 at (400,
        // 150): even seats keep to the middle line, odd ones go to the sides.
        var seats = Enumerable
            .Range(0, 4)
            .Select(i => new SceneObject($"Seat{i}")
            {
                Transform = { AnchoredPosition = new(i % 2 == 0 ? 0 : 400 * (i - 2), i % 2 == 0 ? 500 * (i - 1) : 150), Size = new(130) },
            })
            .ToList();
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
        seats.ForEach(table.Children.Add);
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1 },
                    user_settings = new()
                    {
                        enable_social_gifting_animated_gifts = true,
                        enable_social_gifting_in_game_animated_gifts = true,
                        social_gifting_ingame_animation_duration = 5,
                    },
                }
            )
        );
        // Loaded before the frames are measured, under the name that the gift below gives as its
        // asset_name.
        AddressableHelper.LoadWaitForCompletion("gift_lantern");
        var emotes = new[] { "Joy", "Camel", "Tortoise" }
            .Select(
                (name, i) =>
                {
                    // The first emote goes to seat 1, which leaves out seat 0, the giver.
                    var emote = EmotesHelper.InstantiateEmote(name, AddressableHelper.LoadWaitForCompletion(name), seats[i + 1]);
                    emote.Transform.LocalScale = new(0.75f);
                    return emote;
                }
            )
            .ToList();

        var costs = stage.Measure(Frames, frame =>
        {
            if (frame % Frames == 0)
                SocialGiftingAnimationHelper.Show(
                    new() { id = 2010, asset_name = "gift_lantern" },
                    Resources.Load<Sprite>("Gifts/lantern")!,
                    seats[0],
                    [.. seats[1..]]
                );
            // In frames 0 to 419 the emotes start five times, at 0, 100, 200, 300 and 400, but the
            // gift only at 0.
            if (frame % 100 == 0)
                emotes.ForEach(emote => emote.Play());
        });
        yield return Costs.Line("Gifts to three, and three emotes: whole frame", costs.UpdateAndLayout + costs.Drawing, "ms", 3);
    }
}
