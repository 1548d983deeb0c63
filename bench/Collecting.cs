/*
 * Measures three scenes about collectable cards on one stage: a resting screen, a long list that
 * is scrolled, and a pack that is opened by a scripted finger. Every web request is answered on
 * the spot from generated JSON or one shared picture, so no network enters the figures. The user
 * and the twelve items are stored before the first screen opens, and the generated collections and
 * the pack refer to those items by id. Each screen is destroyed before the next scene is measured.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Collectables;
using Quorzel.Collectables.Helpers;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.Bench;

/// <summary>The collections' screen rests, 300 collections are scrolled through, and a box with twelve cards is torn open.</summary>
static class Collecting
{
    /// <summary>
    /// Cards sets both the items that are cached and the ids that Level and the pack use, so they
    /// change together.
    /// </summary>
    const int Collections = 300,
        Cards = 12,
        Frames = 600,
        Opening = 1200;

    static readonly string[] rarities = ["common", "uncommon", "rare", "epic", "legendary"];

    /// <summary>
    /// Encoded once, before any measurement; every request for a .png gets these same bytes.
    /// </summary>
    static readonly byte[] picture = DrawPicture();

    public static IEnumerable<string> Run()
    {
        // The finger's starting point (540, 810) and the 1620 from which At subtracts Y both
        // belong to this size, so they must change with it.
        using var stage = new Stage(1080, 1620);
        stage.Host.Load(typeof(CollectablesActions).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        Resources.Register(typeof(CollectablesActions).Assembly);
        ((ScriptedWeb)stage.Host.Platform.Web).Answer = request =>
            request.Address.AbsolutePath switch
            {
                var path when path.EndsWith(".png", StringComparison.Ordinal) => new(200, picture, []),
                var path when path.EndsWith("item_collections", StringComparison.Ordinal) => ScriptedWeb.Text(
                    Json.Write(new JObject { ["item_collections"] = Describe(Collections) })
                ),
                var path when path.EndsWith("special_items_store", StringComparison.Ordinal) => ScriptedWeb.Text(
                    Json.Write(DescribeStore())
                ),
                _ => ScriptedWeb.Text("{}"),
            };
        // The user holds three of collectable 1, while the levels ask for one to six of it. So the
        // lists have levels whose price is covered and levels whose price is not.
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new()
                    {
                        id = 1,
                        collectables = new() { [1] = 3 },
                    },
                    user_settings = new() { user_got_collections_onboarding = true },
                }
            )
        );
        // Caches items 10 to 21. The five rarities come round in turn: the first two are given
        // three times, the other three twice.
        for (var i = 0; i < Cards; i++)
            StorageHelper.UpdateCachedItemValue(
                new Item
                {
                    id = 10 + i,
                    applies_on = "collectable",
                    rarity = rarities[i % rarities.Length],
                    avatar = $"https://pictures.example/{i}.png",
                    data = new()
                    {
                        trans = new() { ar = "Oud", en = "Oud" },
                    },
                },
                "{}",
                useIdAsKey: true
            );
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });

        var screen = Open("CollectableItems");
        yield return Costs.Line("The collections at rest: 95 % of the frames below", stage.Measure(Frames).Longest(0.95), "ms", 16);
        screen.Destroy();

        var list = Open("UpgradableCollectableItems");
        stage.Measure(1);
        var view = list.GetAllInChildren<ScrollView>().Last();
        var way = -1;
        // The direction changes only at the ends and is kept in between. At position 1 the speed
        // becomes +3000 and stays so until position 0 is reached, then it is -3000. It is set anew
        // in every frame, so the list does not slow down.
        var scrolled = stage.Measure(Frames, _ =>
        {
            way = view.VerticalPosition switch
            {
                <= 0 => -1,
                >= 1 => 1,
                _ => way,
            };
            view.Velocity = new(0, way * 3000);
        });
        yield return Costs.Line($"{Collections} collections, scrolled: 95 % of the frames below", scrolled.Longest(0.95), "ms", 16);
        list.Destroy();

        // The first box of a run loads sounds and pictures.
        Open(stage);
        // Only this second opening is reported; the costs of the one before are dropped.
        yield return Costs.Line("A pack is torn, twelve cards fly: 99 % below", Open(stage).Longest(0.99), "ms", 16);
    }

    /// <summary>Counts from when the pack lies there. The finger tears it, taps turn the cards, and the last one sends all to where they are counted.</summary>
    static Costs Open(Stage stage)
    {
        // The count starts below zero, so that frame 0 is the first after the warm-up. The popup
        // is shown at -100, so WarmUp must be at least 100 for it to appear at all.
        var (middle, frame) = (new Vector2(540, 810), -Stage.WarmUp);
        return stage.Measure(Opening, _ =>
        {
            // The script: the pack is shown at -100, pressed at 10, dragged right by 9 a frame
            // from 11 to 49 (up to X = 540 + 9 × 39 = 891) and let go at 50. Taps follow from 200
            // on, every 50 frames, each released two frames after its press. At looks for the
            // button anew for press and release.
            var at = frame++;
            if (at == -100)
                CollectablesPopupsHelper.ShowLootBoxPopup(
                    new() { loot_box = new() { asset_name = "bazaar" } },
                    new QuorzelBundle { items = [.. Enumerable.Range(0, Cards).Select(i => new ItemInfo { id = 10 + i })] },
                    null,
                    "box"
                );
            else if (at == 10)
                stage.Window.Raise(new WindowEvent.MousePressed(0, middle));
            else if (at is > 10 and < 50)
                stage.Window.Raise(new WindowEvent.MouseMoved(middle with { X = 540 + 9 * (at - 10) }));
            else if (at == 50)
                stage.Window.Raise(new WindowEvent.MouseReleased(0, middle));
            else if (at > 150 && at % 50 == 0)
                stage.Window.Raise(new WindowEvent.MousePressed(0, At(middle)));
            else if (at > 150 && at % 50 == 2)
                stage.Window.Raise(new WindowEvent.MouseReleased(0, At(middle)));
        });
    }

    /// <summary>Where there is something to press.</summary>
    static Vector2 At(Vector2 middle) =>
        Scenes.Find("Continue") is { IsActive: true } button
            ? Camera.WorldToScreen(button.Transform.Position) is var place
                ? place with
                {
                    Y = 1620 - place.Y,
                }
                : middle
            : middle;

    /// <summary>
    /// The caller owns the screen and has to destroy it. The template is built under a canvas of
    /// its own, and a missing template throws here.
    /// </summary>
    static SceneObject Open(string name)
    {
        var screen = Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), new CanvasScaler() } });
        Resources.Load<Template>("Scenes/" + name)!.Create(screen);
        return screen;
    }

    /// <summary>
    /// The three lists overlap, as Describe starts at id 1 each time: featured has 1 and 2, normal
    /// and upgradable both have 1 to 6. The season has 90,000 seconds left, which is 25 hours.
    /// </summary>
    static JObject DescribeStore() =>
        new()
        {
            ["seasonal_item_collections"] = new JObject
            {
                ["item_collection_season"] = new JObject
                {
                    ["id"] = 1,
                    ["name"] = "collections.season",
                    ["remaining_time_in_seconds"] = 90_000,
                },
                ["featured_item_collections"] = Describe(2),
                ["normal_item_collections"] = Describe(6),
            },
            ["upgradable_item_collections"] = Describe(6),
        };

    /// <summary>
    /// Collection number 7, for example, gets id 8, current level 7 % 3 = 1, item 17 and a price of
    /// 2. Its three levels have the same content, and so does its current level.
    /// </summary>
    static JArray Describe(int count) =>
        new(
            Enumerable
                .Range(0, count)
                .Select(static number => new JObject
                {
                    ["id"] = number + 1,
                    ["name"] = "collections.table_indigo",
                    ["number_of_levels"] = 3,
                    ["current_level_number"] = number % 3,
                    ["current_level"] = Level(number),
                    ["levels"] = new JArray(Level(number), Level(number), Level(number)),
                })
        );

    /// <summary>
    /// The remainder keeps the item id within 10 to 21, the ones that Run has cached. The price
    /// runs from 1 to 6 of collectable 1.
    /// </summary>
    static JObject Level(int number) =>
        new()
        {
            ["item"] = new JObject { ["id"] = 10 + number % Cards },
            ["collectable_payment_details"] = new JObject { ["required_collectable_items"] = new JObject { ["1"] = 1 + number % 6 } },
        };

    /// <summary>
    /// The inner block disposes the canvas before the bitmap is encoded.
    /// </summary>
    static byte[] DrawPicture()
    {
        using var bitmap = new SKBitmap(400, 560);
        using (var canvas = new SKCanvas(bitmap))
            canvas.Clear(SKColors.SteelBlue);
        return bitmap.Encode(SKEncodedImageFormat.Png, 80).ToArray();
    }
}
