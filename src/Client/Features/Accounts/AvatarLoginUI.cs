using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>A player's picture above his name.</summary>
sealed class AvatarLoginUI : KitObject
{
    readonly PlayerPicture picture;
    readonly PlayerName login = new(Theme.Headline1);

    public AvatarLoginUI(float pictureSize)
        : base("AvatarLogin")
    {
        picture = new(pictureSize);
        Components.Add(new VerticalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleCenter });
        Children.Add(picture);
        Children.Add(login);
    }

    /// <param name="backgroundType">Such as <see cref="ItemsHelpers.DARK_BACKGROUND"/>.</param>
    public void SetUser(User user, int backgroundType)
    {
        picture.Component.SetUser(user, false, true);
        login.Component.SetUser(user, backgroundType);
    }
}
