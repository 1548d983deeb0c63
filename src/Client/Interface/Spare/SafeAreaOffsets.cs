using System.Numerics;

namespace Quorzel;

/// <summary>Moves its object on screens that are partly covered.</summary>
public sealed class KeepPositionDynamicWithSafeArea : Component
{
    public Vector3 posSafeArea;

    /// <summary>Counts from where the object is, not from its parent.</summary>
    public bool usedWithKeepPositionDynamic;

    /// <summary>Applies to every screen.</summary>
    public bool testOnEditor;

    /// <summary>Only what is covered above or below counts.</summary>
    public static bool HasSafeArea() => Screen.SafeArea.Height != Screen.Size.Y;

    public void Change()
    {
        if (HasSafeArea() || testOnEditor)
            Transform.LocalPosition = usedWithKeepPositionDynamic ? Transform.LocalPosition + posSafeArea : posSafeArea;
    }

    protected override void WhenStarted() => Change();
}

/// <summary>The same for what is tied to the edge of the camera's view.</summary>
public sealed class KeepPositionFixedWithSafeArea : Component
{
    public float x,
        y;
    public KeepPositionFixed? keepPositionFixed;

    /// <summary>Applies to every screen.</summary>
    public bool testCase;

    public void Change()
    {
        if (!KeepPositionDynamicWithSafeArea.HasSafeArea() && !testCase)
            return;
        keepPositionFixed = keepPositionFixed.OrNull() ?? Object.Get<KeepPositionFixed>();
        if (keepPositionFixed == null)
            return;
        keepPositionFixed.X += x;
        keepPositionFixed.Y += y;
        keepPositionFixed.SetupPosition();
    }

    protected override void WhenStarted() => Change();
}
