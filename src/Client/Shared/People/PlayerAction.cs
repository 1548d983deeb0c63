using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Something that one can do with a player, wherever players are shown; also what one finds on the own page.</summary>
public abstract class PlayerAction : EntryButton
{
    /// <summary>Set before anything is asked.</summary>
    public User Player { get; internal set; } = null!;

    public InnerPopups Popups { get; internal set; } = new();

    /// <summary>Stands in the menu, and not among the buttons.</summary>
    public virtual bool IsInMenu => false;

    /// <summary>Something new waits behind it, though nobody knows how much.</summary>
    public virtual bool HasNews => false;

    protected bool IsMe => UserHelper.IsMyUser(Player);

    /// <summary>The newer page, or the older popup.</summary>
    protected void CloseProfile()
    {
        PopupsScheduler.Dismiss(FormattableString.Invariant($"profile_{Player.id}"));
        PopupsScheduler.Dismiss("profile");
    }

    /// <summary>New ones of all that features have entered, for a hub to lay on its object.</summary>
    internal static List<PlayerAction> For(User player, InnerPopups popups, bool inMenu, Action changed)
    {
        var actions = Entries.Create<PlayerAction>().FindAll(action => action.IsInMenu == inMenu);
        foreach (var action in actions)
            (action.Player, action.Popups, action.Changed) = (player, popups, changed);
        return actions;
    }
}
