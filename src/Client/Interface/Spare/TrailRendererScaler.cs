namespace Quorzel;

/// <summary>Keeps the trail beside it equally wide on the screen, however near the camera is.</summary>
public sealed class TrailRendererScaler : Component
{
    /// <summary>Half the height of what the camera sees when the trail has its own width.</summary>
    public float referenceOrthographicSize = 10;

    Trail trailRenderer = null!;
    float width;

    protected override void WhenCreated()
    {
        trailRenderer = Object.Get<Trail>()!;
        width = trailRenderer.Width;
    }

    protected override void Step() => trailRenderer.Width = width * Camera.HalfHeight / referenceOrthographicSize;
}
