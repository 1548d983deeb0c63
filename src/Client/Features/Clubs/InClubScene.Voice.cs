using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// Whoever is in the club's voice room may take it along when he leaves the screen.
sealed partial class InClubScene
{
    bool CanShowVoiceChatPopup =>
        IamMember
        && VoiceChat.IsPlayerInsideVoiceChannel()
        && VoiceChat.IsBoundForClub
        && SignedIn.Settings is { club_voice_chat_outside_club: true };

    /// <summary>Asks whether the player stays in the voice room, and then goes on.</summary>
    public void ShowKeepVoicePlatofrmOpenPopup(Action callback)
    {
        if (!CanShowVoiceChatPopup)
        {
            callback();
            return;
        }
        var question = Confirmation.Of(
            "continue_voice_chat",
            I18n.T("clubs.voice_platform.popup.title"),
            I18n.T("clubs.voice_platform.popup.message"),
            ("clubs.voice_platform.popup.keep", callback),
            ("clubs.voice_platform.popup.no", () =>
            {
                if (!ClubsHelper.IamVoiceCreator(thisClub, thisUser))
                    InClubVoice.ins?.LeaveVoice(-1, null);
                VoiceChat.ExitAllChannelsAndLogout();
                callback();
            })
        );
        question.CloseBackground = false;
        PopupsScheduler.Show(question);
    }

    void KeepVoiceInSight()
    {
        if (CanShowVoiceChatPopup && thisClub is { } club)
            VoiceBubbleManager.Get().EnableVoiceChatPopup(club.id);
    }

    void DisableVoiceChatPopup()
    {
        if (VoiceBubbleManager.Instance is { } bubble && bubble.clubID == thisClub?.id)
            bubble.DisableVoiceChatPopup();
    }
}
