using Quorzel.Models;

namespace Quorzel;

/// <summary>Shows a computer partner.</summary>
public sealed class AIAvatar : Component
{
    string? currentAvatar,
        currentLogin;

    public Image? avatarImg { get; set; }

    public Label? avatarLogin { get; set; }

    public Sprite? defaultAvatar { get; set; }

    public void SetAI(QuorzelAIUser ai)
    {
        SetAvatar(ai.avatar);
        SetName(ai.login);
    }

    /// <param name="avatar">A kind, ":" and a path.</param>
    public void SetAvatar(string? avatar)
    {
        if (avatar == currentAvatar || avatarImg == null)
            return;
        currentAvatar = avatar;
        if (avatar?.Split(':', 2) is not ["qcontent", var path])
        {
            avatarImg.Sprite = defaultAvatar;
            return;
        }
        ImageLoader.LoadSprite(QuorzelHandlers.GetContentLink() + path.TrimStart('/'), picture =>
        {
            if (avatarImg != null && currentAvatar == avatar)
                avatarImg.Sprite = picture;
        });
    }

    public void SetName(string? login)
    {
        if (!string.IsNullOrEmpty(login) && login == currentLogin)
            return;
        currentLogin = login;
        if (avatarLogin == null)
            return;
        avatarLogin.Object.SetActive(true);
        RunTimeTextFixer.Fix(avatarLogin, login ?? "");
    }
}
