using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Shared.UI.Settings;

/// <summary>A line of the settings, which opens something or holds a switch.</summary>
sealed class SettingsRow : ListRow
{
    const float LineStart = 112;

    readonly SceneObject line = new("Line")
    {
        Transform = { AnchorMin = new(0, 1), AnchorMax = new(1, 1), Pivot = new(0.5f, 1) },
        Components = { new Image { Color = Theme.Line.WithAlpha(140), TakesRays = false }, new LayoutElement { IgnoresLayout = true } },
    };

    public SettingsRow(string name, string icon, string term) : base(name)
    {
        Surface = new(SKColors.Transparent, Theme.Ivory);
        Icon = icon;
        Term = term;
        Title.IsBold = false;
        Children.Add(line);
        var (start, end) = I18n.IsCurrentLangRTL() ? (Theme.Space.Inside, LineStart) : (LineStart, Theme.Space.Inside);
        (line.Transform.OffsetMin, line.Transform.OffsetMax) = (new(start, -Theme.Hairline), new(-end, 0));
    }

    /// <summary>Stands between this row and the one above it.</summary>
    public bool HasLine { set => line.SetActive(value); }

    /// <summary>Opens something; what is chosen there may be shown beside the arrow.</summary>
    public static SettingsRow Entry(string name, string icon, string term, Action open, Label? value = null)
    {
        var row = new SettingsRow(name, icon, term) { Clicked = { open } };
        if (value != null)
            row.End.Add(new SceneObject("Value") { Components = { value, new Upright() } });
        row.End.Add(new Icon("arrow-right", Theme.Mist, Theme.IconSize.Small, "Arrow"));
        return row;
    }

    /// <summary>A press anywhere on the row moves the switch.</summary>
    public static SettingsRow Switched(string name, string icon, string term, out QuorzelGenericToggle toggle)
    {
        var control = new SettingSwitch("Switch");
        toggle = control.Component;
        var row = new SettingsRow(name, icon, term) { End = { control } };
        row.Clicked.Add(toggle.thisButton!.Clicked.Raise);
        return row;
    }

    public static Label Value() => Theme.Body2.Label(Theme.BrassLight);
}
