/*
 * Checks which of several overlapping things is painted last. Card and Element make sprites and
 * canvas images that fill the window, each in a colour of its own. Tests change layers, orders,
 * depth or place in the tree, and Shows runs frames and compares the middle pixel with the colour
 * that should have won.
 */
using SkiaSharp;

namespace Quorzel.Engine.Tests;

/// <summary>Everything lies over everything in the middle of the window: the pixel there tells what is on top.</summary>
public class OrderTests : IDisposable
{
    const int Side = 40;

    readonly TestHost host = new(Side, Side);

    /// <summary>
    /// Makes one unit one pixel, so that things of size Side cover the window exactly.
    /// </summary>
    public OrderTests() => Camera.HalfHeight = Side / 2f;

    public void Dispose() => host.Dispose();

    static SceneObject Card(SKColor color, SortingLayer layer = SortingLayer.InGame, int order = 0) =>
        new()
        {
            Components =
            {
                new SpriteRenderer
                {
                    Sprite = Sprite.White,
                    Size = new(Side),
                    Color = color,
                    SortingLayer = layer,
                    SortingOrder = order,
                },
            },
        };

    static SceneObject Element(SKColor color) => new() { Components = { new Image { Color = color } }, Transform = { Size = new(Side) } };

    void Shows(SKColor color)
    {
        host.Frames();
        Assert.Equal(color, host.Window.PixelAt(Side / 2, Side / 2));
    }

    [Fact]
    public void What_is_raised_shows_above_a_cover_whatever_its_kind()
    {
        var canvas = Scenes.Place(
            new SceneObject { Components = { new Canvas { SortingLayer = SortingLayer.InGame } }, Children = { Element(SKColors.Red) } }
        );
        var effect = Scenes.Place(Card(SKColors.Green));
        var group = Scenes.Place(
            new SceneObject
            {
                Components = { new SortingGroup { SortingLayer = SortingLayer.InGame } },
                Children = { Card(SKColors.Blue, SortingLayer.Background) },
            }
        );
        // Order 100 puts the cover above the three others while they share its layer.
        Scenes.Place(Card(SKColors.Black, SortingLayer.InGame, 100));
        Shows(SKColors.Black);

        (SceneObject Item, SKColor Color)[] all = [(canvas, SKColors.Red), (effect, SKColors.Green), (group, SKColors.Blue)];
        foreach (var (item, color) in all)
        {
            // Canvas, emitter or group, each is raised through the same interface. It is lowered
            // again before the next, or two would compete in the upper layer.
            var sorted = item.Get<ISorted>()!;
            sorted.SortingLayer = SortingLayer.InGameTemp;
            Shows(color);
            sorted.SortingLayer = SortingLayer.InGame;
            Shows(SKColors.Black);
        }
    }

    [Fact]
    public void A_group_is_one_unit_until_it_is_switched_off()
    {
        var group = new SortingGroup { SortingOrder = -1 };
        var inner = new SortingGroup();
        Scenes.Place(
            new SceneObject
            {
                Components = { group },
                Children =
                {
                    Card(SKColors.Red, SortingLayer.Lightbox, 50),
                    new SceneObject { Components = { inner }, Children = { Card(SKColors.Blue) } },
                },
            }
        );
        Scenes.Place(Card(SKColors.Black, SortingLayer.Default));
        // The group's order of -1 puts it below the cover at 0, although the red card inside lies
        // in Lightbox with order 50.
        Shows(SKColors.Black);
        group.SortingOrder = 1;
        // The whole group is now above the cover, and within it the red card's Lightbox layer
        // beats the blue one.
        Shows(SKColors.Red);
        group.SortingOrder = -1;
        group.Enabled = false;
        // With the group off, its order of -1 no longer holds the red card back: the card's own
        // layer lifts it above the cover.
        Shows(SKColors.Red);

        group.Enabled = true;
        inner.SortingOrder = 2;
        inner.SortsAtRoot = true;
        // Sorting at the root takes the inner group out of the outer one, which is still at -1.
        // Its order of 2 beats the cover's 0.
        Shows(SKColors.Blue);
    }

    [Fact]
    public void A_nested_canvas_lies_in_its_parent_until_it_overrides()
    {
        var nested = new SceneObject { Children = { Element(SKColors.Red) }, Transform = { Size = new(1) } };
        Scenes.Place(
            new SceneObject
            {
                Components = { new Canvas() },
                Children =
                {
                    new SceneObject { Components = { new RectangleMask() }, Children = { nested } },
                    Element(SKColors.Blue),
                },
            }
        );
        // Blue comes later in the tree and therefore lies on top.
        Shows(SKColors.Blue);
        var own = nested.Add(new Canvas { SortingLayer = SortingLayer.Lightbox });
        // The nested canvas names a higher layer, but this has no effect until it overrides.
        Shows(SKColors.Blue);
        own.OverridesSorting = true;
        Shows(SKColors.Red);
        own.DestroyNow();
        // Once its canvas is gone, the red element is sorted by its place in the tree again.
        Shows(SKColors.Blue);
    }

    [Fact]
    public void Of_equal_orders_the_nearer_is_on_top_then_the_later_in_the_tree()
    {
        var first = Scenes.Place(Card(SKColors.Red));
        var second = Scenes.Place(Card(SKColors.Blue));
        Shows(SKColors.Blue);
        // A smaller z is nearer, so moving the second card to 1 puts it behind the first at 0.
        second.Transform.Position = new(0, 0, 1);
        Shows(SKColors.Red);
        first.Transform.Position = new(0, 0, 2);
        Shows(SKColors.Blue);
        second.SetAsFirstSibling();
        // Both are at z = 1 now, so the tree decides: the second was moved to the front of it, and
        // the first comes later.
        first.Transform.Position = new(0, 0, 1);
        Shows(SKColors.Red);
    }
}
