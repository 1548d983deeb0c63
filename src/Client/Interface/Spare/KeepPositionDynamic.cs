using System.Numerics;

namespace Quorzel;

/// <summary>Places its object by the shape of the screen.</summary>
public sealed class KeepPositionDynamic : Component
{
    static readonly Vector3 unset = new(-100);

    public Vector3 posDefault,
        posTall,
        posTab;

    /// <summary>Like the usual one unless set.</summary>
    public Vector3 pos18_9 = unset;

    public void Change() => Transform.LocalPosition = ScreenShapes.Choose(posDefault, posTall, pos18_9, posTab);

    protected override void WhenCreated()
    {
        if (pos18_9 == unset)
            pos18_9 = posDefault;
        Change();
    }
}
