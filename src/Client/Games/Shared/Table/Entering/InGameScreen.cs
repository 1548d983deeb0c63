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
        var table = Filling("Table");
        var popups = Filling("Popups");
        popups.ActiveSelf = false;
        // Above the cards.
        popups.Components.Add(new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameLightbox });
        popups.Components.Add(new RayTester());
        popups.Components.Add(new PopUpsManager());
        // It switches itself off, with what lies below it, when the table is there.
        var loader = Filling("LoadGame", TableLoading.Build(places));
        loader.Components.Add(new LoadGame { templateParent = table.Transform, popups = popups });
        var frame = TableFrame.Build(places);
        var design = Filling("Design", table, frame, LoadRecording.Build(places), popups, loader);
        design.Components.Add(new TableDesign { Frame = frame, Table = table, Size = places.Screen });
        var screen = Filling("InGame", Filling("Panel", design));
        // What listens lies below, so that the bus is there first.
        screen.Components.Add(new GameEventManager());
        screen.Components.Add(new KeepCameraScaller());
        screen.Components.Add(new ActionBubblesManager());
        screen.Components.Add(new EmotesManager());
        screen.Components.Add(route);
        return screen;
    }

    static SceneObject Filling(string name, params ReadOnlySpan<SceneObject> children)
    {
        var item = new SceneObject(name);
        item.Transform.Fill();
        foreach (var child in children)
            item.Children.Add(child);
        return item;
    }
}

/// <summary>The same for tables that lie wide.</summary>
abstract class InGameLandscapeScreen : ITemplate
{
    public static SceneObject Build() => InGameScreen.Build(TableLayout.Wide, new InGameLandscapeRouteRenderer());
}
