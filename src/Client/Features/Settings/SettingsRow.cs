/*
 * Makes a list row out of a SettingsEntry: its icon and term, then at the end whatever the entry
 * builds, and an arrow. The entry is stood on the row last, when its parts are in place.
 * SettingsGroup later sets HasLine, depending on which rows are showing.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Shared.UI.Settings;

/// <summary>How an entry of the settings looks.</summary>
sealed class SettingsRow : ListRow
{
    const float LineStart = 112;

    readonly SceneObject line = new("Line")
    {
        Transform =
        {
            AnchorMin = new(0, 1),
            AnchorMax = new(1, 1),
            Pivot = new(0.5f, 1),
        },
        Components =
        {
            new Image { Color = Theme.Line.WithAlpha(140), TakesRays = false },
            new LayoutElement { IgnoresLayout = true },
        },
    };

    public SettingsRow(SettingsEntry entry)
        : base(entry.GetType().Name)
    {
        Surface = new(SKColors.Transparent, Theme.Ivory);
        Icon = entry.Icon;
        Term = entry.Term;
        Title.IsBold = false;
        // The line hangs one hairline deep from the row's top edge. It runs from 112, past the
        // icon, to the inner space at the far side; right-to-left languages swap the two insets.
        Children.Add(line);
        var (start, end) = I18n.IsCurrentLangRTL() ? (Theme.Space.Inside, LineStart) : (LineStart, Theme.Space.Inside);
        (line.Transform.OffsetMin, line.Transform.OffsetMax) = (new(start, -Theme.Hairline), new(-end, 0));
        if (entry.Build() is { } own)
            End.Add(own);
        // A switch changes in place and opens nothing, so it gets no arrow.
        if (entry is not SettingsSwitch)
            End.Add(new Icon("arrow-right", Theme.Mist, Theme.IconSize.Small, "Arrow"));
        entry.StandOn(this);
    }

    /// <summary>Stands between this row and the one above it.</summary>
    public bool HasLine
    {
        set => line.SetActive(value);
    }

    /// <summary>What is chosen behind a row.</summary>
    public static SceneObject Value(Label label) => new Words("Value", label);

    public static Label ValueLabel() => Theme.Body2.Label(Theme.BrassLight);
}
