[assembly: Template<Quorzel.InGameScreen>("Scenes/InGame")]

namespace Quorzel;

/// <summary>The screen of upright tables: empty until <see cref="LoadGame"/> has a state to build a table for.</summary>
abstract class InGameScreen : ITemplate
{
    public static SceneObject Build()
    {
        var table = new SceneObject("Table") { Transform = { AnchorMin = new(0, 0), AnchorMax = new(1, 1) } };
        var popups = new SceneObject("Popups") { ActiveSelf = false, Transform = { AnchorMin = new(0, 0), AnchorMax = new(1, 1) } };
        return new SceneObject("InGame")
        {
            Transform = { AnchorMin = new(0, 0), AnchorMax = new(1, 1) },
            // What listens lies below, so that the bus is there first.
            Components = { new GameEventManager() },
            Children =
            {
                new SceneObject("Panel")
                {
                    Transform = { AnchorMin = new(0, 0), AnchorMax = new(1, 1) },
                    Children =
                    {
                        table,
                        popups,
                        new SceneObject("LoadGame") { Components = { new LoadGame { templateParent = table.Transform, popups = popups } } },
                    },
                },
            },
        };
    }
}
