namespace Quorzel;

/// <summary>Shows a text as it was typed in the label beside it, broken anew whenever the layout changes the width.</summary>
public abstract class TypedText : Component, ILayoutElement
{
    float shownWidth,
        unbrokenWidth;

    /// <summary>The text as typed.</summary>
    protected string Typed { get; private set; } = "";

    [ReturnsAlive]
    protected TextLabel? Label => Object.Get<TextLabel>();

    /// <summary>What the text would take in one line: its present lines only tell what it was given.</summary>
    public LayoutSize SizeAlong(Axis axis) => axis == Axis.Horizontal && Typed != "" ? new(-1, unbrokenWidth, -1) : LayoutSize.None;

    protected override void WhenResized()
    {
        if (Typed != "" && Transform.Size.X != shownWidth)
            Show(Typed);
    }

    protected void Show(string text)
    {
        if (Label is not { } label)
            return;
        Typed = text;
        shownWidth = Transform.Size.X;
        label.Text = ArabicLetters.Join(Pictured(text));
        unbrokenWidth = label.PreferredWidth;
        Write(label, text);
    }

    /// <summary>Writes the text into the label, in lines that fit it.</summary>
    protected abstract void Write(TextLabel label, string text);

    /// <summary>The text with pictures in place of their codes.</summary>
    protected virtual string Pictured(string text) => text;
}
