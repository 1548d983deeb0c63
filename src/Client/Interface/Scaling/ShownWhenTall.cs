namespace Quorzel.Interface;

/// <summary>Lies on something that is as high as the canvas, and leaves out a part of it where the others need the room.</summary>
sealed class ShownWhenTall : Component
{
    public required SceneObject Part { get; init; }

    /// <summary>The height from which on it is there.</summary>
    public required float From { get; init; }

    protected override void WhenEnabled() => Choose();

    protected override void WhenResized() => Choose();

    void Choose() => Part.SetActive(Transform.Size.Y >= From);
}
