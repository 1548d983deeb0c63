using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>What players give each other in answer to a message.</summary>
public static class GiftingActions
{
    const int LineLength = 35;

    /// <param name="id">Of the message's request.</param>
    public static void GiftEventLives(int id) =>
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = "chat_gifts/gift_event_lives",
                [QuorzelAPI.REQUEST_METHOD] = "post",
                [QuorzelAPI.DATA] = new JObject { ["id"] = id },
                [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack(
                    (_, message) => PopupsScheduler.Show(new BasePopup("lives_gifting_succeed") { Message = I18n.RTL(message, LineLength) })
                ),
                [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack(_ => CommonPopupsHelper.ShowSomethingWentWrongPopup()),
            }
        );
}
