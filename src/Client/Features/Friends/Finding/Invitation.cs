using System.Globalization;

namespace Quorzel;

/// <summary>What players send to friends who are not here yet.</summary>
static class Invitation
{
    /// <summary>As typed, for it is read elsewhere. The link tells whose guest somebody is.</summary>
    public static string Text()
    {
        var (me, link) = (SignedIn.User, UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.adjust_invite_link);
        return I18n.T("general.invite_friends.general_invitation", "LOGIN", me?.login ?? "", maxLineLength: 0, applyRTL: false)
            + link
            + "?label="
            + (me?.id ?? 0).ToString(CultureInfo.InvariantCulture);
    }

    public static void SendByMessenger(string loggedAs)
    {
        QuorzelHandlers.VarduneLog(new ReferralProgressionEvent(loggedAs));
        ShareSheetController.Sharing.ShareTextWhatsApp(Text());
    }

    public static void Share()
    {
        QuorzelHandlers.VarduneLog(new ReferralProgressionEvent("generic_share_clicked"));
        ShareSheetController.Sharing.ShareText(Text());
    }
}
