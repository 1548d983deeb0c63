using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Small popups of a club's screen.</summary>
static class InClubLBHelper
{
    /// <summary>The header of all questions about the voice room.</summary>
    public const string Voice = "inclub.voice.title.kick_speaker";

    public static void OpenTrophyInfoPopUp() =>
        Confirmation.Ask(
            "trophy_info_popup",
            "inclub.trophies.points",
            "inclub.trophies.info",
            ("clubs.whatsnew.learnmore", () => WebView.LoadUrl(QuorzelHandlers.GetDeepLink() + "trophy-points", ""))
        );

    public static void OpenTrophyFeature() => ClubSelectFeaturePosition.Show(trophyId: -1);

    public static void OpenClubVoiceFullSeatsPopUp() =>
        PopupsScheduler.Show(new BasePopup("club_voice_full_seats") { TemplatePath = "Clubs/ClubVoiceFullSeatPopUp" });

    public static void OpenClubLevelPopUp() =>
        PopupsScheduler.Show(new BasePopup("club_level_info_popup") { TemplatePath = "Clubs/LevelInfo" });

    public static void OpenRaiseHandInfoPopup() =>
        PopupsScheduler.Show(new BasePopup("raise_hand_info_popup") { Message = I18n.T("inclub.voice.popup.raised_hand") });

    public static void ModifyGuestModePopup() =>
        PopupsScheduler.Show(
            new BasePopup("modify_guest_mode_popup")
            {
                TemplatePath = "Clubs/EnableGuestModePopup",
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp),
            }
        );

    const string Listening = "voice_disable_confirmation_popup";

    /// <param name="userId">Of the invitation to speak, if it is known.</param>
    public static void ShowVoiceInvitationPopUp(int? userId) =>
        AskAboutVoice("voice_invitation_popup", "inclub.voice.title.confirm_invitation", ("in_competitions.join_requests.accept", () =>
            {
                // Whoever was asked whether he listens has answered that, too.
                PopupsScheduler.Dismiss(Listening);
                ClubsActions.JoinVoice("speaker", ClubsActions.GetVoiceInfo);
            }), ("in_competitions.join_requests.reject", () =>
            {
                if (userId is not null)
                    ClubsActions.DeleteVoiceInvitation(userId, ClubsActions.GetVoiceInfo);
            }));

    public static void JoinVoiceMode() =>
        AskAboutVoice(
            Listening,
            "inclub.voice.title.join_as_listener",
            ("yes", () => ClubsActions.JoinVoice("listener", ClubsActions.GetVoiceInfo)),
            ("no", null)
        );

    public static void AskAboutVoice(string id, string message, params (string Term, Action? Do)[] answers) =>
        Confirmation.Ask(id, Voice, message, answers);
}
