namespace Quorzel.Interface;

/// <summary>Shows what is typed into the field beside it once more, on the first shaped text below.</summary>
public sealed class InputFieldTextCopyHarfBuzz : Component
{
    TextField? inputField;
    HarfBuzzText? text;

    protected override void WhenStarted()
    {
        inputField = Object.Get<TextField>();
        text = Object.GetInChildren<HarfBuzzText>(includeInactive: true);
        if (inputField != null && text != null && inputField.View.OrNull()?.Alignment is { } alignment)
            text.Alignment = (TextAlignment)((int)text.Alignment / 3 * 3 + (int)alignment % 3);
    }

    // Not when the field says that it has changed: some texts are set silently.
    protected override void LateStep()
    {
        if (inputField != null && text != null)
            text.Text = inputField.Text;
    }
}
