using Quorzel.Interface;

[assembly: Template<Quorzel.InGameScreen>("Scenes/InGame")]

namespace Quorzel;

/// <summary>The screen of upright tables: empty until <see cref="LoadGame"/> has a state to build a table for.</summary>
abstract class InGameScreen : ITemplate
{
    const float FromTop = 36;

    public static SceneObject Build()
    {
        var table = Filling("Table");
        var popups = Filling("Popups");
        popups.ActiveSelf = false;
        // Above the cards.
        popups.Components.Add(new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameLightbox });
        popups.Components.Add(new RayTester());
        popups.Components.Add(new PopUpsManager());
        // It switches itself off, with what lies below it, when the table is there.
        var loader = Filling("LoadGame", TableLoading.Build());
        loader.Components.Add(new LoadGame { templateParent = table.Transform, popups = popups });
        var panel = Filling("Panel", table, Header(), GameUIController.Build(), popups, loader);
        var screen = Filling("InGame", panel);
        // What listens lies below, so that the bus is there first.
        screen.Components.Add(new GameEventManager());
        screen.Components.Add(new KeepCameraScaller());
        screen.Components.Add(new ActionBubblesManager());
        return screen;
    }

    static SceneObject Header()
    {
        var leave = new IconButton("Leave", "leave");
        leave.Components.Add(new LeaveGameButton { button = leave.Button });
        return new SceneObject("TableHeader")
        {
            Transform = { AnchorMin = new(0.5f, 1), AnchorMax = new(0.5f, 1), Pivot = new(0.5f, 1), AnchoredPosition = new(0, -FromTop), Size = new(Theme.CanvasWidth, Theme.Space.TouchTarget) },
            Components = { new HorizontalGroup { Padding = new(Theme.Space.ScreenMargin, 0), Alignment = Alignment.MiddleLeft }, new RTL() },
            Children = { leave },
        };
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
