using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Shared.UI.Chat.InviteFriendsPopup>("InviteFriendsPopup")]

namespace Quorzel.Shared.UI.Chat;

/// <summary>Asks people to the platform, through a messenger or any other way.</summary>
sealed class InviteFriendsPopup : GenericPopupRenderer, ITemplate
{
    public required GenericButton whatsappButton { get; init; }

    public required GenericButton genericShareButton { get; init; }

    public static SceneObject Build()
    {
        var popup = new InviteFriendsPopup
        {
            whatsappButton = new("Messenger")
            {
                Surface = Theme.Buttons.Green,
                Icon = "chat",
                Term = "share.messenger",
            },
            genericShareButton = new("Share")
            {
                Surface = Theme.Buttons.Outline,
                Icon = "share",
                Term = "friends.find.share_link",
            },
        };
        return new PopupPanel("InviteFriends", "friends-add")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("social_view.invite_friends"),
                PopupPanel.Line("Hint", "friends.find.hint", Theme.Body1, Theme.Mist),
                popup.whatsappButton,
                popup.genericShareButton,
            },
        };
    }

    protected override void WhenCreated()
    {
        // The server knows it by this name.
        whatsappButton.Component.OnClick(() => Invitation.SendByMessenger("facebook_invite_clicked"));
        genericShareButton.Component.OnClick(Invitation.Share);
    }
}
