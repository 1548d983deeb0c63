/*
 * Two popups offer the same club menu, built from ClubMenu.Entries with one button for each entry.
 * Each static Build makes the buttons, puts them into the panel and hands the same array to the
 * component, which is how the instance later reaches them. ClubMenu.Bind then connects them once
 * at creation, and ClubMenu.Draw sets their look. The popups differ in layout, a grid against a
 * scrolling list, and in when they draw.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ClubSettingsPopUpNew>("Clubs/ClubSettingsPopUp")]
[assembly: Template<Quorzel.ClubSettingsPopUp>("Clubs/ClubSettingsPopUpOlder")]

namespace Quorzel;

/// <summary>The menu of the open club. It asks anew who may do what each time it is shown.</summary>
sealed class ClubSettingsPopUpNew : GenericPopupRenderer, ITemplate
{
    const int Columns = 2;
    /// <summary>
    /// The popup's width less both insets and one gap, shared by the columns. One gap is right for
    /// two columns; another value of Columns needs Columns - 1 gaps here.
    /// </summary>
    const float Gap = Theme.Space.BetweenTargets,
        Cell = (Theme.PopupWidth - 2 * Theme.Space.InsideWide - Gap) / Columns;

    public required GenericButton[] buttons { get; init; }

    public static SceneObject Build()
    {
        // ConvertAll keeps the order of the entries, so a button's index is also its entry's
        // index. Bind and Draw receive nothing but this array.
        var (buttons, grid) = (
            Array.ConvertAll(ClubMenu.Entries, ClubMenu.Make),
            new SceneObject("Entries") { Components = { ReadingGrid.Of(Columns, new(Cell, Theme.Space.TouchTarget), Gap) } }
        );
        foreach (var button in buttons)
            grid.Children.Add(button);
        return new PopupPanel("ClubMenu", "clubs")
        {
            Components = { new ClubSettingsPopUpNew { buttons = buttons } },
            Children = { PopupPanel.Header("inclub.menu"), grid },
        };
    }

    protected override void WhenCreated() => ClubMenu.Bind(buttons);

    protected override void WhenEnabled() => ClubMenu.Draw(buttons);
}

/// <summary>The older menu, one entry below the other.</summary>
sealed class ClubSettingsPopUp : GenericPopupRenderer, ITemplate
{
    const float Beside = 420;

    public required GenericButton[] buttons { get; init; }

    public static SceneObject Build()
    {
        var (buttons, list) = (Array.ConvertAll(ClubMenu.Entries, ClubMenu.Make), new ScrollingPart("Entries", Beside));
        foreach (var button in buttons)
            list.Content.Add(button);
        return new PopupPanel("ClubMenu", "clubs")
        {
            Components = { new ClubSettingsPopUp { buttons = buttons } },
            Children = { PopupPanel.Header("inclub.menu"), list },
        };
    }

    protected override void WhenCreated() => ClubMenu.Bind(buttons);

    /// <summary>
    /// Drawn at the start, not at each enabling as in the newer menu.
    /// </summary>
    protected override void WhenStarted() => ClubMenu.Draw(buttons);
}
