using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.ReferralProgression.Scripts;

namespace Quorzel.Referrals.Scripts;

/// <summary>Marks the way to the road of invitations as new, until its explanation has been closed once.</summary>
static class ReferralsSocialViewButton
{
    const float TagSize = 64;

    public static void Mark(GenericButton button)
    {
        if (!ReferralProgressionPopupsHelper.FeatureEnabled() || !ReferralProgressionPopupsHelper.ShouldShowOnBoarding())
            return;
        var tag = NewTagAnimatedBadge.Build("New", TagSize);
        tag.Transform.AnchorMin = tag.Transform.AnchorMax = new(1);
        button.Children.Add(tag);
    }
}
