[assembly: Quorzel.Entry<Quorzel.Ads.StartAudioAds>]

namespace Quorzel.Ads;

sealed class StartAudioAds : AfterSignIn
{
    public override void Run() => AudioMobInit.Instance?.Run();
}
