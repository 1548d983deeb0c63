using Quorzel.Models;

namespace Quorzel;

/// <summary>A player's name beside his picture, each found below this object.</summary>
public sealed class HorizAvatarPanel : Component
{
    LoginTextUI? name;
    AvatarNewUI? picture;

    [ReturnsAlive]
    public LoginTextUI? loginTextUI => name.OrNull() ?? (name = Object.GetInChildren<LoginTextUI>(includeInactive: true));

    [ReturnsAlive]
    public AvatarNewUI? avatarNewUI => picture.OrNull() ?? (picture = Object.GetInChildren<AvatarNewUI>(includeInactive: true));

    public void UpdatePanel(User user)
    {
        loginTextUI?.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
        avatarNewUI?.SetUser(user);
    }

    public void UpdatePanel(MinUser user)
    {
        loginTextUI?.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
        avatarNewUI?.SetUser(user);
    }

    public void UpdatePanel(LeaderboardUser user) => UpdatePanel(user.ToMinUser(user));

    public void UpdatePanel(PowerEventLeaderBoardPlayer player)
    {
        loginTextUI?.SetUser(player.login ?? "");
        avatarNewUI?.SetAvatar(player.avatar, reset: true);
    }

    public void SetEmptyUser()
    {
        loginTextUI?.SetEmptyUser();
        avatarNewUI?.SetEmptySeat();
    }
}
