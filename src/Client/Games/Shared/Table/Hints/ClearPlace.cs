using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Finds room at a table for what is said there in passing.</summary>
static class ClearPlace
{
    const int Steps = 160,
        StepsOffTable = 40,
        StepsAside = 4;

    /// <summary>How much of the screen's height one may go to cover a little less.</summary>
    const float Nearness = 0.005f;

    /// <summary>
    /// Moves a piece of paper up or down, and a little aside, by as little as it takes to cover no card, seat or button, or else as little
    /// of them as there is.
    /// </summary>
    /// <param name="offTable">It stays while the game goes on: it keeps clear of all of the cloth, and may stand beside the middle.</param>
    public static void Find(Transform paper, bool offTable = false)
    {
        Layouts.Rebuild(paper);
        var (screen, own) = (Camera.Visible, BoundsOf(paper));
        var steps = offTable ? StepsOffTable : Steps;
        var step = screen.Height / steps;
        // What fills the screen lies behind all the rest.
        var taken = Taken(paper.Object, offTable).Where(other => Shared(other.Place, screen) < screen.Width * screen.Height / 2).ToArray();
        var (sideways, stepAside) = offTable ? ((int)(screen.Width / step), step) : (StepsAside, screen.Height / StepsOffTable);
        var (best, least) = (Vector2.Zero, float.PositiveInfinity);
        for (var up = -steps; up <= steps; up++)
        {
            for (var aside = -sideways; aside <= sideways; aside++)
            {
                var way = new Vector2(aside * stepAside, up * step);
                var place = own with { Min = own.Min + way };
                if (Shared(place, screen) < 0.99f * own.Width * own.Height)
                    continue;
                var cost = way.Length() * screen.Height * Nearness;
                foreach (var (other, weight) in taken)
                    cost += weight * Shared(place, other);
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

    /// <summary>Cards and pieces count for more than what stands around them, and so do places for cards and the table's own buttons if the paper is to lie off the table.</summary>
    static IEnumerable<(Rect Place, float Weight)> Taken(SceneObject paper, bool offTable) =>
        [
            .. Scenes
                .FindAll<Collider>()
                .Where(thing => offTable || thing.Object.Get<SpriteRenderer>() is not null)
                .Select(static thing => (PlaceOf(thing), 3f)),
            .. Scenes.FindAll<KeptClear>().Select(static part => (part.Object.Get<Graphic>()!.WorldBounds, 3f)),
            .. Scenes
                .FindAll<ClosedPile>()
                .SelectMany(static pile => pile.Object.GetAllInChildren<SpriteRenderer>().Take(1))
                .Select(static back => (back.WorldBounds, 1f)),
            .. Scenes
                .FindAll<PlayerUI>()
                .SelectMany(static seat => seat.Object.GetAllInChildren<RoundedImage>())
                .Select(static part => (part.WorldBounds, 1f)),
            .. Scenes
                .FindAll<Component>()
                .Where(part => part is Button or TableButton or HintTurn.Pause or Label && !part.Object.IsChildOf(paper))
                .Select(part => (Face: part.Object.Get<Graphic>(), Weight: offTable && part is TableButton ? 8f : 1f))
                .Where(static part => part.Face != null)
                .Select(static part => (part.Face!.WorldBounds, part.Weight)),
        ];

    /// <summary>A card that is on its way counts where it will lie.</summary>
    static Rect PlaceOf(Collider thing)
    {
        var ahead = thing.Object.Get<CardPositioning>()?.Ahead ?? default;
        return thing.Bounds with { Min = thing.Bounds.Min + new Vector2(ahead.X, ahead.Y) };
    }

    static float Shared(Rect one, Rect other)
    {
        var size = Vector2.Min(one.Max, other.Max) - Vector2.Max(one.Min, other.Min);
        return size is { X: > 0, Y: > 0 } ? size.X * size.Y : 0;
    }
}

/// <summary>On pieces that are no cards, and count as much.</summary>
sealed class KeptClear : Component;
