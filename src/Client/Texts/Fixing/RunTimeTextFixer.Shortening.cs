namespace Quorzel;

public static partial class RunTimeTextFixer
{
    const char Cut = '…';

    /// <summary>Keeps a name on one line of that width, however long it is.</summary>
    public static void FixShortened(TextLabel label, string text, float room)
    {
        label.Text = Fix(text);
        for (var kept = text.Length - 1; kept > 0 && label.PreferredWidth > room; kept--)
        {
            if (!char.IsHighSurrogate(text[kept - 1]))
                label.Text = Fix(text[..kept].TrimEnd() + Cut);
        }
    }
}
