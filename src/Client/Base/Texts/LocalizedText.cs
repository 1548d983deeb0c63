namespace Quorzel;

/// <summary>Shows the text of a term in the label beside it.</summary>
public sealed class LocalizedText : TypedText
{
    [Copied] readonly Dictionary<string, string> parameters = new(StringComparer.Ordinal);
    [Copied] string term = "";
    [Copied] long? count;
    bool isCreated;

    public string Term
    {
        get => term;
        set
        {
            term = value;
            Localize();
        }
    }

    /// <summary>Chooses the term's form for that many, if it has one.</summary>
    public long? Count
    {
        get => count;
        set
        {
            count = value;
            Localize();
        }
    }

    /// <summary>Fills a place of the text, such as "{[NAME]}".</summary>
    public void SetParameter(string name, string value)
    {
        parameters[name] = value;
        Localize();
    }

    protected override void WhenCreated()
    {
        isCreated = true;
        I18n.Localized.Add(Localize);
        Localize();
    }

    protected override void WhenDestroyed() => I18n.Localized.Remove(Localize);

    protected override void Write(TextLabel label, string text)
    {
        var isRightToLeft = I18n.IsCurrentLangRTL();
        label.Text = string.Join('\n', RunTimeTextFixer.Break(label, text, keepsMarks: true).Select(line => VisualText.Of(line.TrimEnd(), isRightToLeft, keepsMarks: true)));
    }

    void Localize()
    {
        if (isCreated && term != "")
            Show(I18n.Fill(I18n.TFixer(term, count), parameters));
    }
}
