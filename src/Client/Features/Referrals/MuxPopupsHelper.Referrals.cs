using Quorzel.Shared.UI.Popups.ReferralProgression.Models;
using Quorzel.Shared.UI.Popups.ReferralProgression.Scripts;

namespace Quorzel.Shared.UI.Popups.Core.Helpers;

public static partial class MuxPopupsHelper
{
    /// <summary>The road as it is now that a friend has brought the player further.</summary>
    public static void EnqueueReferralProgressionPopup(ReferralProgressionDetails referralProgression) =>
        PopupsScheduler.Enqueue(
            new BasePopup<ReferralProgressionPopupParameters>(ReferralProgressionPopupRenderer.ID)
            {
                TemplatePath = ReferralProgressionPopupRenderer.Path,
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDownChildContainer),
                BlurBackground = true,
                SnoozeOptions = new(),
                Parameters = new() { Details = referralProgression },
            }
        );
}
