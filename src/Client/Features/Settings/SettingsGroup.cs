using Quorzel.Interface;

namespace Quorzel.Shared.UI.Settings;

/// <summary>Rows of one kind, in a panel with their heading. Without a row to show it is gone.</summary>
sealed class SettingsGroup : Component
{
    readonly SettingsRow[] rows;

    SettingsGroup(SettingsRow[] rows) => this.rows = rows;

    public static SceneObject Build(string name, string term, params SettingsRow[] rows)
    {
        var panel = new Column("Rows") { ExpandsWidth = true, Components = { Theme.Panel.Image(Theme.Radius.Panel) } };
        foreach (var row in rows)
            panel.Children.Add(row);
        return new Column(name)
        {
            ExpandsWidth = true,
            Components = { new SettingsGroup(rows) },
            Children =
            {
                new SectionHeader("Header") { Term = term, Title = { FontSize = Theme.Title3.Size } },
                panel,
            },
        };
    }

    /// <summary>To be called when rows have come or gone.</summary>
    public void Refresh()
    {
        var isFirst = true;
        foreach (var row in rows.Where(row => row.Object.ActiveSelf))
        {
            row.HasLine = !isFirst;
            isFirst = false;
        }
        Object.SetActive(!isFirst);
    }
}
