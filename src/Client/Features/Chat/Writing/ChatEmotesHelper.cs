using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel.Chat;

static class ChatEmotesHelper
{
    public const string EmoteSendDeckId = "send_emotes_popup",
        EmoteSendDeckPath = "Chat/SendEmotesPopup";

    /// <summary>On the screen that is open.</summary>
    public static bool IsChatEmotesEnabled() =>
        SignedIn.Settings is { } settings
        && OurSceneManager.GetActiveScene() switch
        {
            "InCompetition" or "InCompetitionNew" => settings.emote_chat_competition,
            "InGame" => settings.emote_chat_games,
            "InClub" => settings.emote_chat_clubs,
            _ => settings.emote_chat,
        };

    public static void OpenSendEmotesPopUp() =>
        PopupsScheduler.Show(
            new BasePopup(EmoteSendDeckId)
            {
                TemplatePath = EmoteSendDeckPath,
                OpenAnimation = new(BottomUp),
                DismissAnimation = new(TopDown),
            }
        );

    public static void CloseSendEmotesPopup() => PopupsScheduler.Dismiss(EmoteSendDeckId);
}
