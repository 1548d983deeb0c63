using Quorzel.Interface;

namespace Quorzel.Home;

/// <summary>A feature's button with its two faces: open, or locked up to a level.</summary>
sealed class FeatureTile : PressableObject
{
    const float LockSize = 52,
        LockIcon = 28;

    readonly HomeTile tile;
    readonly SceneObject open,
        locked;
    static float Gap => UprightCanvas.Between(4, 24);

    /// <summary>On the icon, and clear of the word below it.</summary>
    static System.Numerics.Vector2 LockAt => new(1, UprightCanvas.Between(0.5f, 0));

    readonly LocalizedText level = new() { Term = "home.features.level" };

    public FeatureTile(HomeTile tile)
        : base(tile.GetType().Name, Theme.Panel, HomeScreen.TileHeight)
    {
        this.tile = tile;
        Radius = Theme.Radius.Panel;
        Room.FlexibleWidth = 1;
        tile.StandOn(this);
        Children.Add(
            open = tile.Build()
                ?? View(
                    "Open",
                    new Icon(tile.Icon, Theme.Brass, Theme.IconSize.Large),
                    Theme.ButtonS.Label(Theme.Ivory),
                    new() { Term = tile.Term }
                )
        );
        var faded = new Icon(tile.Icon, Theme.Mist.WithAlpha(128), Theme.IconSize.Large) { Children = { Lock() } };
        Children.Add(locked = View("Locked", faded, Theme.Caption1.Label(Theme.Mist), level));
        // Lies over the tile's own button, which leads to the feature.
        locked.Components.Add(new Image { Color = SkiaSharp.SKColors.Transparent });
        locked.Components.Add(new Button { Tints = Tints.None });
    }

    public FeatureInfo Info =>
        new()
        {
            Tile = tile,
            Container = Object,
            UnlockedIcon = open,
            LockedIcon = locked,
            LevelText = level,
        };

    static SceneObject View(string name, Icon icon, Label label, LocalizedText text)
    {
        var view = new Column(name, Gap, Alignment.MiddleCenter)
        {
            Children =
            {
                icon,
                new Words("Label", label) { Component = text },
            },
        };
        view.Transform.Fill();
        return view;
    }

    static SceneObject Lock() =>
        new("Lock")
        {
            Transform =
            {
                AnchorMin = LockAt,
                AnchorMax = LockAt,
                Size = new(LockSize),
            },
            Components = { Theme.Pill.Image() },
            Children = { new Icon("lock", Theme.Brass, LockIcon) },
        };
}
