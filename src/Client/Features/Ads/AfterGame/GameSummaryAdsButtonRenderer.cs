/*
 * Draws the reward that the store offers after a game, with a button that counts the adverts
 * watched towards it. Build lays out the row, and Render fills it both from there and whenever the
 * offer in the store changes. Once the adverts are done, the button calls RedeemReward, which asks
 * the server for the reward and clears the offer. The fields shown and game remember what was
 * drawn and for which game, so a rebuilt summary keeps its offer and a later game does not inherit
 * it.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Ads.ProgressiveAds;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.Ads.GameSummaryAdsButtonRenderer>(order: 15)]

namespace Quorzel.Ads;

/// <summary>What the last game offers for watching adverts. The offer ends with the summary.</summary>
sealed class GameSummaryAdsButtonRenderer : SummaryPanel
{
    const string Loading = "loading_popup";
    const float PictureSize = 112;

    /// <summary>
    /// Starts out transparent, so that no blank square is seen before the reward's picture is
    /// there.
    /// </summary>
    readonly Image itemImage = new()
    {
        KeepsProportions = true,
        TakesRays = false,
        Color = SkiaSharp.SKColors.Transparent,
    };
    readonly Label itemNameText = Theme.Title3.Label(Theme.BrassLight);
    readonly AdvertButton button = ProgressiveAdsRewardButton.Build("WatchForReward");
    /// <summary>
    /// Set together in Render, and null until an offer has been drawn.
    /// </summary>
    GameSummaryRewardedAdsDetails? shown;
    long? game;

    public override string Key => "post_game_ads";

    /// <summary>
    /// Asks only whether there is an offer; Render is stricter and also wants a reward and advert
    /// details.
    /// </summary>
    public override bool IsOffered => Offer is not null;

    static GameSummaryRewardedAdsDetails? Offer => UniduxWrapper.State.GetState<AdsState>().gameSummaryRewardedAdsDetails;

    public override SceneObject Build()
    {
        button.Surface = Theme.Buttons.Green;
        (button.Width, button.Height, itemNameText.Wraps) = (260, Theme.Space.TouchTarget, false);
        var panel = new Row("Offer", Theme.Space.BetweenBlocks)
        {
            Padding = new(Theme.Space.BetweenBlocks, 8),
            Components = { Theme.ChosenRow.Image(Theme.Radius.Panel) },
            Children =
            {
                new Artwork("Picture", itemImage, PictureSize),
                new Column("Texts", 4)
                {
                    ExpandsWidth = true,
                    Components =
                    {
                        new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
                    },
                    Children =
                    {
                        new Words("Reward", itemNameText, atStart: true),
                        new Words("How", Theme.Body2, Theme.Ivory, atStart: true, wraps: true) { Term = "ads.how" },
                    },
                },
                button,
            },
        };
        // Has to come after the row is made: Render gives up while the button has no parent.
        Render();
        return panel;
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            static _ => Offer,
            _ =>
            {
                Refresh();
                Render();
            }
        );

    /// <summary>The summary is also built anew when the window is turned.</summary>
    protected override void WhenDestroyed()
    {
        // An offer drawn in game 41 is cleared if the current game is 42 by now, but kept if it is
        // still 41, as when the window is turned. If nothing was drawn, the store is left alone.
        if (shown is not null && GameStore.GameID != game)
            UniduxWrapper.Dispatch(AdsReducer.ActionCreator.ClearExistingGameSummaryAdsDetails());
    }

    void Render()
    {
        // Stops on an incomplete offer, on the one already drawn, and before Build has placed the
        // button. The second test also keeps the event below from being logged twice for one
        // offer, since Build and the store both lead here.
        if (
            Offer is not { reward_bundle: { } reward, progressive_ads_details: { } adverts } offer
            || offer == shown
            || button.Object.Parent is null
        )
            return;
        (shown, game) = (offer, GameStore.GameID);
        RewardBundleHelper.RenderFirst(reward, itemImage, text => itemNameText.Text = text.itemName);
        // RedeemReward is handed over as a callback, so this class does not follow the progress of
        // the adverts itself.
        button.Object.Get<ProgressiveAdsRewardButton>()!.Initialize(adverts, reward, CooldownTimerPlacement.PostGameRewards, RedeemReward);
        QuorzelHandlers.VarduneLog("post_game_progressive_ads_button_shown", new() { ["post_game_reward_bundle_id"] = offer.id });
    }

    void RedeemReward()
    {
        // Redeems what was drawn, not what the store holds by now.
        if (shown is not { progressive_ads_details: { } adverts })
            return;
        // The player can close this popup neither by its background nor by a button, so both the
        // answer and the failure below have to dismiss it.
        PopupsScheduler.Show(
            new BasePopup(Loading)
            {
                TemplatePath = "LoadingPopup",
                CloseBackground = false,
                CloseButton = false,
            }
        );
        QuorzelAPI.Ask(
            "post",
            "progressive_ads_reward_bundles/redeem",
            new()
            {
                ["game_type"] = GameStore.GameType(),
                ["game_module"] = GameStore.GetGameModuleName(),
                ["module"] = new JObject { ["module_type"] = "PostGameRewardBundle", ["module_id"] = adverts.module_id },
            },
            answer =>
            {
                PopupsScheduler.Dismiss(Loading);
                PopupsScheduler.Dismiss(ProgressiveAdsRewardButton.Progress);
                // The offer ends with the answer, even if that holds no bundle to show. A failed
                // request leaves it in the store, so it is not lost.
                UniduxWrapper.Dispatch(AdsReducer.ActionCreator.ClearExistingGameSummaryAdsDetails());
                // The answer is read in the same shape as the offer; only its bundle is used, for
                // the popup of claimed items.
                if (Json.Read<GameSummaryRewardedAdsDetails>(answer)?.reward_bundle is { } reward)
                    ProgressiveAdsShowClaimedItemsPopup.Show(reward);
            },
            onFailure: () => PopupsScheduler.Dismiss(Loading)
        );
    }
}
