/*
 * Shows the watchers' logins, or a line saying that there are none. Build puts the component's own
 * label into "Watchers", so WhenStarted can write it directly. Both objects are found again by
 * name, so the names in the two methods must agree.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.GameWatchersPopup>("Prefabs/Popups/Games/GameWatchersPopUp")]

namespace Quorzel;

/// <summary>Names those who were watching when it was opened.</summary>
public sealed class GameWatchersPopup : Component, ITemplate
{
    readonly Label names = Theme.Body1.Label(Theme.Ivory);

    public static SceneObject Build()
    {
        var popup = new GameWatchersPopup();
        return new PopupPanel("GameWatchersPopUp", "watchers")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("ingame.watchers"),
                PopupPanel.Field("Body", new SceneObject("Watchers") { Components = { popup.names, new OurTextFixer() } }, PopupPanel.Line("NoWatchers", "ingame.watchers.none", Theme.Body1, Theme.Ivory)),
            },
        };
    }

    protected override void WhenStarted()
    {
        // Taken once as an array, so that the visibility and the joined names rest on the same
        // list.
        var logins = GameWatchersController.Logins().ToArray();
        Object.FindDeepChild("Watchers")!.SetActive(logins.Length > 0);
        Object.FindDeepChild("NoWatchers")!.SetActive(logins.Length == 0);
        names.Text = string.Join(", ", logins);
    }
}
