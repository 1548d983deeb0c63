/*
 * Runs the card of the VIP road. While enabled it follows the token balance: the first value draws
 * the milestone and starts the bar at the tokens drawn last; later ones fill it further or, when
 * the milestone has changed or the balance fell, fade over to the present milestone. A claim goes
 * to the server, moves the shared state on, starts the fade and shows the reward. The shared state
 * holds the balance and the tokens drawn last, while the milestone field is the one the card shows
 * or is fading to.
 */
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.VIPTiering;

/// <summary>The card of the VIP road: how far it is to the next milestone, and what that brings.</summary>
sealed partial class VIPTieringProgress : Component
{
    const double Filling = 2.5,
        BeforeFilling = 1,
        Fade = 0.35,
        ThemeFade = 0.7,
        BeforeReveal = 4;

    const string RewardsPopup = "vips_rewards_popup",
        InfoPopup = "vips_more_info_popup";

    Milestone milestone = new();
    float shownPoints;
    /// <summary>
    /// The first holds from the press until Rest, so no second claim starts meanwhile; the second
    /// goes back to false on every enabling.
    /// </summary>
    bool isClaiming,
        isDrawn;
    Tween? filling;

    public static bool IsOffered =>
        SignedIn.Settings is { vip_road_enabled: true }
        && SignedIn.User is { } user
        && VIPTiering.DetailsAvailable(user.id)
        && VIPTiering.Current is not null;

    static VIPTieringState Road => UniduxWrapper.State.GetState<VIPTieringState>();

    /// <summary>What the bar tells, while it moves too.</summary>
    float ShownPoints
    {
        get => shownPoints;
        set
        {
            shownPoints = value;
            // A value of 12.4 with 50 points needed gives a fill of 0.248 and the text 13/50, as
            // the moving number is rounded up. A need of zero leaves the bar empty.
            var needed = VIPTiering.PointsFromTokens(milestone.tokens_needed);
            progressbar.fillValue = needed > 0 ? value / needed : 0;
            progressBarText.Text = $"{MathF.Ceiling(value).Grouped()}/{needed.Grouped()}";
        }
    }

    bool AsksForWish => milestone.vip_request && !VIPTiering.Details!.skip_vip_request;

    protected override void WhenCreated()
    {
        claimButton.OnClick(Claim, throttleDuration: 200);
        infoButton.OnClick(ShowInfoPopup);
        crownBtn.OnClick(ShowRewardsPopup);
        foreach (
            var picture in (VIPTiering.Details?.vip_road?.milestones ?? [])
                .SelectMany(static milestone => new[] { milestone.image, milestone.points_icon })
                .Distinct()
        )
            ImageLoader.PreLoadTextureWithCache(picture, daysToCache: 3);
    }

    protected override void WhenEnabled()
    {
        isDrawn = false;
        UniduxWrapper.Follow(this, static state => state.GetState<VIPTieringState>().TokensBalance, OnTokensBalanceChange);
    }

    void OnTokensBalanceChange(long value)
    {
        if (VIPTiering.Current is not { } current)
            return;
        // Must be read before UpdateLastRenderedTokens below, which sets it to the new balance and
        // would hide the difference.
        var old = Road.LastRenderedTokens;
        var points = VIPTiering.PointsFromTokens(value);
        (pointsText.Text, pointsWord.Count) = (points.Grouped(), points);
        if (!isDrawn)
        {
            Render(current.Milestone, current.Index);
            ShownPoints = PointsTowards(old);
        }
        else if (value < old || current.Milestone.id != milestone.id)
            GoOnTo(current.Milestone, current.Index);
        if (value >= old)
            Fill(isDrawn ? BeforeFilling : BeforeFilling + 0.5);
        isDrawn = true;
        VIPTiering.UpdateLastRenderedTokens();
        RefreshButton();
    }

    void Render(Milestone next, int index)
    {
        milestone = next;
        levelText.SetParameter("level", $" {index + 1}");
        ImageLoader.LoadSpriteToTarget(next.image, milestoneImage);
        ImageLoader.LoadSpriteToTarget(next.points_icon, pointsIconImage);
        special.FadeTo(next.vip_request ? 1 : 0, ThemeFade).Ease(Ease.InOutQuint);
        // An open wish and an ordinary milestone both get the text for claiming; a wish milestone
        // whose wish was already had gets the one for going on.
        claimButton.SetText(I18n.T(next.vip_request && !AsksForWish ? "vip_road.next_button_text" : "vip_road.claim_button_text"));
        if (next.vip_request)
            return;
        var crown = crownBtn.Transform;
        Tweens.Sequence().Append(crown.ScaleTo(1.25f, 0.6).Ease(Ease.OutBack)).Append(crown.ScaleTo(1, 0.6).Ease(Ease.OutBack)).After(1.6);
    }

    /// <summary>The full bar and its milestone fade, and the next come.</summary>
    void GoOnTo(Milestone next, int index)
    {
        filling?.Kill();
        // Set before the fade starts, so that a balance that comes during it is measured against
        // the new milestone.
        milestone = next;
        Moving
            .FadeTo(0, Fade)
            .Ease(Ease.InOutQuint)
            .OnComplete(() =>
            {
                Render(next, index);
                // The bar drops to 0 while the picture is out of sight, then runs up to the
                // balance of that moment.
                ShownPoints = 0;
                Moving.FadeTo(1, Fade).Ease(Ease.InOutQuint);
                Fill(Fade);
            });
    }

    void Fill(double after)
    {
        // Two running tweens would both write ShownPoints, so the older is stopped first.
        filling?.Kill();
        filling = Tweens
            .To(
                this,
                static card => card.ShownPoints,
                static (card, points) => card.ShownPoints = points,
                PointsTowards(Road.TokensBalance),
                Filling
            )
            .Ease(Ease.InOutQuint)
            .After(after);
    }

    /// <summary>
    /// Capped before it is turned into points: with 500 tokens needed and 100 to a point, 700
    /// tokens give 5 points, not 7, and the bar ends full.
    /// </summary>
    float PointsTowards(long tokens) => VIPTiering.PointsFromTokens(Math.Min(tokens, milestone.tokens_needed));

    bool CanClaim => !isClaiming && Road.TokensBalance >= milestone.tokens_needed;

    void RefreshButton() => claimButton.interactable = CanClaim;

    void Claim()
    {
        // A button that has rested can be pressed again, though this was claimed since.
        if (!CanClaim)
            return;
        if (AsksForWish)
        {
            VIPRequestRewardPopup.Open();
            return;
        }
        var claimed = milestone;
        isClaiming = true;
        RefreshButton();
        QuorzelAPI.Ask(
            "post",
            "vip_roads/claim_milestone",
            new() { ["vip_road_milestone_id"] = claimed.id },
            onSuccess: _ =>
            {
                // The state moves on first, so that Current below gives the next milestone. This
                // changes no balance, so the follower is not what starts the fade here.
                VIPTiering.UpdateCurrentMilestone(claimed.id);
                Routines.Start(Reveal(claimed));
                if (this != null && VIPTiering.Current is { } next)
                    GoOnTo(next.Milestone, next.Index);
            },
            onFailure: Rest
        );
    }

    /// <summary>The reward is shown even when the card has gone meanwhile.</summary>
    IEnumerator<Wait> Reveal(Milestone claimed)
    {
        // With a reward the button rests for 4 + 1 = 5 seconds more; without one it is freed at
        // once.
        if (claimed.reward is { } reward)
        {
            yield return Wait.Seconds(BeforeReveal);
            QuorzelBundleClaimingPopup.Show(reward, I18n.T("vip_road.reward_claim_popup_title"));
            yield return Wait.Seconds(1);
        }
        Rest();
    }

    void Rest()
    {
        if (this == null)
            return;
        isClaiming = false;
        RefreshButton();
    }

    void ShowInfoPopup() =>
        PopupsScheduler
            .Show<VIPMoreInfoPopup>(new BasePopup(InfoPopup) { TemplatePath = "Store/VIPs/VipMoreInfoPopup" })
            ?.Init(milestone.image);

    void ShowRewardsPopup()
    {
        if (milestone.reward is { } reward)
            PopupsScheduler
                .Show<VIPRewardsPopup>(new BasePopup(RewardsPopup) { TemplatePath = "Store/VIPs/VipRewardsPopup" })
                ?.Init(reward);
    }
}
