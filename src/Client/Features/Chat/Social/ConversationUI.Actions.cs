using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;

namespace Quorzel;

// What the menu beside the title offers.
sealed partial class ConversationUI
{
    const string ClearQuestion = "show_clear_popup",
        ReportQuestion = "show_report_popup";

    /// <summary>The first is shown while the conversation is muted, the second while it is not.</summary>
    SceneObject muteButton = null!,
        unmuteButton = null!,
        clearButton = null!,
        reportButton = null!;

    void AddActions()
    {
        muteButton = Add("chat.unmute", "chat", () => Mute(false));
        unmuteButton = Add("chat.mute", "chat-mute", () => Mute(true));
        clearButton = Add("chat.clear_history", "remove", AskToClear);
        reportButton = Add("profile.actions.report", "flag", () =>
            Confirmation.AskIfSure(ReportQuestion, I18n.T("chat.report_chat.message"), () =>
                CommonPopupsHelper.ShowReportPopup(ChatActions.ReportChat)
            )
        );

        SceneObject Add(string term, string icon, Action press) =>
            settingsButton.Component.AddOption(I18n.T(term), Icon.Load(icon), press).Row;
    }

    void AskToClear()
    {
        var message = I18n.T("chat.clear_history.message", "login", RichText.Escape(Partner?.Login ?? ""));
        Confirmation.AskIfSure(ClearQuestion, message, () => ChatActions.ClearHistory(channelID));
    }

    void RenderActions()
    {
        if (channelID == "")
            return;
        var (type, isMuted) = (TargetType, Chat.channelsMuted.GetValueOrDefault(channelID));
        muteButton.SetActive(type != ChatHelper.GAME_CHAT && isMuted);
        unmuteButton.SetActive(type != ChatHelper.GAME_CHAT && !isMuted);
        clearButton.SetActive(type == ChatHelper.FRIENDS_CHAT && ChatHelper.GetMessages(channelID) is { Count: > 0 });
        reportButton.SetActive(ChatHelper.ShouldRenderReportButton(type));
        settingsButton.Object.SetActive(
            type != ChatHelper.PARTY_CHAT
                && Array.Exists([muteButton, unmuteButton, clearButton, reportButton], action => action.ActiveSelf)
        );
    }

    void Mute(bool isMuted)
    {
        ChatActions.ToggleMuteChannel(channelID, isMuted);
        var kind = TargetType switch
        {
            ChatHelper.COMP_CHAT => "comp_chat",
            ChatHelper.CLUB_CHAT => "club_chat",
            _ => "chat",
        };
        ToastMessage.ShowTextWithLogin(I18n.T($"chat.{kind}_{(isMuted ? "muted" : "unmuted")}"));
    }
}
