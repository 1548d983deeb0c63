using FM;
using Quorzel.Ads;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>What lives for the whole run, whichever screens come and go.</summary>
static class Services
{
    const int DaysBeforeRating = 3;

    /// <summary>A start scene that is loaded again finds them there.</summary>
    public static void Start()
    {
        if (AppInit.Instance != null)
            return;
        Component[] services =
        [
            new UniduxWrapper(),
            new AppInit(),
            new BackButtonManager(),
            new DeepLink(),
            new VarduneWebSocket(),
            new MaxAdsController(),
            new InterstitialAdsController(),
            new AudioMobInit(),
            new PopupsPathsAssets(),
            new RateBox { installDays = DaysBeforeRating },
        ];
        foreach (var service in services)
            Scenes.Keep(Scenes.Place(new SceneObject(service.GetType().Name) { Components = { service } }));
    }
}
