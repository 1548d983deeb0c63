/*
 * Measures two things on one in-memory stage: the time from a store answer to a finished frame,
 * and the cost of frames while a long list scrolls. Run sets up assemblies, assets and a user
 * before it builds any page, since pages and templates are loaded from these. Fill puts a made-up
 * catalogue into the shared state and runs a frame; Show puts a page on a screen of its own. The
 * category page comes last and shows the items that the second Fill left in the state. Run is an
 * iterator, so the work is done as its lines are read, and the stage is disposed of after the
 * last.
 */
using System.Diagnostics;
using Quorzel.Models;
using Quorzel.Store;

namespace Quorzel.Bench;

/// <summary>The store's catalogue arrives; then a category of 500 items is scrolled through.</summary>
static class StoreShelves
{
    const int Items = 500,
        Frames = 600;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(width: 1080, height: 1620);
        // State only serves to name the assembly, which both the host and the resources have to
        // know before a page is built.
        stage.Host.Load(typeof(State).Assembly);
        Resources.Register(typeof(State).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1, login = "Yousef" },
                    user_settings = new() { store_tokens_outside_shop = true },
                }
            )
        );
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        var store = Show(StoreGridController.Build(), stage);
        // The first page of a run loads fonts and pictures.
        Fill(stage, 10);
        // The time covers all of Fill: making the 500 records, dispatching them and the one frame
        // after that.
        var start = Stopwatch.GetTimestamp();
        Fill(stage, Items);
        yield return Costs.Line("The store: from its answer to the screen", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 300);
        // The store page goes before the category is measured, or its objects would add to the
        // cost of every frame.
        store.DestroyNow();

        var category = Show(Resources.Load<Template>(StorePopupPath.SeatColors)!.Build(), stage);
        stage.Host.Frame();
        var list = category.GetInChildren<StoreCategoryContainerOSA>()!;
        // The direction turns every 150 frames. The number counts the warm-up too: frames 0 to 299
        // are one run there and back, so the measured ones, 300 to 899, begin at the same point
        // and make two more.
        var costs = stage.Measure(Frames, frame => list.View!.Velocity = new(0, frame / 150 % 2 == 0 ? 3000 : -3000));
        yield return Costs.Line($"{Items} items, scrolled: 95 % of the frames below", costs.Longest(0.95), "ms", 16);
    }

    static void Fill(Stage stage, int count)
    {
        // Ids run from 1 to count and the price follows from them: item 7 costs 70.
        Item[] items =
        [
            .. Enumerable
                .Range(1, count)
                .Select(static id => new Item
                {
                    id = id,
                    name = $"seat_{id}",
                    applies_on = ItemsHelpers.AppliesOn.SeatColor,
                    price = 10 * id,
                    validity_duration = [7, 30],
                    data = new()
                    {
                        trans = new() { en = $"Seat {id}", ar = $"مقعد {id}" },
                    },
                }),
        ];
        // Numbered on from the items so that no id occurs twice: after 500 items the offers are
        // 501 to 503. The offers inside them get 11 to 13, 21 to 23 and 31 to 33.
        var offers = Enumerable
            .Range(1, 3)
            .Select(id => new SuperOffer
            {
                id = id + count,
                name = $"Offers {id}",
                until_ends = 600,
                offers =
                [
                    .. Enumerable
                        .Range(1, 3)
                        .Select(offer => new Offer
                        {
                            id = 10 * id + offer,
                            size = "small",
                            price = 100,
                            tokens = 500,
                            max_per_user = 1,
                        }),
                ],
            });
        UniduxWrapper.Dispatch(
            StoreReducer.ActionCreator.SetStoreItems(
                new()
                {
                    items = items,
                    super_offers = [.. offers],
                    tokens =
                    [
                        .. Enumerable
                            .Range(1, 9)
                            .Select(static heap => new InAppProduct
                            {
                                id = heap,
                                amount = 1000 * heap,
                                store_identifier = $"tokens_{heap}",
                            }),
                    ],
                }
            )
        );
        // The dispatch only changes the state; this frame brings it to the screen before Fill
        // returns.
        stage.Host.Frame();
    }

    /// <summary>
    /// Returns the screen around the page, not the page: destroying it takes both away, and a
    /// search in its children finds what the page holds.
    /// </summary>
    static SceneObject Show(SceneObject page, Stage stage)
    {
        page.Transform.Fill();
        var screen = Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), new CanvasScaler() }, Children = { page } });
        stage.Host.Frame();
        return screen;
    }
}
