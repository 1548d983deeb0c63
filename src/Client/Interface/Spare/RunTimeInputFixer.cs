namespace Quorzel;

/// <summary>Shows what is typed into a field in labels of its own, ready to be read.</summary>
public sealed class RunTimeInputFixer : Component
{
    public TextField? input;

    /// <summary>Shows the text while it is typed.</summary>
    public RichLabel? fixInputText;

    /// <summary>Shows the text once typing has ended.</summary>
    public RichLabel? TEXT;
    public bool enableRuntime;

    /// <summary>Fixes at the end of typing even when it was done all along.</summary>
    public bool enableEnd;

    public void OnValueChanged()
    {
        if (input == null || fixInputText == null)
            return;
        if (enableRuntime)
            RunTimeTextFixer.FixInputAtRuntime(fixInputText, RichText.Escape(input.Text));
        else if (input.Text == "")
            fixInputText.Text = "";
    }

    public void OnEndEdit()
    {
        if (input != null && TEXT != null && (!enableRuntime || enableEnd))
            RunTimeTextFixer.FixInputAtRuntime(TEXT, RichText.Escape(input.Text));
    }
}
