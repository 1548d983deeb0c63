/*
 * Builds a scene from a seed and changes it step by step, so that a run can be repeated exactly.
 * The constructor sets the shared camera, makes two sprites and adds 25 objects; each call of
 * Change then alters up to three of them. All choices come from one Random, so the order of its
 * calls is part of the result: a call added, dropped or moved changes everything after it for the
 * same seed. The objects live in Scenes, and the list here remembers which of them can still be
 * picked.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine.Tests;

/// <summary>Objects of all kinds that move, fade, sort anew, come and go, the same way for the same seed.</summary>
sealed class RandomScene
{
    static readonly SKColor[] colors = [SKColors.Crimson, SKColors.SeaGreen, SKColors.Gold, SKColors.RoyalBlue, SKColors.White];

    /// <summary>
    /// Height of the view in world units. Places are drawn from a square of this size around the
    /// origin.
    /// </summary>
    public const int Side = 300;

    readonly Random random;
    readonly Sprite[] sprites;
    /// <summary>
    /// Holds parents and children alike. Change refills it when it runs empty, because it must have
    /// something to pick from.
    /// </summary>
    readonly List<SceneObject> objects = [];

    public RandomScene(int seed)
    {
        // Random and the sprites must be ready before the first Add, which reaches both through
        // Look.
        random = new Random(seed);
        Camera.HalfHeight = Side / 2f;
        // The second has a border of 12, so scenes mix pictures stretched whole with sliced ones.
        sprites = [TestPictures.Card(90, 130, SKColors.Navy), TestPictures.Card(60, 60, SKColors.Firebrick, new Padding(12))];
        for (var i = 0; i < 25; i++)
            Add();
    }

    public void Change()
    {
        // About one call in four changes nothing, which gives frames that are the same as the
        // last.
        if (random.Next(4) == 0)
            return;
        for (var i = random.Next(1, 4); i > 0; i--)
        {
            var item = objects[random.Next(objects.Count)];
            // Of the 12 numbers, 9, 10 and 11 fall to the default, so a move is three times as
            // likely as any other single change.
            switch (random.Next(12))
            {
                case 0:
                    item.Destroy();
                    // What hangs under the destroyed object has to leave the list too, or a later
                    // round could pick it.
                    objects.RemoveAll(other => other.IsChildOf(item));
                    break;
                case 1:
                    Add();
                    break;
                case 2:
                    item.SetActive(!item.ActiveSelf);
                    break;
                case 3:
                    item.SiblingIndex = random.Next(5);
                    break;
                case 4:
                    Sort(item);
                    break;
                case 5:
                    Fade(item);
                    break;
                case 6:
                    // Half the time the object is mirrored, and its height is scaled by 0.5 up to
                    // 1.5.
                    item.Transform.LocalScale = new(random.Next(2) == 0 ? -1 : 1, 0.5f + random.NextSingle(), 0);
                    break;
                case 7:
                    item.Transform.Size = Size();
                    break;
                case 8:
                    // Gives 0, 90 or 180 degrees, half the time with 17 more, such as 107, so
                    // edges lie both along the pixels and across them.
                    item.Transform.Angle = random.Next(3) * 90 + (random.Next(2) == 0 ? 0 : 17);
                    break;
                default:
                    item.Transform.Position = Place();
                    break;
            }
            // Destroying a parent can empty the list at once. The next round would then index an
            // empty list and throw.
            if (objects.Count == 0)
                Add();
        }
    }

    void Add()
    {
        // Each object gets a Graphic here, which Fade relies on.
        var made = new SceneObject { Components = { Look() }, Transform = { Size = Size() } };
        if (random.Next(6) == 0)
            made.Components.Add(new TransparencyGroup { Alpha = random.NextSingle() });
        if (random.Next(6) == 0)
            made.Components.Add(
                random.Next(2) == 0 ? new RectangleMask { Padding = new(4) } : new ShapeMask { ShowsGraphic = random.Next(2) == 0 }
            );
        if (random.Next(6) == 0)
            made.Components.Add(random.Next(2) == 0 ? new SortingGroup() : new Canvas { InWorld = true });
        // The new object is not in the list yet, so it cannot become its own parent.
        if (objects.Count > 0 && random.Next(2) == 0)
            made.SetParent(objects[random.Next(objects.Count)], keepWorldPose: false);
        else
            Scenes.Place(made);
        // Set once the parent is known, so that joining it cannot shift the object afterwards.
        made.Transform.Position = Place();
        objects.Add(made);
    }

    /// <summary>
    /// Numbers 5 and 6 both give a SpriteRenderer. An image's FillAmount is drawn up to 2 and held
    /// at 1, so about half of those images are full.
    /// </summary>
    Graphic Look() =>
        random.Next(7) switch
        {
            0 => new Image
            {
                Color = Color(),
                Sprite = sprites[random.Next(2)],
                FillAmount = random.NextSingle() * 2,
                FillMethod = (FillMethod)random.Next(3),
            },
            1 => new Image { Color = Color() },
            2 => new RoundedImage
            {
                Color = Color(),
                Radius = random.Next(2) * 14,
                OutlineWidth = 3,
                Shadow = new(new(3, -5), 8, SKColors.Black.WithAlpha(120)),
            },
            3 => new RoundedImage { Radius = Corners.Pill, Gradient = new(Color(), Color(), 30) },
            4 => new SpriteMask { Sprite = sprites[0] },
            _ => new SpriteRenderer
            {
                Sprite = sprites[random.Next(2)],
                Size = Size(),
                IsOutsideMasks = random.Next(2) == 0,
            },
        };

    void Sort(SceneObject item)
    {
        // Objects with nothing to sort stay as they are and use up no further random numbers.
        if (item.Get<ISorted>() is not { } sorted)
            return;
        // Five orders, -2 to 2, and three layers, 1 to 3, are few enough for many objects to tie.
        sorted.SortingOrder = random.Next(-2, 3);
        sorted.SortingLayer = (SortingLayer)random.Next(1, 4);
    }

    void Fade(SceneObject item)
    {
        // A group is changed before the graphic's own colour, so an object with a group keeps its
        // colour here.
        if (item.Get<TransparencyGroup>() is { } group)
            group.Alpha = random.NextSingle();
        else
            item.Get<Graphic>()!.Color = Color();
    }

    /// <summary>One in three lets nothing through.</summary>
    SKColor Color() => colors[random.Next(colors.Length)].WithAlpha((byte)Math.Min(255, random.Next(100, 330)));

    Vector2 Size() => new(random.Next(20, 120), random.Next(20, 120));

    float Across() => random.NextSingle() * Side - Side / 2f;

    /// <summary>
    /// The depth is 0 or 1, so many objects share one.
    /// </summary>
    Vector3 Place() => new(Across(), Across(), random.Next(2));
}
