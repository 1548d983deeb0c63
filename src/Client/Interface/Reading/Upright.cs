namespace Quorzel.Interface;

/// <summary>
/// Keeps a label or icon readable where the screen around it is turned round for reading from the right.
/// Arrows point the way that is read, wherever they are.
/// </summary>
sealed class Upright : Component
{
    static readonly string[] arrows = ["arrow-left", "arrow-right", "leave", "send"];

    /// <summary>Has the label's text stand where reading begins.</summary>
    public bool AtStart { get; init; }

    /// <summary>To be called when the icon has changed.</summary>
    public void Turn()
    {
        var isTurned = I18n.IsCurrentLangRTL() && arrows.Contains(Object.Get<Image>()?.Sprite.OrNull()?.Name);
        if (Transform.LossyScale.X < 0 != isTurned)
            Transform.LocalScale *= new System.Numerics.Vector3(-1, 1, 1);
    }

    protected override void WhenEnabled()
    {
        Turn();
        if (AtStart && Object.Get<TextLabel>() is { } label)
            label.Alignment = I18n.IsCurrentLangRTL() ? TextAlignment.MiddleRight : TextAlignment.MiddleLeft;
    }
}
