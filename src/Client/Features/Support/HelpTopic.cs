using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>A line of the help centre: it leads to a section of the support desk, or further.</summary>
sealed class HelpTopic : GenericButton
{
    public HelpTopic(string name, string term, string icon, string section)
        : this(name, term, icon, () => HelpshiftHelper.ShowHelpshiftSection(section)) { }

    public HelpTopic(string name, string term, string icon, Action choose)
        : base(name)
    {
        Term = term;
        Icon = icon;
        Clicked.Add(choose);
    }

    public static GenericButton Back() =>
        new("backButton")
        {
            Surface = Theme.Buttons.Outline,
            Term = "help.back",
            Clicked = { () => PopupsScheduler.Dismiss() },
        };

    public static SceneObject Panel(string name, string title, params ReadOnlySpan<SceneObject> lines)
    {
        var panel = new PopupPanel(name, "info") { Children = { PopupPanel.Header(title) } };
        foreach (var line in lines)
            panel.Children.Add(line);
        return panel;
    }
}
