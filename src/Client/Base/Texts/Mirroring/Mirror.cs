namespace Quorzel;

/// <summary>Turns things round for a language that is read from the right.</summary>
static class Mirror
{
    public static void Flip(Component item)
    {
        var scale = item.Transform.LocalScale;
        item.Transform.LocalScale = new(-scale.X, scale.Y, 1);
    }

    public static void FlipToUnitHeight(Component item) => item.Transform.LocalScale = new(-item.Transform.LocalScale.X, 1, 1);

    /// <summary>Turns a button, and its label back again.</summary>
    public static void FlipButton(Component button, Action<Component> flip)
    {
        flip(button);
        if (button.Object.GetInChildren<Label>(includeInactive: true) is { } label)
            FlipToUnitHeight(label);
    }

    public static void Align(Label label) => label.Alignment = label.Alignment.Mirrored();

    public static void Align(LayoutGroup group) => group.Alignment = group.Alignment.Mirrored();

    /// <param name="midline">Whether alignments to the midline change sides too.</param>
    public static void Align(RichLabel label, bool midline)
    {
        if (midline || label.Alignment < TextAlignment.MidlineLeft)
            label.Alignment = label.Alignment.Mirrored();
    }
}
