using Quorzel.Ads.ProgressiveAds;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.WatchAdsToRenewLivesPopup>("GameEvents/WatchAdsToRenewLivesPopup")]

namespace Quorzel;

/// <summary>New hearts for an event: for adverts, or where the event allows it for tokens.</summary>
sealed class WatchAdsToRenewLivesPopup : ProgressiveAdsPlacement, ITemplate
{
    const string ID = "renew_lives_with_ads_popup";

    public required LocalizedText livesLocalizationParam { get; init; }
    public required LocalizedText Message { get; init; }
    public required ProgressBar progressiveAdsFillBar { get; init; }
    public required AdvertButton showAdBtn { get; init; }
    public required GenericButton buyNowBtn { get; init; }
    public required GenericButton claimBtn { get; init; }

    static GameEvent? Event => UniduxWrapper.State.GetState<GameEventState>().currentEvent;

    static GameEventUser? User => UniduxWrapper.State.GetState<GameEventState>().currentUser;

    public static SceneObject Build()
    {
        var (lives, message, bar) = (
            new LocalizedText { Term = "game_event.ads.lives" },
            new LocalizedText { Term = "game_event.ads.choice" },
            new ProgressBar("Views")
        );
        var (watch, buy, claim) = (
            new AdvertButton("Watch") { Surface = Theme.Buttons.Green },
            new GenericButton("Buy") { Surface = Theme.Buttons.Outline, Icon = "coin" },
            new GenericButton("Claim")
            {
                Surface = Theme.Buttons.Play,
                Term = "ads.claim",
                Object = { ActiveSelf = false },
            }
        );
        return new PopupPanel("RenewLives", "heart-full")
        {
            Components =
            {
                new WatchAdsToRenewLivesPopup
                {
                    livesLocalizationParam = lives,
                    Message = message,
                    progressiveAdsFillBar = bar,
                    showAdBtn = watch,
                    buyNowBtn = buy,
                    claimBtn = claim,
                },
            },
            Children =
            {
                new SceneObject("Lives") { Components = { Theme.Headline1.Label(Theme.BrassLight), lives } },
                new SceneObject("Message") { Components = { Theme.Body1.Label(Theme.Ivory), message } },
                bar,
                watch,
                buy,
                claim,
            },
        };
    }

    public override int RewardRequiredViewsCount() => User?.progressive_ads_details?.max_views ?? 0;

    public override int CurrentViewsCounts() => User?.progressive_ads_details?.current_views ?? 0;

    /// <summary>The button for the hearts stands there already.</summary>
    public override void OnProgressiveAdsReceivedReward() { }

    public override void OnProgressiveAdsViewsProgress(int updatedViewsCount)
    {
        if (User is not { progressive_ads_details: { } adverts } user)
            return;
        adverts.current_views = updatedViewsCount;
        UniduxWrapper.Dispatch(GameEventReducer.ActionCreator.UpdateCurrentEventUser(user));
        UpdateProgress();
    }

    protected override void WhenStarted()
    {
        if (Event is not { } open)
            return;
        CountFor("GameEvent", open.id);
        livesLocalizationParam.SetParameter("LIVES", $"{open.ads_revival_lives}");
        livesLocalizationParam.Count = open.ads_revival_lives;
        buyNowBtn.Object.SetActive(open.tokens_revival_allowed);
        buyNowBtn.Text = open.revival_cost.Grouped();
        showAdBtn.Component.OnClick(RequestAndShow);
        buyNowBtn.Component.OnClick(BuyLivesWithTokens);
        claimBtn.Component.OnClick(() => GameEventActions.RefilHeartsByAds(open.id, User!.id));
        UpdateProgress();
    }

    void UpdateProgress()
    {
        var (current, needed) = (CurrentViewsCounts(), RewardRequiredViewsCount());
        var isComplete = current >= needed;
        progressiveAdsFillBar.Component.SetFill(current, Math.Max(1, needed), showText: false);
        showAdBtn.ShowViews(current, needed);
        showAdBtn.Object.SetActive(!isComplete);
        claimBtn.Object.SetActive(isComplete);
        buyNowBtn.Object.SetActive(!isComplete && Event is { tokens_revival_allowed: true });
        Message.Term = isComplete ? "game_event.ads.claim" : "game_event.ads.choice";
        showAdBtn.Rest(CooldownTimerPlacement.EventLives, hasViewsLeft: !isComplete);
    }

    static void BuyLivesWithTokens()
    {
        if (Event is not { } open || User is not { } user)
            return;
        PopupsScheduler.Dismiss(ID);
        if (SignedIn.User!.game_tokens >= open.revival_cost)
            GameEventActions.RefillHearts(open.id, user.id);
        else
            CommonPopupsHelper.ShowNotEnoughTokensPopup("ReviveGameEvent", open.revival_cost);
    }
}
