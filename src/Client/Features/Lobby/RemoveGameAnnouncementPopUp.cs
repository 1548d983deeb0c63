using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.RemoveGameAnnouncementPopUp>("Popups/RemoveGameAnnouncement")]

namespace Quorzel;

/// <summary>Tells that a game goes, and leads to the one that takes its place.</summary>
public sealed class RemoveGameAnnouncementPopUp : Component, ITemplate
{
    const string Successor = "HandDavovPartnerNew";

    public static SceneObject Build() =>
        new PopupPanel("RemoveGameAnnouncement", "games")
        {
            Components = { new RemoveGameAnnouncementPopUp() },
            Children =
            {
                PopupPanel.Header("games.removed.title"),
                PopupPanel.Line("Message", "games.removed.message", Theme.Body1, Theme.Ivory),
                PopupPanel.Buttons(
                    new DesignButton("Play") { Term = "home.play_now", Clicked = { PlayGame } },
                    new DesignButton("Later")
                    {
                        Term = "cancel",
                        Style = Shared.UI.DesignSystem.Buttons.ButtonStyle.Outline,
                        Clicked = { ClosePopUp },
                    }
                ),
            },
        };

    public static void PlayGame()
    {
        OurSceneManager.GoToGameIndex(Successor, directToHome: false);
        ClosePopUp();
    }

    public static void ClosePopUp() => PopupsScheduler.Dismiss();
}
