using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.SocialGifting;

/// <summary>Gifts in lines, which scroll if there are many: `new GiftGrid("Gifts", columns: 4, SendableGiftItem.Size)`.</summary>
sealed class GiftGrid : KitObject
{
    /// <summary>What reaches beyond the tiles, such as their ticks, is not cut off.</summary>
    const float Overhang = 24;

    public GiftGrid(string name, int columns, Vector2 cell)
        : base(name)
    {
        Content = new Column("Content", Theme.Space.BetweenBlocks)
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            Padding = new(0, 0, Overhang, Overhang),
            ExpandsWidth = true,
            Components = { new ContentFitter { Height = Fit.Preferred } },
        };
        Tiles = AddTiles("Tiles", columns, cell);
        Components.Add(new Image { Color = SKColors.Transparent });
        Components.Add(new RectangleMask { Padding = new(-Overhang, 0) });
        Components.Add(
            new LayoutElement
            {
                Height = 0,
                FlexibleHeight = 1,
                FlexibleWidth = 1,
            }
        );
        Components.Add(new ScrollView { Content = Content.Transform, Horizontal = false });
        Children.Add(Content);
    }

    /// <summary>All that scrolls.</summary>
    public SceneObject Content { get; }

    public SceneObject Tiles { get; }

    /// <summary>A further part of the content, below what is there.</summary>
    public SceneObject AddTiles(string name, int columns, Vector2 cell)
    {
        var tiles = new SceneObject(name) { Components = { ReadingGrid.Of(columns, cell, Theme.Space.BetweenTargets) } };
        Content.Children.Add(tiles);
        return tiles;
    }
}
