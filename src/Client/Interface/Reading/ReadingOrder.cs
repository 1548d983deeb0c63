namespace Quorzel.Interface;

/// <summary>Has the row on its object begin at the side from which the language is read, whether or not the screen is turned round.</summary>
sealed class ReadingOrder : Component
{
    [Copied] bool isTurned;

    /// <summary>Whether reading begins at the right of the rectangle's own space.</summary>
    public static bool BeginsAtRight(Transform place) => I18n.IsCurrentLangRTL() != place.LossyScale.X < 0;

    /// <summary>To be called when the object has got another group.</summary>
    public void Apply()
    {
        if (Object.Get<HorizontalGroup>() is not { } row)
            return;
        row.IsReversed = BeginsAtRight(Transform);
        if (row.IsReversed != isTurned)
            row.Alignment = row.Alignment.Mirrored();
        isTurned = row.IsReversed;
    }

    protected override void WhenEnabled() => Apply();
}
