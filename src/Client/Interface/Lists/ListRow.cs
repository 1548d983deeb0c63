using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>
/// A row to press, with a picture or an icon, one or two lines, and whatever stands at its end:
/// `new ListRow("Language") { Icon = "language", Term = "settings.language", Clicked = { Choose }, End = { value } }`.
/// </summary>
class ListRow : PressableObject
{
    public const float OneLine = 112,
        TwoLines = 144;

    const float FurtherLine = 44;

    readonly SceneObject texts = new Column("Texts", 4, Alignment.MiddleLeft) { ExpandsWidth = true, GivesWay = true };

    Label? title,
        details;

    public ListRow(string name)
        : base(name, Theme.Row, OneLine)
    {
        Room.FlexibleWidth = 1;
        Components.Add(
            new HorizontalGroup
            {
                Padding = new(Theme.Space.Inside, 0),
                Spacing = Theme.Space.BetweenBlocks,
                Alignment = Alignment.MiddleLeft,
            }
        );
        Components.Add(new ReadingOrder());
        Children.Add(texts);
    }

    /// <summary>The first line, for code that knows what stands there.</summary>
    public Label Title => title.OrNull() ?? (title = Line("Title", Theme.Title3, Theme.Ivory));

    /// <summary>The second line. A row that has one is higher.</summary>
    public Label Details
    {
        get
        {
            Height = MathF.Max(Height, TwoLines);
            return details.OrNull() ?? (details = Line("Details", Theme.Body2, Theme.Mist));
        }
    }

    public string Term
    {
        set => Title.Object.Components.Add(new LocalizedText { Term = value });
    }

    /// <summary>In place of a term: what somebody has typed.</summary>
    public string Written
    {
        set => Title.Object.GetOrAdd<LocalizedText>().Written = value;
    }

    public string DetailsTerm
    {
        set => Details.Object.Components.Add(new LocalizedText { Term = value });
    }

    public string DetailsWritten
    {
        set => Details.Object.GetOrAdd<LocalizedText>().Written = value;
    }

    public string Icon
    {
        set => Start = new Icon(value, Theme.Brass);
    }

    /// <summary>What stands where reading begins, such as a player's picture.</summary>
    public SceneObject Start
    {
        set
        {
            Children.Add(value);
            value.SetAsFirstSibling();
        }
    }

    /// <summary>The lines, from above, for others than the two. The row grows with them.</summary>
    public Lines Texts => new(this);

    /// <summary>What stands where reading ends.</summary>
    public ChildList End => Children;

    static TextAlignment AtStart => I18n.IsCurrentLangRTL() ? TextAlignment.MiddleRight : TextAlignment.MiddleLeft;

    Label Line(string name, TypeStyle type, SKColor color)
    {
        var label = type.Label(color, alignment: AtStart);
        label.Wraps = false;
        texts.Children.Add(new Words(name, label));
        return label;
    }

    public sealed class Lines(ListRow row) : IEnumerable<SceneObject>
    {
        public void Add(SceneObject line) => row.texts.Children.Add(line);

        /// <summary>It begins where one begins to read.</summary>
        public void Add(Words line)
        {
            if (line.Label.Alignment == TextAlignment.MiddleCenter)
                line.Label.Alignment = AtStart;
            Add(line.Object);
            var needed = TwoLines + (row.texts.ChildCount - 2) * FurtherLine;
            if (row.texts.ChildCount > 1 && row.Height < needed)
                row.Height = needed;
        }

        public IEnumerator<SceneObject> GetEnumerator() => row.texts.Children.GetEnumerator();

        System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
