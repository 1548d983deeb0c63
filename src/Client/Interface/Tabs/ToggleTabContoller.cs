namespace Quorzel;

/// <summary>The mark below the open tab.</summary>
public sealed class ToggleTabContoller : Component
{
    int currentIndex = -1;

    /// <summary>Goes behind what is written on a tab: gliding there, or at once if forced.</summary>
    public void ToggleMove(Transform newParent, int index, bool force, float speed = 0.1f)
    {
        if (index == currentIndex)
            return;
        currentIndex = index;
        var from = Transform.Position;
        Object.SetParent(newParent.Object);
        Object.SetAsFirstSibling();
        Tweens.Kill(Transform);
        ForceStretch();
        if (force)
            return;
        Transform.Position = from;
        Transform.AnchoredMoveTo(default, speed);
    }

    /// <summary>Fills what it lies in.</summary>
    public void ForceStretch()
    {
        Transform.Pivot = new(0.5f);
        Transform.Fill();
    }

    protected override void WhenCreated() => ForceStretch();
}
