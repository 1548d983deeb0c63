namespace Quorzel.Shared.UI.UserProfile;

/// <summary>Shows what somebody has written in one line, cut where the label ends.</summary>
sealed class ShortText : TypedText
{
    public string Text
    {
        set => Show(value);
    }

    protected override void Write(TextLabel label, string text) => RunTimeTextFixer.FixShortened(label, text, Transform.Size.X);
}
