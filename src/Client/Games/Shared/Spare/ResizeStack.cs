namespace Quorzel;

/// <summary>Lets a stack be touched over the whole width that is seen.</summary>
public sealed class ResizeStack : Component
{
    protected override void WhenStarted()
    {
        if (Object.Get<BoxCollider>() is { } box)
            box.Size = new(Camera.Visible.Width, box.Size.Y);
    }
}
