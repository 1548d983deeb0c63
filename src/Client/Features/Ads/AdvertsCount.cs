[assembly: Quorzel.Entry<Quorzel.AdvertsCount>]

namespace Quorzel;

/// <summary>Adverts that pay tokens in the store, until one has paid.</summary>
sealed class AdvertsCount : TabCount
{
    public override string Tab => "Store";

    public override int Count =>
        SignedIn.Settings is { advertisements_count: > 0 and var count }
        && UniduxWrapper.State.GetState<StoreState>().storeAdsBanner is not { advertisements: null or [] }
        && AdsHelper.IsRewardedAdsEnabled()
            ? count
            : 0;
}
