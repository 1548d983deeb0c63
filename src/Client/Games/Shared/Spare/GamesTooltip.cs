namespace Quorzel;

/// <summary>Shows up where its parent is.</summary>
public sealed class GamesTooltip : Component
{
    public void ChangePos()
    {
        if (Transform.Parent is { } parent)
            Transform.Position = parent.Position;
    }

    protected override void WhenEnabled() => ChangePos();
}
