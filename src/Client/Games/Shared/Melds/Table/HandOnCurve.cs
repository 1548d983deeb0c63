using System.Numerics;

namespace Quorzel;

/// <summary>The closed cards of another player: on a curve before the seat, which has the same length however many they are.</summary>
static class HandOnCurve
{
    /// <summary>Cards on a whole curve lie this far apart; fewer do not fill it.</summary>
    const int FullHand = 13;

    /// <summary>Half the angle that it covers.</summary>
    const float Reach = 21;

    /// <param name="seat">With the stack below it, and its origin in the middle of the arc.</param>
    public static void Bend(SceneObject seat)
    {
        var stack = seat.Children[0];
        var layout = stack.Get<StackSortingController>()!;
        var (radius, up, half) = (layout.distance, MathF.Sign(layout.cardPositionY), float.DegreesToRadians(Reach));
        var handle = 4 / 3f * MathF.Tan(half / 2) * radius;
        Vector2 start = new(-radius * MathF.Sin(half), up * radius * MathF.Cos(half)),
            along = new(handle * MathF.Cos(half), up * handle * MathF.Sin(half));
        Vector2 end = new(-start.X, start.Y),
            back = new(-along.X, along.Y);
        Transform[] points = [.. new[] { start, start + along, end + back, end }.Select(place => Mark(stack, place))];
        stack.Components.Add(
            new CircleStacker
            {
                points = points,
                verticalOffset = 0,
                spacing = 2 * half * radius / (FullHand - 1),
                xMax = Mark(seat, Vector2.Zero),
                xMin = Mark(seat, Vector2.Transform(end with { Y = 0 }, stack.Transform.LocalRotation)),
            }
        );
        layout.stackType = StacksType.NewCircleStacker;
    }

    static Transform Mark(SceneObject parent, Vector2 place)
    {
        var mark = new SceneObject("Point") { Transform = { LocalPosition = new(place, 0) } };
        parent.Children.Add(mark);
        return mark.Transform;
    }
}
