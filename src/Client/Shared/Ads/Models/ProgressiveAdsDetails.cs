/*
 * Counts the views towards a reward, starting empty or from the numbers of an offer.
 */
using Quorzel.Models;

namespace Quorzel.Ads;

/// <summary>Ads needed and watched towards a reward.</summary>
public class ProgressiveAdsDetails
{
    public string? module_type;
    public int module_id;
    public int max_views;
    public int current_views;

    public ProgressiveAdsDetails() { }

    public ProgressiveAdsDetails(Offer.ProgressiveAdsDetails offer)
    {
        // An offer without a maximum gets 0, which passes for complete wherever current_views >=
        // max_views is asked.
        max_views = offer.max_views ?? 0;
        current_views = offer.current_views;
    }

    public ProgressiveAdsDetails Clone() => (ProgressiveAdsDetails)MemberwiseClone();
}
