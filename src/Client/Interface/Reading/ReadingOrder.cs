namespace Quorzel.Interface;

/// <summary>Has the row or column on its object begin at the side from which the language is read, whether or not the screen is turned round.</summary>
sealed class ReadingOrder : Component
{
    [Copied]
    bool isTurned;

    /// <summary>Whether reading begins at the right of the rectangle's own space.</summary>
    public static bool BeginsAtRight(Transform place) => I18n.IsCurrentLangRTL() != place.LossyScale.X < 0;

    /// <summary>To be called when the object has got another group.</summary>
    public void Apply()
    {
        if (Object.Get<LinearGroup>() is not { } group)
            return;
        var beginsAtRight = BeginsAtRight(Transform);
        if (group is HorizontalGroup)
            group.IsReversed = beginsAtRight;
        if (beginsAtRight != isTurned)
            group.Alignment = group.Alignment.Mirrored();
        isTurned = beginsAtRight;
    }

    protected override void WhenEnabled() => Apply();
}
