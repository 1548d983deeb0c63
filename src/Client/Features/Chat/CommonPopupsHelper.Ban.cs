using System.Globalization;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups;

public static partial class CommonPopupsHelper
{
    public static void ShowQuickChatBannedPopup()
    {
        var hours = ChatHelper.GetChatBanTimeLeft();
        PopupsScheduler.Show(
            new BasePopup("chat_banned")
            {
                Message = I18n.T("chat.ban", "HOURS", hours, count: int.Parse(hours, CultureInfo.InvariantCulture)),
            }
        );
    }
}
