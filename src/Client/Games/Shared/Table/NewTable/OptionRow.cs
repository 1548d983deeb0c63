/*
 * Lays out one setting of a table as a row: a column of texts that takes the free width, and the
 * control after it. The short overload makes the usual name and optional meaning from terms and
 * passes them to the long one, which takes ready lines and can also stack the parts. The control
 * is a direct child of the row, and NewGamePopUp relies on this when it hides a row through the
 * control's parent.
 */
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A choice about a table, with its name and, where that isn't enough, what it means.</summary>
static class OptionRow
{
    const float ControlWidth = 430;

    public static SceneObject Build(string name, string term, SceneObject control, string? meaning = null) =>
        Build(
            name,
            GameOptionAlignment.OneRow,
            control,
            new Words("Name", Theme.Body2_Bold, Theme.Ivory, atStart: true, wraps: true) { Term = term },
            meaning is null ? null : new Words("Meaning", Theme.Caption2, Theme.Mist, atStart: true, wraps: true) { Term = meaning }
        );

    /// <summary>
    /// Lines that are null are skipped, which lets the short overload pass a missing meaning
    /// straight on.
    /// </summary>
    public static SceneObject Build(
        string name,
        GameOptionAlignment alignment,
        SceneObject control,
        params ReadOnlySpan<SceneObject?> lines
    )
    {
        // A preferred width of 0 with a flexible width of 1 makes the column take what the control
        // leaves, however long its texts are; with a control of 430 in a row of 1000 that is 570,
        // less the spacing.
        var texts = new Column("Texts", 2, Alignment.MiddleCenter)
        {
            ExpandsWidth = true,
            Components =
            {
                new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
            },
        };
        foreach (var line in lines)
        {
            if (line != null)
                texts.Children.Add(line);
        }
        // All but switches are of one width, so that they stand below each other.
        if (control.Get<QuorzelGenericToggle>() is null && control.Get<LayoutElement>() is { } room)
            (room.MinWidth, room.PreferredWidth, room.FlexibleWidth) = (ControlWidth, ControlWidth, 0);
        // The minimum height keeps a row with a single short line large enough to touch.
        return new SceneObject(name)
        {
            Components =
            {
                alignment == GameOptionAlignment.OneRow
                    ? new HorizontalGroup { Spacing = Theme.Space.BetweenBlocks, Alignment = Alignment.MiddleCenter }
                    : new VerticalGroup { Spacing = Theme.Space.Step, ExpandsWidth = true },
                new ReadingOrder(),
                new LayoutElement { MinHeight = Theme.Space.TouchTarget },
            },
            Children = { texts, control },
        };
    }
}
