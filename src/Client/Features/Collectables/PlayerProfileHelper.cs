/*
 * Opens the collectables popups and leads the signed-in player to the collectables on their own
 * profile. The popup methods fill in a popup's parameters and hand it to PopupsScheduler; the two
 * redirects share OpenOwn, which gets the player's profile first and then points at something on
 * it. CollectableLinks ties site routes to these methods once, at load, so a link and a press in
 * the game take the same path.
 */
using System.Globalization;
using Quorzel.Collectables;
using Quorzel.Collectables.Helpers;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

[assembly: AtLoad<Quorzel.CollectableLinks>]

namespace Quorzel;

public static partial class PlayerProfileHelper
{
    /// <summary>
    /// Each name identifies a popup to the scheduler, while TemplatePath picks what is built for
    /// it.
    /// </summary>
    const string Wall = "collectables_wall_popup",
        Preview = "collectables_shelf_item_preview_popup";

    /// <summary>Whether the older profile shows collectables while the player's settings say nothing of them.</summary>
    public static bool ProfileCollectableDefaultState() =>
        UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.profile_collectables_default_state ?? true;

    /// <param name="popupsParent">Shows it there, in its smaller form.</param>
    public static void ShowCollectableWallPopup(
        long userId,
        Transform? popupsParent = null,
        Action<SceneObject>? onGeneratedPopupShown = null,
        Action? onGeneratedPopupClose = null
    )
    {
        // The parent alone decides the form: with one, the wall slides in from the bottom and
        // drops its own close button; without one, it scales up as a full popup. Animations and
        // CompactView must follow the same flag, or the wall would move like one form and look
        // like the other.
        var isCompact = popupsParent != null;
        PopupsScheduler.Show(
            new BasePopup<CollectablesWallPopupParameters>(Wall)
            {
                TemplatePath = "CollectablesWall",
                BlurBackground = true,
                ParentTransform = popupsParent,
                OpenAnimation = new(isCompact ? BottomUp : ScaleUpSmoothed),
                DismissAnimation = new(isCompact ? TopDown : ScaleDownSmoothed),
                Parameters =
                {
                    UserId = userId,
                    CompactView = isCompact,
                    ShowAction = onGeneratedPopupShown,
                    DismissAction = onGeneratedPopupClose,
                },
            }
        );
    }

    /// <summary>
    /// The scene's orientation is read at the moment of the call. Both template names are
    /// registered for CollectablePreviewPopup, so its Build and parameters serve either.
    /// </summary>
    public static void ShowCollectablePreviewPopup(ItemCollection itemCollection) =>
        PopupsScheduler.Show(
            new BasePopup<CollectablePreviewPopupParameters>(Preview)
            {
                TemplatePath = OurSceneManager.InLandScapeScene() ? "CollectablePreviewLandscape" : "CollectablePreview",
                BlurBackground = true,
                OpenAnimation = new(ScaleUpSmoothed),
                DismissAnimation = new(ScaleDownSmoothed),
                Parameters = { Collection = itemCollection },
            }
        );

    /// <summary>The older profile points at the section; on the newer page it is plain to see.</summary>
    public static void RedirectToCollectablesInsideProfile() => OpenOwn(static profile => profile.HighlightCollectables());

    /// <param name="autoClick">Presses the button, too.</param>
    public static void RedirectToCollectablesBtnInsideProfile(bool autoClick) =>
        OpenOwn(profile => profile.HighlightCollectablesBtn(autoClick));

    /// <summary>
    /// With nobody signed in there is no profile to open, and nothing happens. Otherwise the action
    /// runs as the callback of GetUser, not before the call returns its profile.
    /// </summary>
    static void OpenOwn(Action<LoadProfile> then)
    {
        if (SignedIn.User is { id: var me })
            CoplayersHelper.GetUser(me, callback: then);
    }
}

/// <summary>Links of our site that lead to a collection, or to the player's own.</summary>
abstract class CollectableLinks : IAtLoad
{
    public static void AtLoad()
    {
        Routes.Answer("item_collections", static (queries, _) =>
        {
            // The link works only while the setting is on and the id reads as a whole number: "12"
            // opens collection 12, "12a" is passed over without a message. The invariant culture
            // keeps the reading the same on every device.
            if (
                SignedIn.Settings is { show_item_collection_home_screen_button: true }
                && int.TryParse(queries["id"], CultureInfo.InvariantCulture, out var id)
            )
                CollectablesActions.GetItemCollection(id, CollectablesPopupsHelper.ShowItemCollectionPopup);
        });
        Routes.Answer("profile/collectables", static (_, _) => PlayerProfileHelper.RedirectToCollectablesInsideProfile());
        // The two button routes differ only in the flag: this one points at the button, the next
        // one presses it as well.
        Routes.Answer("profile/collectables_btn", static (_, _) => PlayerProfileHelper.RedirectToCollectablesBtnInsideProfile(false));
        Routes.Answer("profile/collectables_btn_click", static (_, _) => PlayerProfileHelper.RedirectToCollectablesBtnInsideProfile(true));
        Routes.Answer("profile/collectables_wall", static (_, _) => PlayerProfileHelper.ShowCollectableWallPopup(SignedIn.User?.id ?? 0));
    }
}
