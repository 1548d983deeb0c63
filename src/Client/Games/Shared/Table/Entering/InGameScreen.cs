using Quorzel.Interface;

[assembly: Template<Quorzel.InGameScreen>("Scenes/InGame")]
[assembly: Template<Quorzel.InGameLandscapeScreen>("Scenes/InGameLandscape")]
[assembly: Template<Quorzel.InGameLandscapeScreen>("Scenes/InGameArabDeal")]

namespace Quorzel;

/// <summary>The screen of upright tables: empty until <see cref="LoadGame"/> has a state to build a table for.</summary>
abstract class InGameScreen : ITemplate
{
    public static SceneObject Build() => Build(TableLayout.Upright, new InGameRouteRenderer());

    internal static SceneObject Build(TableLayout places, BaseInGameRouteRenderer route)
    {
        var table = new Filling("Table");
        // Above the cards.
        var popups = new Filling(
            "Popups",
            new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameLightbox },
            new RayTester(),
            new PopUpsManager()
        )
        {
            Object = { ActiveSelf = false },
        };
        // It switches itself off, with what lies below it, when the table is there.
        var loader = new Filling("LoadGame", new LoadGame { templateParent = table.Transform, popups = popups })
        {
            Children = { TableLoading.Build(places) },
        };
        var frame = TableFrame.Build(places);
        var design = new Filling(
            "Design",
            new TableDesign
            {
                Frame = frame,
                Table = table,
                Size = places.Screen,
            }
        )
        {
            Children = { table, frame, LoadRecording.Build(places), popups, loader },
        };
        // What listens lies below, so that the bus is there first.
        return new Filling(
            "InGame",
            new GameEventManager(),
            new KeepCameraScaller(),
            new ActionBubblesManager(),
            new EmotesManager(),
            new AfterStandstill(),
            route
        )
        {
            Children = { new Filling("Panel") { Children = { design } } },
        };
    }
}

/// <summary>The same for tables that lie wide.</summary>
abstract class InGameLandscapeScreen : ITemplate
{
    public static SceneObject Build() => InGameScreen.Build(TableLayout.Wide, new InGameLandscapeRouteRenderer());
}
