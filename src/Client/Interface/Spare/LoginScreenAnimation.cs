using System.Numerics;

namespace Quorzel;

/// <summary>Lets the pictures of a screen swing from one place to their own.</summary>
public sealed class LoginScreenAnimation : Component
{
    const float Duration = 1;

    public required Image[] images { get; init; }
    public Vector2 startPos = new(0, -400);

    protected override void WhenStarted()
    {
        foreach (var image in images)
        {
            var place = image.Transform.LocalPosition;
            image.Transform.LocalPosition = new(startPos, place.Z);
            image.Transform.LocalMoveTo(place, Duration).Ease(Ease.InOutBack).After(Duration);
        }
    }
}
