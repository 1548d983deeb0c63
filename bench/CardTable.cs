/*
 * Lays a scene of 108 overlapping cards on a cloth and returns the cards in the order of their
 * index, so that a caller can move them. The camera's half height is set first, because the cloth
 * takes its size from what the camera sees. Place turns an index into a position and can be called
 * on its own for other indices.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Bench;

/// <summary>Two decks on a cloth.</summary>
static class CardTable
{
    public const int CardCount = 108;

    public static List<SceneObject> Lay()
    {
        Camera.HalfHeight = 11.25f;
        Scenes.Place(
            new SceneObject("Cloth")
            {
                Components =
                {
                    new SpriteRenderer
                    {
                        Sprite = Draw(540, 1170, SKColors.DarkGreen),
                        Size = Camera.Visible.Size,
                        SortingLayer = SortingLayer.Background,
                    },
                },
            }
        );
        // Twelve pictures with hues 30 degrees apart, each shared by nine of the 108 cards.
        var faces = Enumerable.Range(0, 12).Select(i => Draw(294, 400, SKColor.FromHsl(i * 30, 80, 50))).ToArray();
        var cards = new List<SceneObject>();
        for (var i = 0; i < CardCount; i++)
        {
            var card = new SceneObject($"Card {i}")
            {
                Transform = { LocalPosition = Place(i), LocalScale = new(0.6f) },
                Components =
                {
                    new SpriteRenderer { Sprite = faces[i % faces.Length], SortingOrder = i },
                },
            };
            cards.Add(Scenes.Place(card));
        }
        return cards;
    }

    /// <summary>
    /// Nine to a row, with x from -4 to 4; the integer division gives the row. Card 107 is in row
    /// 11, at x = 4 and y = 11 × 1.5 - 8 = 8.5.
    /// </summary>
    public static Vector3 Place(int card) => new(card % 9 - 4, card / 9 * 1.5f - 8, 0);

    static Sprite Draw(int width, int height, SKColor color)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        surface.Canvas.DrawRoundRect(0, 0, width, height, 24, 24, paint);
        paint.Color = SKColors.White;
        surface.Canvas.DrawCircle(width / 2f, height / 2f, width / 3f, paint);
        // The snapshot outlives the surface, which is disposed on return.
        return new Sprite(new Texture(surface.Snapshot()));
    }
}
