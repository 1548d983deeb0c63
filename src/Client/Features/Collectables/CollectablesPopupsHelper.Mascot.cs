/*
 * Shows the mascot with a tooltip, for guiding a player through the collections. The one method
 * packs its arguments into a popup and either shows it at once or puts it in the queue.
 */
using System.Numerics;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

namespace Quorzel.Collectables.Helpers;

public static partial class CollectablesPopupsHelper
{
    /// <summary>
    /// One id serves for the mascot wherever he points, so code elsewhere can dismiss him, or ask
    /// whether he is queued, without knowing which tip he gives.
    /// </summary>
    public const string MascotPopup = "kelvo_onboarding_popup";

    /// <summary>Has the mascot point at something.</summary>
    /// <param name="toolTipMessage">A term, like the title.</param>
    /// <param name="showAction">Called once he is seen, which takes a while for one that is enqueued.</param>
    public static void RenderKelvoOnBoardingPopup(
        Transform? parent,
        string toolTipMessage,
        OnBoardingPopup.KelvoOrientation orientation,
        bool closeable = false,
        Action? dismissAction = null,
        bool flipped = false,
        bool withBackground = false,
        bool inverseTooltip = false,
        Vector2 toolTipPosition = default,
        Vector2 offset = default,
        string title = "",
        bool enqueue = false,
        Action? showAction = null
    )
    {
        // The background is black at alpha 175 of 255, about 69 percent opaque, or wholly
        // transparent. Closing by a tap on it depends on closeable alone, not on whether it is
        // visible.
        var popup = new BasePopup<OnBoardingPopupParameters>(MascotPopup)
        {
            TemplatePath = Folder + "OnBoardingKelvo",
            CloseBackground = closeable,
            CloseButton = false,
            BackgroundColor = withBackground ? SKColors.Black.WithAlpha(175) : SKColors.Transparent,
            OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
            DismissAnimation = new(PopupAnimation.PopupAnimationTween.None),
            Parameters =
            {
                Parent = parent,
                ToolTipMessage = toolTipMessage,
                Orientation = orientation,
                ToolTipPosition = toolTipPosition,
                Offset = offset,
                Flipped = flipped,
                InverseTooltip = inverseTooltip,
                Title = title,
                ShowAction = showAction,
                DismissAction = dismissAction,
            },
        };
        // Showing at once is the default; a caller has to ask for the queue.
        if (enqueue)
            PopupsScheduler.Enqueue(popup);
        else
            PopupsScheduler.Show(popup);
    }
}
