[assembly: Quorzel.Entry<Quorzel.Ads.StartAdverts>]

namespace Quorzel.Ads;

sealed class StartAdverts : AfterSignIn
{
    public override void Run() => MaxAdsController.Instance?.Run().Forget();
}
