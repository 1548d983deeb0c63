using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Reads the tags b, color, link and sprite. Anything else in angle brackets is text.</summary>
public static class RichText
{
    static readonly PerRun<Dictionary<string, SKColor>> colors = new(() => []);

    /// <summary>Makes a text from outside safe to put between tags of our own. Its length and its looks stay.</summary>
    public static string Escape(string text) => text.Replace('<', CellBuilder.EscapedBracket);

    /// <summary>Lets a color tag name a colour instead of giving its value.</summary>
    public static void NameColor(string name, SKColor color) => colors.Value[name] = color;

    static bool TryReadColor(string value, out SKColor color) =>
        colors.Value.TryGetValue(value, out color) || SKColor.TryParse(value, out color);

    internal static void Cut(string text, CellBuilder builder, List<TextCell> cells)
    {
        var styles = new Stack<(string Tag, TextStyle Style)>();
        var style = TextStyle.Plain;
        var plainFrom = 0;
        var openedAt = -1;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] != '<' || !TryReadTag(text, i, out var tag))
                continue;
            AddText(i);
            if (tag.IsSprite)
            {
                builder.AddSprite(openedAt >= 0 ? openedAt : i, tag.End, style with { Sprite = tag.Value });
                openedAt = -1;
            }
            else if (tag.IsClosing)
            {
                while (styles.TryPop(out var outer))
                {
                    style = outer.Style;
                    if (outer.Tag == tag.Name)
                        break;
                }
                if (openedAt < 0 && cells.Count > 0)
                    cells[^1] = cells[^1] with { Last = tag.End };
            }
            else
            {
                styles.Push((tag.Name, style));
                style = tag.Apply(style);
                if (openedAt < 0)
                    openedAt = i;
            }
            i = tag.End;
            plainFrom = i + 1;
        }
        AddText(text.Length);

        void AddText(int to)
        {
            if (to <= plainFrom)
                return;
            var first = cells.Count;
            builder.Add(text, plainFrom, to, style);
            if (openedAt >= 0 && cells.Count > first)
                cells[first] = cells[first] with { First = openedAt };
            openedAt = -1;
        }
    }

    static bool TryReadTag(string text, int at, out Tag tag)
    {
        tag = default;
        var end = text.IndexOf('>', at);
        if (end < 0 || end - at > 512)
            return false;
        var inside = text.AsSpan(at + 1, end - at - 1);
        var isClosing = inside.StartsWith("/");
        if (isClosing)
            inside = inside[1..];
        var split = inside.IndexOfAny('=', ' ');
        var name = (split < 0 ? inside : inside[..split]).ToString();
        var value = split < 0 ? "" : Value(inside[split..]);
        tag = new(name, value, isClosing, end);
        return name is "b" or "color" or "link" or "sprite" && !(name == "color" && !isClosing && !TryReadColor(value, out _));
    }

    /// <summary>From `=value`, `="value"` or ` name="value"`.</summary>
    static string Value(ReadOnlySpan<char> part)
    {
        var equals = part.IndexOf('=');
        return (equals < 0 ? part : part[(equals + 1)..]).Trim(" \"'").ToString();
    }

    readonly record struct Tag(string Name, string Value, bool IsClosing, int End)
    {
        public bool IsSprite => Name == "sprite" && !IsClosing;

        public TextStyle Apply(TextStyle style) =>
            Name switch
            {
                "b" => style with { IsBold = true },
                "color" => style with { Color = TryReadColor(Value, out var color) ? color : null },
                "link" => style with { Link = Value },
                _ => style,
            };
    }
}
