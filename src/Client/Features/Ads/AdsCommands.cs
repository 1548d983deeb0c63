/*
 * Registers, at load, the handlers for two advert messages: one stores the offer that follows a
 * game, the other starts an advert at once.
 */
[assembly: AtLoad<Quorzel.Ads.AdsCommands>]

namespace Quorzel.Ads;

abstract class AdsCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("show_post_game_progressive_ad", frame =>
        {
            var details = Json.Read<GameSummaryRewardedAdsDetails>(frame[1])!;
            // Set whatever the message said, so each offer enters the store as not yet shown.
            details.shown = false;
            UniduxWrapper.Dispatch(AdsReducer.ActionCreator.UpdateGameSummaryRewardedAdsDetails(details));
        });
        MuxReceiver.Handle("show_ad", frame =>
        {
            // A video must also be an interstitial; other kinds are passed over, as is an advert
            // whose controller does not exist.
            if (frame[2]["type"].ToText() == "audio")
                AudioMobInit.Instance?.ShowAd(frame);
            else if (frame[2]["type"].ToText() == "video" && frame[2]["category"].ToText() == "interstitial")
                InterstitialAdsController.Instance?.ShowInterstitialAd(frame);
        });
    }
}
