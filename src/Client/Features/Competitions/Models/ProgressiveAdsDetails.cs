namespace Quorzel.Models;

/// <summary>Ads needed and watched to enter a competition.</summary>
public class ProgressiveAdsDetails
{
    public int max_views;
    public int current_views;
}
