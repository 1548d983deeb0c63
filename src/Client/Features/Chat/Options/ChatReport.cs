using Newtonsoft.Json.Linq;
using Quorzel.Haptics;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Tells the support desk of a message.</summary>
static class ChatReport
{
    const string Question = "report_chat_message";

    public static void ReportMessage(ChatMessage? message)
    {
        var channel = UniduxWrapper.State.GetState<ChatState>().channelID;
        if (
            string.IsNullOrEmpty(channel)
            || message is not { user: { } author }
            || message.IsMyMessage()
            || !ChatHelper.IsMessageReportingEnabled()
        )
            return;
        var isSent = false;
        QuorzelHaptics.Vibrate();
        PopupsScheduler.Show(
            new BasePopup(Question)
            {
                Header = I18n.T("chat.report_chat"),
                Message = I18n.T("chat.report_chat.message"),
                Buttons =
                [
                    new() { Title = I18n.T("chat.report_chat"), Callback = Send },
                    new() { Title = I18n.T("close"), Callback = () => PopupsScheduler.Dismiss(Question) },
                ],
            }
        );

        // The question stays until the answer is there.
        void Send()
        {
            if (!isSent)
                ChatActions.ReportChat(
                    [author.id],
                    channel,
                    new() { ["message_id"] = message.message_id, ["content"] = new JArray(message.content) }
                );
            isSent = true;
        }
    }
}
