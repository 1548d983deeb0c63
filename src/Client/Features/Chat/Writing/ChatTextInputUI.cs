namespace Quorzel.Shared.UI.Chat;

/// <summary>The older line to write knows who may not, where the newer one leaves that to the server.</summary>
static class ChatTextInputUI
{
    /// <summary>Why the player may not write into the open conversation; none if he may.</summary>
    public static string? WhyDisabled() =>
        ChatHelper.GetCurrentChannelType() switch
        {
            ChatHelper.FRIENDS_CHAT => WhyNotTo(ChatHelper.GetChatTarget(UniduxWrapper.State.GetState<ChatState>().channelID!)),
            ChatHelper.COMP_CHAT => WhyNotIn(UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition),
            ChatHelper.GAME_CHAT => !GameStore.HasFreeChat() ? I18n.T("chat.disabled_game_chat")
            : GameStore.IAmPlaying() ? null
            : I18n.T("chat.watcher"),
            _ => null,
        };

    static string? WhyNotTo(long friend) =>
        CoplayersHelper.GetCoplayer(friend) is not null
            ? null
            : I18n.T(
                "chat.not_coplayers",
                "LOGIN",
                ChatHelper
                    .GetMessages(UniduxWrapper.State.GetState<ChatState>().channelID!)
                    ?.Find(message => message.user?.id == friend)
                    ?.user?.login
                    ?? ""
            );

    static string? WhyNotIn(Models.Competition? competition) =>
        CompetitionsHelper.IAmCompWatcher(competition, SignedIn.User) ? I18n.T("chat.watcher")
        : competition is { allow_comp_chat: true } ? null
        : I18n.T("chat.competition_chat_disabled");
}
