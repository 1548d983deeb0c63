/*
 * Passes one player on to both the name and the picture, so that the two always change together.
 * Each kind of player has its own `UpdatePanel`; a leaderboard row is first turned into a
 * `MinUser`.
 */
using Quorzel.Models;

namespace Quorzel.Profile;

/// <summary>A player's name beside the picture. It finds both below its object.</summary>
public sealed class HorizAvatarPanel : Component
{
    LoginTextUI? loginTextUI;
    AvatarNewUI? avatarNewUI;

    public void UpdatePanel(User user)
    {
        Name.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
        Picture.SetUser(user);
    }

    public void UpdatePanel(MinUser user)
    {
        Name.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
        Picture.SetUser(user);
    }

    public void UpdatePanel(LeaderboardUser user) => UpdatePanel(user.ToMinUser(user));

    public void UpdatePanel(PowerEventLeaderBoardPlayer player)
    {
        Name.SetUser(player.login ?? "");
        Picture.SetAvatar(player.avatar, reset: true);
    }

    public void SetEmptyUser()
    {
        Name.SetEmptyUser();
        Picture.SetEmptySeat();
    }

    /// <summary>
    /// Searched for at first use, when the children are there, and again if the one kept has been
    /// destroyed. Inactive children count too.
    /// </summary>
    new LoginTextUI Name => loginTextUI.OrNull() ?? (loginTextUI = Object.GetInChildren<LoginTextUI>(includeInactive: true)!);

    AvatarNewUI Picture => avatarNewUI.OrNull() ?? (avatarNewUI = Object.GetInChildren<AvatarNewUI>(includeInactive: true)!);
}
