using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Finds room at a table for what is said there in passing.</summary>
static class ClearPlace
{
    const int Steps = 40;

    /// <summary>How much of the screen's height one may go to cover a little less.</summary>
    const float Nearness = 0.005f;

    /// <summary>Moves a piece of paper up or down, by as little as it takes to cover no card, seat or button, or else as little of them as there is.</summary>
    /// <param name="offTable">It stays while the game goes on: it keeps clear of all of the cloth, and may stand beside the middle.</param>
    public static void Find(Transform paper, bool offTable = false)
    {
        Layouts.Rebuild(paper);
        var (screen, own) = (Camera.Visible, BoundsOf(paper));
        var step = screen.Height / Steps;
        var taken = Taken(paper.Object, offTable).Where(other => other.Width * other.Height < screen.Width * screen.Height / 2).ToArray();
        var sideways = offTable ? (int)(screen.Width / step) : 0;
        var (best, least) = (Vector2.Zero, float.PositiveInfinity);
        for (var up = -Steps; up <= Steps; up++)
        {
            for (var aside = -sideways; aside <= sideways; aside++)
            {
                var way = new Vector2(aside, up) * step;
                var place = own with { Min = own.Min + way };
                if (Shared(place, screen) < 0.99f * own.Width * own.Height)
                    continue;
                var cost = way.Length() * screen.Height * Nearness;
                foreach (var other in taken)
                    cost += Shared(place, other);
                if (cost < least)
                    (best, least) = (way, cost);
            }
        }
        paper.Position += new Vector3(best, 0);
    }

    static Rect BoundsOf(Transform paper)
    {
        // It may still grow.
        var scale = paper.LocalScale;
        paper.LocalScale = Vector3.One;
        var bounds = paper.Object.Get<Graphic>()!.WorldBounds;
        paper.LocalScale = scale;
        return bounds;
    }

    static IEnumerable<Rect> Taken(SceneObject paper, bool offTable) =>
        [
            .. Scenes.FindAll<SpriteRenderer>().Select(static thing => thing.WorldBounds),
            .. Scenes
                .FindAll<Collider>()
                .Where(place => offTable || place.Object.Layer != CardTable.StackLayer)
                .Select(static place => place.Bounds),
            .. Scenes
                .FindAll<PlayerUI>()
                .SelectMany(static seat => seat.Object.GetAllInChildren<RoundedImage>())
                .Select(static part => part.WorldBounds),
            .. Scenes
                .FindAll<Component>()
                .Where(part => (part is Button or HintTurn.Pause || (offTable && part is Label)) && !part.Object.IsChildOf(paper))
                .Select(static part => part.Object.Get<Graphic>())
                .OfType<Graphic>()
                .Select(static picture => picture.WorldBounds),
        ];

    static float Shared(Rect one, Rect other)
    {
        var size = Vector2.Min(one.Max, other.Max) - Vector2.Max(one.Min, other.Min);
        return size is { X: > 0, Y: > 0 } ? size.X * size.Y : 0;
    }
}
