using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.VororeroVizoAnnouncementPopUp>("Popups/VororeroVizoAnnouncement")]
[assembly: Template<Quorzel.ZodadaDealAnnouncementPopUp>("Popups/ZodadaDealAnnouncement")]

namespace Quorzel;

/// <summary>Tells of a game and leads to it. Links open it.</summary>
abstract class DealAnnouncementPopUp : Component
{
    /// <param name="game">Where it leads.</param>
    /// <param name="key">Under which the device remembers that it was answered.</param>
    protected static SceneObject Build(string name, string game, string key, DealAnnouncementPopUp popup)
    {
        void Close()
        {
            StorageHelper.WriteStorage(key, "Done");
            PopupsScheduler.Dismiss();
        }

        void Play()
        {
            OurSceneManager.GoToGameIndex(game, directToHome: false);
            Close();
        }

        return new PopupPanel(name, "games")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("games." + game),
                PopupPanel.Line("Message", "deal.announcement", Theme.Body1, Theme.Ivory),
                PopupPanel.Buttons(
                    new DesignButton("Play") { Term = "home.play_now", Clicked = { Play } },
                    new DesignButton("Later")
                    {
                        Term = "cancel",
                        Style = ButtonStyle.Outline,
                        Clicked = { Close },
                    }
                ),
            },
        };
    }
}

sealed class VororeroVizoAnnouncementPopUp : DealAnnouncementPopUp, ITemplate
{
    public static SceneObject Build() =>
        Build("VororeroVizoAnnouncement", "VororeroVizo", "VororerovizoAnnouncement", new VororeroVizoAnnouncementPopUp());
}

/// <summary>Its successor is the elder game, to which it leads.</summary>
sealed class ZodadaDealAnnouncementPopUp : DealAnnouncementPopUp, ITemplate
{
    public static SceneObject Build() =>
        Build("ZodadaDealAnnouncement", "ZevizOvev", "ZevizovevAnnouncement", new ZodadaDealAnnouncementPopUp());
}
