namespace Quorzel;

/// <summary>Scales its object by the shape of the screen.</summary>
public sealed class KeepScaleDynamic : Component
{
    const float Unset = -1;

    public float scaleDefault,
        scaleTall,
        scaleTab;

    /// <summary>Like the usual one unless set.</summary>
    public float scale18_9 = Unset;

    public void Change() => Transform.LocalScale = new(ScreenShapes.Choose(scaleDefault, scaleTall, scale18_9, scaleTab));

    protected override void WhenCreated()
    {
        if (scale18_9 == Unset)
            scale18_9 = scaleDefault;
        Change();
    }
}
