namespace Quorzel.Interface;

/// <summary>Has the row on its object begin at the side from which the language is read, whether or not the screen is turned round.</summary>
sealed class ReadingOrder : Component
{
    /// <summary>To be called when the object has got another group.</summary>
    public void Apply()
    {
        if (Object.Get<HorizontalGroup>() is { } row)
            row.IsReversed = I18n.IsCurrentLangRTL() != Transform.LossyScale.X < 0;
    }

    protected override void WhenEnabled() => Apply();
}
