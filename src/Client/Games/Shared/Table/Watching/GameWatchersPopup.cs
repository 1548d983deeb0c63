/*
 * Lists the logins of the watchers in a popup, or a line of text when there are none. Build wires
 * the list, its layout element and that line into the component; WhenStarted takes the logins from
 * GameWatchersController once, sizes the list and fills it, so later arrivals do not appear.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.GameWatchersPopup>("Prefabs/Popups/Games/GameWatchersPopUp")]

namespace Quorzel;

/// <summary>Names those who were watching when it was opened.</summary>
sealed class GameWatchersPopup : Component, ITemplate
{
    /// <summary>What has more of them is scrolled.</summary>
    static int MostRows => TableLayout.Current.IsWide ? 5 : 8;

    public required ItemList<string, WatcherRow> Watchers { get; init; }
    public required LayoutElement Room { get; init; }
    public required SceneObject noWatchersText { get; init; }

    public static SceneObject Build()
    {
        var watchers = new ItemList<string, WatcherRow>();
        var list = new ListView("Watchers", watchers);
        var none = PopupPanel.Line("NoWatchers", "ingame.watchers.none", Theme.Body1, Theme.Ivory);
        return new PopupPanel("GameWatchersPopUp", "watchers")
        {
            Components =
            {
                new GameWatchersPopup
                {
                    Watchers = watchers,
                    Room = list.Object.Get<LayoutElement>()!,
                    noWatchersText = none,
                },
            },
            Children = { PopupPanel.Header("ingame.watchers"), PopupPanel.Field("Body", list, none) },
        };
    }

    protected override void WhenStarted()
    {
        var logins = GameWatchersController.Logins().ToArray();
        var rows = Math.Min(logins.Length, MostRows);
        // Rows plus the gaps between them: 7 logins on a wide table give 5 rows, so 5 * 72 = 360
        // and 4 gaps. Max keeps an empty list from counting -1 gaps.
        Room.Height = rows * WatcherRow.Height + Math.Max(0, rows - 1) * Theme.Space.BetweenTargets;
        Room.Object.SetActive(logins.Length > 0);
        noWatchersText.SetActive(logins.Length == 0);
        Watchers.Data.Update(logins, login => login);
    }
}
