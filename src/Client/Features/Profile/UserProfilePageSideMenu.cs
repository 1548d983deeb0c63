using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Menus;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>The rest of what one can do with a player. What is offered, it asks anew whenever it opens.</summary>
public sealed class UserProfilePageSideMenu : Component
{
    List<(PlayerAction Action, SceneObject Row)> options = [];
    bool isEditing;

    public required SideMenu sideMenu { get; init; }

    /// <summary>The page is all there.</summary>
    public bool IsReady
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public void Setup(User player)
    {
        options = PlayerAction
            .For(player, new(), inMenu: true, Refresh)
            .ConvertAll(action => (action, sideMenu.AddOption(I18n.T(action.Term), Interface.Icon.Load(action.Icon), action.Press).Row));
        foreach (var (action, _) in options)
            Object.Components.Add(action);
        Listen(sideMenu.OnMenuOpen, Refresh);
    }

    public void UpdateSideMenuVisibility(bool inEditMode)
    {
        isEditing = inEditMode;
        Refresh();
    }

    void Refresh()
    {
        foreach (var (action, row) in options)
            row.SetActive(action.IsOffered);
        sideMenu.Object.SetActive(IsReady && !isEditing && options.Exists(option => option.Row.ActiveSelf));
    }
}
