using Quorzel.Shared.UI.Popups;

[assembly: Quorzel.Entry<Quorzel.ChatWithFriendButton>(order: 10)]

namespace Quorzel;

sealed class ChatWithFriendButton : PlayerAction
{
    public override bool IsOffered => !IsMe && CoplayersHelper.IsCoplayer(Player.id);

    public override string Icon => "chat";

    public override string Term => "chat";

    /// <summary>The older profile points out that one can talk from there, until somebody has.</summary>
    public override bool HasNews =>
        SignedIn.Settings is { use_new_profile_page: false } && StorageHelper.ReadStorage(StorageHelper.ProfileSendMsgClicked) == "";

    public override void Press()
    {
        SocialViewManager.ShowConversationPopup(ChatHelper.ResolveTargetChannel(ChatHelper.FRIENDS_CHAT, Player.id));
        CloseProfile();
        CommonPopupsHelper.DismissNotificationsPopup();
        Analytics.SendEvent("New_Profile_SendMessage_button_clicked");
        StorageHelper.WriteStorage(StorageHelper.ProfileSendMsgClicked, "clicked");
    }

    protected override void WhenEnabled() => UniduxWrapper.Follow(this, _ => CoplayersHelper.IsCoplayer(Player.id), _ => Refresh());
}
