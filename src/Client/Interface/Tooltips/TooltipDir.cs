using Quorzel.Interface;

namespace Quorzel;

/// <summary>Where a tooltip opens. The templates are named alike.</summary>
public enum TooltipDir
{
    TooltipTop,
    TooltipBottom,
    TooltipRight,
    TooltipLeft,
}

/// <summary>How far a bubble is moved along the edge that it opens at.</summary>
public sealed class TooltipPadding
{
    public int xPos,
        yPos;
}

static class TooltipPlaces
{
    /// <summary>Right and left change places for languages read from the right, unless the screen is turned round anyway.</summary>
    public static TooltipDir AsRead(TooltipDir side, Transform place) =>
        side switch
        {
            TooltipDir.TooltipRight when ReadingOrder.BeginsAtRight(place) => TooltipDir.TooltipLeft,
            TooltipDir.TooltipLeft when ReadingOrder.BeginsAtRight(place) => TooltipDir.TooltipRight,
            _ => side,
        };

    /// <summary>Puts something just beyond an edge of its parent.</summary>
    public static void Put(Transform item, TooltipDir side, float across)
    {
        var reach = (item.Size + item.Parent!.Size) / 2;
        item.LocalPosition = side switch
        {
            TooltipDir.TooltipTop => new(across, reach.Y, 0),
            TooltipDir.TooltipBottom => new(across, -reach.Y, 0),
            TooltipDir.TooltipRight => new(reach.X, across, 0),
            _ => new(-reach.X, across, 0),
        };
    }

    /// <summary>Moves a bubble sideways that would reach beyond the edge of the window.</summary>
    public static void KeepInView(Transform bubble, float gap = Theme.Space.BetweenTargets)
    {
        var (seen, bounds) = (Camera.Visible, bubble.Object.Get<Graphic>()!.WorldBounds);
        var margin = gap * MathF.Abs(bubble.LossyScale.X);
        var move = MathF.Max(seen.Min.X + margin - bounds.Min.X, 0) + MathF.Min(seen.Max.X - margin - bounds.Max.X, 0);
        bubble.Position += new System.Numerics.Vector3(move, 0, 0);
    }
}
