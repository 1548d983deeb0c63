namespace Quorzel;

/// <summary>How a panel keeps clear of what covers the screen in one orientation.</summary>
[Copied]
public sealed class OrientationSafeAreaData
{
    public ScreenOrientation orientation;
    public SafeArea? safeArea;
    public SafeAreaFit m_HorizontalConstraintType,
        m_VerticalConstraintType;
    public HorizontalSides m_HorizontalConstraint = HorizontalSides.Both;
    public VerticalSides m_VerticalConstraint = VerticalSides.Both;

    /// <summary>The entry is in force.</summary>
    public bool isAssigned;
}

/// <summary>Keeps panels clear of what covers the screen, in each orientation in its own way.</summary>
public sealed class OrientationSafeArea : Component
{
    public List<OrientationSafeAreaData> safeAreaList = [];

    public void Change(ScreenOrientation orientation)
    {
        foreach (var entry in safeAreaList)
        {
            if (entry.safeArea.OrNull() is not { } panel)
                continue;
            var holds = entry.orientation == orientation;
            panel.Horizontal = holds ? entry.m_HorizontalConstraintType : SafeAreaFit.None;
            panel.Vertical = holds ? entry.m_VerticalConstraintType : SafeAreaFit.None;
            if (holds)
                (panel.HorizontalSides, panel.VerticalSides) = (entry.m_HorizontalConstraint, entry.m_VerticalConstraint);
            if (holds || entry.isAssigned)
                ApplySafeArea(panel);
            entry.isAssigned = holds;
        }
    }

    protected override void WhenEnabled() => Routines.Start(ApplyOnceTurned(), RoutineGroups.Table);

    static void ApplySafeArea(SafeArea panel)
    {
        panel.Enabled = true;
        panel.Apply();
    }

    /// <summary>The screen may still be turning when the table opens.</summary>
    IEnumerator<Wait> ApplyOnceTurned()
    {
        var isLandscape = OurSceneManager.GetActiveScene().Contains("Landscape", StringComparison.Ordinal);
        while (isLandscape != Screen.Orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight)
            yield return Wait.NextFrame;
        if (this != null)
            Change(Screen.Orientation);
    }
}
