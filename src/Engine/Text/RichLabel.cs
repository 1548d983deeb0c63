using System.Numerics;

namespace Quorzel.Engine;

/// <summary>A label that understands the tags b, color, link and sprite.</summary>
public sealed class RichLabel : TextLabel
{
    /// <summary>Texts that were broken into lines before end every line with a break, the last one too.</summary>
    private protected override bool OpensLastLine => false;

    private protected override void Cut(string text, CellBuilder builder, List<TextCell> into) => RichText.Cut(text, builder, into);

    /// <summary>The link drawn at a world point, if any.</summary>
    public string? LinkAt(Vector3 world)
    {
        var local = Transform.ToLocal(world);
        var frame = Transform.Rect;
        return CellAt(new(local.X - frame.Min.X, frame.Max.Y - local.Y))?.Style.Link;
    }
}
