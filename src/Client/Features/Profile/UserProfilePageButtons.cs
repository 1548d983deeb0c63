using Quorzel.Models;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>What one can do with a player, side by side.</summary>
public sealed class UserProfilePageButtons : Component
{
    List<(PlayerAction Action, ActionTile Tile)> buttons = [];

    /// <summary>What comes in as a whole, with the row in which they stand.</summary>
    public required SceneObject Block { get; init; }
    public required SceneObject Row { get; init; }

    public bool HasAny => buttons.Exists(static button => button.Action.IsOffered);

    /// <summary>Seen from now on, whenever there are any.</summary>
    public bool IsRevealed { get; set; }

    public void SetupButtons(User player, InnerPopups popups)
    {
        buttons = PlayerAction
            .For(player, popups, inMenu: false, UpdateButtonsStatus)
            .ConvertAll(action => (action, new ActionTile(action)));
        foreach (var (_, tile) in buttons)
            Row.Children.Add(tile);
        foreach (var (action, _) in buttons)
            Object.Components.Add(action);
        SettingsReducer.On(this, _ => UpdateButtonsStatus());
    }

    void UpdateButtonsStatus()
    {
        var shown = 0;
        foreach (var (action, tile) in buttons)
        {
            var isOffered = action.IsOffered;
            if (isOffered)
                tile.Show(action, isFirst: shown++ == 0);
            action.Show(isOffered);
        }
        if (IsRevealed)
            Block.SetActive(shown > 0);
    }
}
