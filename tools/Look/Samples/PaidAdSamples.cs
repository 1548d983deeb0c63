/*
 * Offers named samples of rewarded-advert screens, from a banner and token popups to event prizes,
 * revival hearts and a tune panel. All maps each name to an action, so a screen is built when its
 * action is called and not when the table is read. Small helpers supply made-up amounts. The two
 * event helpers first dispatch a game event to the shared store and then open a view that is
 * handed no event data beyond a level or a template, so the dispatch has to come first.
 */
using Quorzel.Ads;
using Quorzel.Ads.ProgressiveAds;
using Quorzel.Interface;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<PaidAdSamples>]

namespace Quorzel.Look;

/// <summary>What adverts are watched for.</summary>
sealed class PaidAdSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["advert_banner"] = () =>
            {
                // The banner is not a popup, so it gets a column of its own that centres it and
                // keeps the screen margin around it.
                var column = new SceneObject("Column")
                {
                    Components =
                    {
                        new VerticalGroup
                        {
                            Padding = new(Theme.Space.ScreenMargin),
                            Alignment = Alignment.MiddleCenter,
                            ExpandsWidth = true,
                        },
                    },
                    Children = { RewardedAdsBanner.Build(new() { tokens = 250, banner_url = "https://pictures.example/b.png" }) },
                };
                column.Transform.Fill();
                // The canvas is looked up by name and must already be in the scene; a missing one
                // fails here.
                Scenes.Find("LightBoxCanvas")!.Children.Add(column);
            },
            ["advert_tokens"] = () =>
                PopupsScheduler.Show<RedeemTokens>(new BasePopup("r") { TemplatePath = "RewardedAds/RedeemTokens" })!.Show(250),
            ["advert_reward"] = () => ProgressiveAdsShowClaimedItemsPopup.Show(new() { tokens = 400 }),
            ["advert_progress"] = () => ShowProgress(1, new() { tokens = 600 }),
            ["advert_progress_claim"] = () =>
            {
                // Three views of the three that ShowProgress allows make the progress complete.
                // The popup must be open before the claim button is asked for, and both calls use
                // the id "p".
                ShowProgress(3, new() { tokens = 600 });
                ProgressiveAdsRewardProgressPopup.ShowClaimButton("p");
            },
            ["advert_event_prize"] = ShowEventPrize,
            ["advert_tune"] = PlayTune,
            ["advert_tune_at_table"] = () =>
            {
                // The table comes first and the tune follows through a delayed call, so the panel
                // appears over a table already open. This needs a live GameEventManager.
                BalootSamples.All["baloot_buy"]();
                GameEventManager.instance!.CallLater(PlayTune, 0.5);
            },
            ["advert_hearts"] = () => ShowHearts(1),
            ["advert_hearts_claim"] = () => ShowHearts(3),
        };

    /// <summary>
    /// The clip is silence: 44100 * 10 zero samples at a rate of 44100 last ten seconds if there is
    /// one channel.
    /// </summary>
    static void PlayTune() =>
        HouseTunePanel.Show(
            new() { title = I18n.IsCurrentLangRTL() ? "سوق الليل مفتوح" : "The night market is open" },
            SoundClip.FromSamples("tune", new float[44100 * 10], 44100),
            static _ => { }
        );

    static void ShowProgress(int views, RewardBundle reward) =>
        ProgressiveAdsRewardProgressPopup.Show(
            "p",
            new() { max_views = 3, current_views = views },
            reward,
            CooldownTimerPlacement.Offers,
            static () => { }
        );

    static void ShowEventPrize()
    {
        // The key "2" in the level bundles, the prize's level and the level passed to
        // ShowClaimdPrize below have to agree, or the prize asked for is not in the event.
        UniduxWrapper.Dispatch(
            GameEventReducer.ActionCreator.UpdateCurrentGameEvent(
                new()
                {
                    id = 1,
                    levels_reward_bundles = new()
                    {
                        ["2"] = new Newtonsoft.Json.Linq.JArray(new Newtonsoft.Json.Linq.JObject { ["tokens"] = 200 }),
                    },
                    ads_prizes =
                    [
                        new()
                        {
                            level = 2,
                            available = true,
                            reward_bundle = new() { tokens = 300 },
                            progressive_ads_details = new() { max_views = 3, current_views = 1 },
                        },
                    ],
                }
            )
        );
        var prizes = GameEventPrizes.Build();
        // The view joins the canvas before its component is told to show the prize.
        PopupsScheduler.LBCanvas.Object.Children.Add(prizes);
        prizes.Get<GameEventPrizes>()!.ShowClaimdPrize(2, lastLevel: false);
    }

    static void ShowHearts(int views)
    {
        // Sets the terms of revival: three lives for adverts, or 300 tokens.
        UniduxWrapper.Dispatch(
            GameEventReducer.ActionCreator.UpdateCurrentGameEvent(
                new()
                {
                    id = 1,
                    ads_revival_lives = 3,
                    tokens_revival_allowed = true,
                    revival_cost = 300,
                }
            )
        );
        // The player's own progress is a separate dispatch with the same id as the event. With
        // views at 1 two adverts remain; at 3 the maximum is reached.
        UniduxWrapper.Dispatch(
            GameEventReducer.ActionCreator.UpdateCurrentEventUser(
                new()
                {
                    id = 1,
                    progressive_ads_details = new() { max_views = 3, current_views = views },
                }
            )
        );
        PopupsScheduler.Show(new BasePopup("h") { TemplatePath = "GameEvents/WatchAdsToRenewLivesPopup" });
    }
}
