using System.Globalization;
using System.Text.RegularExpressions;
using Quorzel.Ads.ProgressiveAds;
using Quorzel.Interface;
using Quorzel.Models;
using static Quorzel.GameEventsHelper;

namespace Quorzel;

/// <summary>Below a prize that waits to be taken: what watching adverts adds to it. After the last one both are taken as one.</summary>
sealed partial class EventPrizesAdsButtonRenderer : Component
{
    GameEvent.EventsAdditionalPrize? prize;
    Action? raised;
    bool eligableToClaim;

    public required Label numericAmountText { get; init; }
    public required Label rewardText { get; init; }
    public required ProgressiveAdsRewardButton progressiveAdsRewardButton { get; init; }

    public static SceneObject Build()
    {
        var (amount, reward, button) = (
            Theme.Title1.Label(Theme.BrassLight),
            Theme.Title3.Label(Theme.Ivory),
            ProgressiveAdsRewardButton.Build("WatchForMore")
        );
        (amount.Wraps, reward.Wraps, button.Surface) = (false, false, Theme.Buttons.Green);
        return new Column("MoreForAdverts", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Components =
            {
                new EventPrizesAdsButtonRenderer
                {
                    numericAmountText = amount,
                    rewardText = reward,
                    progressiveAdsRewardButton = button.Object.Get<ProgressiveAdsRewardButton>()!,
                },
            },
            Children =
            {
                new Row("More", Theme.Space.Step, Alignment.MiddleCenter)
                {
                    Children =
                    {
                        new SceneObject("Amount") { Components = { amount } },
                        new SceneObject("Reward") { Components = { reward } },
                    },
                },
                button,
            },
        };
    }

    /// <summary>Not where hearts come first, or where the player chooses.</summary>
    public bool ProgressiveAdsAvailable(int level) =>
        Find(level) is { available: true, progressive_ads_details: not null, reward_bundle: not null }
        && GetRewardBundleCount(level) == 1
        && GetPrizesListInRewardBundle(level, 0)
            is [(PrizesTypes.Tokens or PrizesTypes.Zorva or PrizesTypes.XP or PrizesTypes.Items, _), ..];

    public bool AdsPrizeForLevelClaimed(int level) => Find(level) is { claimed: true };

    public void InitializeAdsButton(int level, GameEventPrizes gameEventPrizesInstance, bool isLastLevel)
    {
        eligableToClaim = false;
        if (!ProgressiveAdsAvailable(level))
            return;
        prize = Find(level)!;
        raised = () => gameEventPrizesInstance.ShowClaimdPrize(level, isLastLevel, isRaised: true);
        (numericAmountText.Text, rewardText.Text) = Part(TellRaise(level, prize.reward_bundle!));
        Object.SetActive(true);
        progressiveAdsRewardButton.Initialize(
            prize.progressive_ads_details!,
            reward: null,
            CooldownTimerPlacement.EventPrizes,
            onEligibleToClaim: OnRequirementsMet
        );
    }

    /// <summary>Shows what was added as a part of the level's own prize.</summary>
    public void UpdateOriginalPrizeValue(int level)
    {
        if (Find(level) is not { reward_bundle: { } more } added)
            return;
        // However often the level is looked at, it is added once.
        added.reward_bundle = null;
        RaisePrize(level, more);
    }

    /// <summary>Takes both prizes, if the adverts were watched.</summary>
    public bool OnClaimButtonPressed()
    {
        if (eligableToClaim)
            GameEventActions.ClaimAdsPrize(prize!.progressive_ads_details!.module_id);
        return eligableToClaim;
    }

    /// <summary>The number stands out, with a plus where reading begins.</summary>
    internal static (string Amount, string Reward) Part(string text)
    {
        var (plain, isRtl) = (Tag().Replace(text, ""), I18n.IsCurrentLangRTL());
        var number = string.Concat(plain.Where(char.IsAsciiDigit));
        var reward = number == "" ? plain : plain.Replace(number, "", StringComparison.Ordinal).Trim();
        if (!isRtl)
            reward = CultureInfo.GetCultureInfo("en-US").TextInfo.ToTitleCase(reward);
        return number == "" ? ("", isRtl ? reward + "+" : "+" + reward) : (isRtl ? number + "+" : "+" + number, reward);
    }

    void OnRequirementsMet()
    {
        eligableToClaim = true;
        UpdateOriginalPrizeValue(prize!.level);
        raised!();
    }

    static GameEvent.EventsAdditionalPrize? Find(int level) =>
        UniduxWrapper.State.GetState<GameEventState>().currentEvent?.ads_prizes?.Find(prize => prize.level == level);

    /// <summary>Colours have digits, too.</summary>
    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();
}
