namespace Quorzel.Engine;

/// <summary>A label of plain text.</summary>
public sealed class Label : TextLabel
{
    private protected override bool OpensLastLine => true;

    private protected override void Cut(string text, CellBuilder builder, List<TextCell> into) =>
        builder.Add(text, 0, text.Length, TextStyle.Plain);
}
