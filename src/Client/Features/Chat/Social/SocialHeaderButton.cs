[assembly: Quorzel.Entry<Quorzel.SocialHeaderButton>(order: 24)]

namespace Quorzel;

/// <summary>Leads to the player's conversations, or back to the one that is open.</summary>
sealed class SocialHeaderButton : HeaderButton
{
    public override string Icon => "chat";

    public override HeaderRole Role => HeaderRole.Social;

    public override int Count => UnreadChats.Count();

    public override void Press()
    {
        if (
            UniduxWrapper.State.GetState<ChatState>().channelID is { Length: > 0 } open
            && ChatHelper.ShouldRouteToConversation(ChatHelper.GetChatType(open), ChatHelper.GetChatTarget(open))
        )
            SocialViewManager.ShowConversationPopup(open);
        else
            SocialViewManager.ToggleSocialView(true, false);
    }

    protected override void WhenEnabled() => UniduxWrapper.Follow(this, _ => Count, _ => Refresh());
}
