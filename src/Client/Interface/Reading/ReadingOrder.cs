namespace Quorzel.Interface;

/// <summary>Has the row or column on its object begin at the side from which the language is read, whether or not the screen is turned round.</summary>
sealed class ReadingOrder : Component
{
    [Copied] bool isTurned;

    /// <summary>For what is no row: it is laid out for reading from the left, and turned as a whole. Its texts and icons are <see cref="Upright"/>.</summary>
    public bool TurnsAll { get; init; }

    /// <summary>Where a text begins.</summary>
    public static TextAlignment Start => I18n.IsCurrentLangRTL() ? TextAlignment.MiddleRight : TextAlignment.MiddleLeft;

    /// <summary>Whether reading begins at the right of the rectangle's own space.</summary>
    public static bool BeginsAtRight(Transform place) => I18n.IsCurrentLangRTL() != place.LossyScale.X < 0;

    /// <summary>To be called when the object has got another group.</summary>
    public void Apply()
    {
        if (TurnsAll)
        {
            if (BeginsAtRight(Transform))
                Transform.LocalScale *= new System.Numerics.Vector3(-1, 1, 1);
            return;
        }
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
