/*
 * Builds a popup of a header and a centred loading star; it has no buttons of its own and does not
 * follow the upload, so whoever shows it also has to dismiss it.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.UploadingClubAvatar>("Clubs/UploadingClubAvatar")]

namespace Quorzel;

/// <summary>Stands there while the club's new picture is on its way.</summary>
sealed class UploadingClubAvatar : GenericPopupRenderer, ITemplate
{
    public static SceneObject Build()
    {
        var panel = new PopupPanel("UploadingPicture", "camera")
        {
            Components = { new UploadingClubAvatar() },
            Children =
            {
                PopupPanel.Header("inclub.avatar.uploading"),
                new SceneObject("Loading")
                {
                    Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                    Children = { new LoadingStar() },
                },
            },
        };
        // The corner comes with PopupPanel, so it is switched off here before the panel is handed
        // out.
        panel.Corner.ActiveSelf = false;
        return panel;
    }
}
