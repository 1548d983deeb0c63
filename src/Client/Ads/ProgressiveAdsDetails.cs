namespace Quorzel.Ads;

/// <summary>Ads needed and watched towards a reward.</summary>
public class ProgressiveAdsDetails
{
    public string? module_type;
    public int module_id;
    public int max_views;
    public int current_views;
}
