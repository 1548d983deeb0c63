/*
 * Checks where masks let things show, by sampling pixels inside and outside their edges. The
 * camera is set so that one unit is one pixel, and At counts rows from the bottom as the scene
 * does. Box builds elements placed from their parent's lower left corner, which keeps the expected
 * edges easy to work out.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class MaskTests : IDisposable
{
    const int Side = 100;

    readonly TestHost host = new(Side, Side);

    public MaskTests() => Camera.HalfHeight = Side / 2f;

    public void Dispose() => host.Dispose();

    static SceneObject Box(float left, float bottom, float width, float height, params Component[] parts)
    {
        var box = new SceneObject
        {
            Transform =
            {
                AnchorMin = Vector2.Zero,
                AnchorMax = Vector2.Zero,
                Pivot = Vector2.Zero,
                Size = new(width, height),
                AnchoredPosition = new(left, bottom),
            },
        };
        foreach (var part in parts)
            box.Components.Add(part);
        return box;
    }

    /// <summary>
    /// Pixel rows run downwards, so y is turned over: 0 is the lowest row.
    /// </summary>
    SKColor At(int x, int y) => host.Window.PixelAt(x, Side - 1 - y);

    /// <summary>The parent's 60 × 40 units lie mirrored between 20 and 80; its left 20 units are on the right.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Under_a_mirrored_and_flat_parent_things_are_clipped_where_they_are_seen(bool byShape)
    {
        // The shape mask needs its RoundedImage as the shape but must not paint it. The rectangle
        // mask does not, so there the image is switched off below.
        Mask mask = byShape ? new ShapeMask { ShowsGraphic = false } : new RectangleMask();
        var window = Box(0, 0, 20, 40, new RoundedImage(), mask);
        // It reaches past the window on both sides, so only the mask can end it at 60 and 80. Its
        // height is 40 to 60.
        window.Children.Add(Box(-10, 10, 100, 20, new Image { Color = SKColors.Red }));
        if (!byShape)
            window.Get<RoundedImage>()!.Enabled = false;
        Scenes.Place(
            new SceneObject
            {
                Components = { new Canvas { InWorld = true } },
                Children =
                {
                    new SceneObject { Transform = { Size = new(60, 40), LocalScale = new(-1, 1, 0) }, Children = { window } },
                },
            }
        );
        host.Frames(2);
        Assert.Equal(SKColors.Red, At(62, 50));
        Assert.Equal(SKColors.Red, At(78, 41));
        Assert.Equal(SKColors.Black, At(58, 50));
        Assert.Equal(SKColors.Black, At(82, 50));
        // Inside the mask but above the red box: black shows that the mask's own graphic is not
        // painted.
        Assert.Equal(SKColors.Black, At(70, 62));
    }

    [Fact]
    public void A_sprite_outside_masks_shows_only_there()
    {
        var card = new SpriteRenderer
        {
            Sprite = Sprite.White,
            Size = new(60),
            IsOutsideMasks = true,
        };
        Scenes.Place(new SceneObject { Components = { card } });
        var mask = Scenes.Place(
            new SceneObject
            {
                Components = { new SpriteMask { Sprite = Sprite.White } },
                Transform = { LocalScale = new(2000), LocalPosition = new(20, 0, 0) },
            }
        );
        host.Frames();
        // The card spans 20 to 80. The mask, moved right, covers 70 but not 30, and the card is
        // missing just there.
        Assert.Equal((SKColors.White, SKColors.Black), (At(30, 50), At(70, 50)));
        mask.Transform.LocalPosition = new(-20, 0, 0);
        host.Frames();
        Assert.Equal((SKColors.Black, SKColors.White), (At(30, 50), At(70, 50)));
        card.IsOutsideMasks = false;
        host.Frames();
        // The mask still lies over this point, but a card without the setting ignores it.
        Assert.Equal(SKColors.White, At(30, 50));
    }
}
