using System.Globalization;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Quorzel.StillToCome("Competitions/NewCompetitionPopUp", "Competitions/CreateClubCompetitionPopUp")]

namespace Quorzel;

// Who may hold a competition, and how others are asked to it.
public static partial class CompetitionsHelper
{
    public static bool IsUserBanned(User user) => !string.IsNullOrEmpty(user.comps_ban_till) && TimeAgo.ToUtcDateTime(user.comps_ban_till) > Time.UtcNow;

    /// <summary>Asks what the new competition is to be, or says how long the player is banned.</summary>
    /// <param name="showNewCompsCreationPopup">As for clubs and parties.</param>
    /// <param name="orderedFrom">"club", "party" or nothing.</param>
    public static void CheckCreatePermission(User user, bool showNewCompsCreationPopup, string orderedFrom)
    {
        if (IsUserBanned(user))
            CompetitionPopupsHelper.ShowBannedPopup(user);
        else if (showNewCompsCreationPopup)
            ShowNewCompsCreationPopup(orderedFrom);
        else
            PopupsScheduler.Show(new BasePopup("create_comp_popup") { TemplatePath = "Competitions/NewCompetitionPopUp" });
    }

    public static void ShowNewCompsCreationPopup(string orderedFrom) =>
        PopupsScheduler.Show(new BasePopup<CreateCompetitionPopupParameters>("create_comp_popup_new")
        {
            TemplatePath = "Competitions/CreateClubCompetitionPopUp",
            OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUpChildContainer),
            DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDownChildContainer),
            Parameters = { OrderedFrom = orderedFrom },
        });

    /// <summary>Asks others to the current competition.</summary>
    /// <param name="onSharePress">Given, friends are chosen first; it is for those who are none.</param>
    public static void InviteToCompetition(bool whatsApp, Action? onSharePress = null)
    {
        CompetitionsAnalytics.LogInAppButton(onSharePress != null ? "ShareFacebook" : whatsApp ? "ShareWhatsApp" : "ShareExternal", "InCompetition");
        if (onSharePress != null)
            NotYet.Tell("Asking friends to a competition");
        else if (whatsApp)
            ShareSheetController.Sharing.ShareTextWhatsApp(Invitation());
        else
            ShareSheetController.Sharing.ShareText(Invitation());
    }

    static string Invitation() => I18n.TFixer("inviting_you_to_a_comp_gm", new Dictionary<string, string>
    {
        ["USER"] = GetUser()?.login ?? "",
        ["gm"] = I18n.TFixer("games." + Current?.game_module),
        ["url"] = string.Create(CultureInfo.InvariantCulture, $"{QuorzelHandlers.GetDeepLink()}competitions/{Current?.id}"),
    });
}

public sealed class CreateCompetitionPopupParameters
{
    public string OrderedFrom { get; set; } = "";
}
