using System.Globalization;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel;

// Who may hold a competition, and how others are asked to it.
public static partial class CompetitionsHelper
{
    public static bool IsUserBanned(User user) =>
        !string.IsNullOrEmpty(user.comps_ban_till) && TimeAgo.ToUtcDateTime(user.comps_ban_till) > Time.UtcNow;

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
            ShowForm("create_comp_popup", "Competitions/NewCompetitionPopUp", orderedFrom);
    }

    public static void ShowNewCompsCreationPopup(string orderedFrom) =>
        ShowForm("create_comp_popup_new", "Competitions/CreateClubCompetitionPopUp", orderedFrom);

    static void ShowForm(string id, string template, string orderedFrom) =>
        PopupsScheduler.Show(
            new BasePopup<CreateCompetitionPopupParameters>(id)
            {
                TemplatePath = template,
                CloseButton = false,
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp),
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown),
                Parameters = { OrderedFrom = orderedFrom },
            }
        );

    /// <summary>Asks others to the current competition.</summary>
    /// <param name="onSharePress">Given, friends are chosen first; it is for those who are none.</param>
    public static void InviteToCompetition(bool whatsApp, Action? onSharePress = null)
    {
        CompetitionsAnalytics.LogInAppButton(
            onSharePress != null ? "ShareFacebook"
                : whatsApp ? "ShareWhatsApp"
                : "ShareExternal",
            "InCompetition"
        );
        if (onSharePress != null)
            CommonPopupsHelper.ShowSharePopup(
                CompetitionActions.InviteToCompetition,
                onSharePress,
                [.. (Current?.players ?? []).Select(player => player.user?.id ?? 0)]
            );
        else if (whatsApp)
            ShareSheetController.Sharing.ShareTextWhatsApp(Invitation());
        else
            ShareSheetController.Sharing.ShareText(Invitation());
    }

    static string Invitation() =>
        I18n.TFixer(
            "inviting_you_to_a_comp_gm",
            new Dictionary<string, string>
            {
                ["USER"] = GetUser()?.login ?? "",
                ["gm"] = I18n.TFixer("games." + Current?.game_module),
                ["url"] = string.Create(CultureInfo.InvariantCulture, $"{DeepLinking.SiteRoot}competitions/{Current?.id}"),
            }
        );
}

public sealed class CreateCompetitionPopupParameters
{
    public string OrderedFrom { get; set; } = "";
}
