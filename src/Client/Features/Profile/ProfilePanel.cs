using Quorzel.Models;

namespace Quorzel;

/// <summary>
/// What a feature tells of a player in the profile. The player settles the order of those whose <see cref="EntryPanel.Key"/>
/// his settings name; the others follow.
/// </summary>
public abstract class ProfilePanel : EntryPanel
{
    /// <summary>Set before anything is asked.</summary>
    public User Player { get; internal set; } = null!;

    public InnerPopups Popups { get; internal set; } = new();

    protected bool IsMe => UserHelper.IsMyUser(Player);

    /// <summary>What the player has decided about it; none for those that he cannot move.</summary>
    internal Setting? SettingIn(ProfileSettings? settings) =>
        Key switch
        {
            "badges" => settings?.badges,
            "gifts" => settings?.gifts,
            "collectables" => settings?.collectables,
            _ => null,
        };

    /// <summary>It has been built, or the player's record has come again.</summary>
    public virtual void Change() { }
}
