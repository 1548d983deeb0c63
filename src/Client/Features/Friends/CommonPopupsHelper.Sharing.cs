using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups;

public static partial class CommonPopupsHelper
{
    static string SharingTemplate => OurSceneManager.InLandScapeScene() ? "SharingPopUpLandscape" : "SharingPopUp";

    /// <summary>Has the player choose friends to send something to.</summary>
    public static void ShowSharePopup(
        Action<List<long>> onSendPress,
        Action? onSharePress,
        List<long>? excludedIDs = null,
        bool onlyOne = false
    ) => ShowSharePopup(I18n.T("share"), onSendPress, onSharePress, excludedIDs, onlyOne);

    /// <inheritdoc cref="SharingPopUp.UpdateSharingPopUp"/>
    public static void ShowSharePopup(
        string title,
        Action<List<long>> onSendPress,
        Action? onSharePress,
        List<long>? excludedIDs = null,
        bool onlyOne = false,
        bool clubEventTicket = false,
        bool autoDismiss = true
    ) =>
        PopupsScheduler
            .Show<SharingPopUp>(new("sharing") { TemplatePath = SharingTemplate })
            ?.UpdateSharingPopUp(title, onSendPress, onSharePress, excludedIDs, onlyOne, clubEventTicket, autoDismiss);

    /// <summary>Has the player choose whom of the open conversation to report.</summary>
    /// <param name="onSubmit">Takes the players, the channel and nothing else yet.</param>
    public static void ShowReportPopup(Action<List<long>, string, JObject> onSubmit) =>
        PopupsScheduler
            .Show<SharingPopUp>(new("report_chat") { TemplatePath = SharingTemplate })
            ?.UpdateReportPopUp(I18n.T("profile.actions.report"), onSubmit);
}
