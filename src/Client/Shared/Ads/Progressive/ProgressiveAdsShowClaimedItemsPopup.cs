/*
 * Presents a paid bundle step by step and offers the button to take it only at the end. Show opens
 * the popup, and InitializePopup waits for the item details before it starts the Reveal routine.
 * Reveal goes through tokens, zorva and experience, then through the items, and lets Swell pace
 * each step. Experience with multipliers also starts a count in Points, which holds up the
 * sequence until it reports its end.
 */
using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Ads.ProgressiveAds.ProgressiveAdsShowClaimedItemsPopup>(
    Quorzel.Ads.ProgressiveAds.ProgressiveAdsShowClaimedItemsPopup.Path
)]

namespace Quorzel.Ads.ProgressiveAds;

/// <summary>Shows one after another what adverts have paid, and counts experience up through its multipliers.</summary>
sealed class ProgressiveAdsShowClaimedItemsPopup : Component, ITemplate
{
    public const string Path = "Offers/ProgressiveAdsOffers/ProgressiveAdsShowClaimedItemsPopup";

    const string ID = "progressive_ads_claimed_items_popup";
    const float PictureSize = 420;
    /// <summary>
    /// In seconds. Each has to stay above the 1 second of movement in Swell, or the next picture
    /// would come while the last one still scales.
    /// </summary>
    const double Each = 2,
        Rest = 1;

    public required RewardPicture Picture { get; init; }
    public required Label itemInfoText { get; init; }
    public required MultipliedPoints Points { get; init; }
    public required QuorzelGenericButton closeBtn { get; init; }

    public static void Show(RewardBundle reward) =>
        PopupsScheduler
            .Show<ProgressiveAdsShowClaimedItemsPopup>(
                new BasePopup(ID)
                {
                    TemplatePath = Path,
                    OpenAnimation = new(),
                    CloseBackground = false,
                    CloseButton = false,
                }
            )
            ?.InitializePopup(reward);

    public static SceneObject Build()
    {
        var (picture, text, points) = (RewardPicture.Build(PictureSize), Theme.Display3.Label(Theme.BrassLight), MultipliedPoints.Build());
        picture.Components.Add(new LayoutElement { PreferredHeight = PictureSize });
        // Starts hidden, and Reveal shows it last. Show turns off the popup's own ways to close,
        // so this button is the one offered to the player.
        var close = new GenericButton("Take")
        {
            Surface = Theme.Buttons.Play,
            Term = "rewards.take",
            Object = { ActiveSelf = false },
            Clicked = { static () => PopupsScheduler.Dismiss(ID) },
        };
        return new PopupPanel("ClaimedItems", "gifts")
        {
            Components =
            {
                new ProgressiveAdsShowClaimedItemsPopup
                {
                    Picture = picture.Get<RewardPicture>()!,
                    itemInfoText = text,
                    Points = points.Get<MultipliedPoints>()!,
                    closeBtn = close.Component,
                },
            },
            Children = { PopupPanel.Header("ads.yours"), picture, new Words("Text", text), points, close },
        };
    }

    void InitializePopup(RewardBundle reward) =>
        reward.GetItemsWithDetails(items =>
        {
            // The details come by callback, perhaps after the popup was destroyed; no routine may
            // start on it then.
            if (this != null)
                StartRoutine(Reveal(reward, items));
        });

    IEnumerator<Wait> Reveal(RewardBundle reward, List<(Item Item, ItemDetails? Details)> items)
    {
        // Gathered first so that one loop can show all three kinds; the order of adding is the
        // order on screen.
        List<VitalsRenderInfo> vitals = [];
        if (reward.ContainsTokens())
            vitals.Add(RewardBundleHelper.GetTokenRewardInfo(reward.tokens));
        if (reward.ContainsZorva())
            vitals.Add(RewardBundleHelper.GetZorvaRewardInfo(reward.zorva_days));
        if (reward.ContainsXPs())
            vitals.Add(RewardBundleHelper.GetXpsRewardInfo(reward, reward.xps));
        foreach (var vital in vitals)
        {
            Picture.Show(vital.itemSprite);
            itemInfoText.Text = vital.textInfo.itemName;
            // The callback below captures this variable and clears it when the count ends, which
            // is what the loop waits for. It is set before the count starts, so even a callback
            // that came at once would not be overwritten.
            var isCounting = vital.type == VitalsRenderInfo.Type.XP && reward.HasMultipliers();
            if (isCounting)
                Points.Count(itemInfoText, reward.xps ?? 0, reward.xps_multipliers!, () => isCounting = false);
            // A count that ends within these 2 seconds has cleared the flag already, and the loop
            // moves on without a further pause.
            yield return StartRoutine(Swell());
            if (!isCounting)
                continue;
            // It would count on over what comes next.
            yield return Wait.Until(() => !isCounting);
            // Leaves the final sum on view for a moment before the next picture replaces it.
            yield return Wait.Seconds(Rest);
            Points.Stop();
        }
        foreach (var (item, details) in items)
        {
            Picture.Show(item);
            // Missing details pass null as the duration. The line break is added only if a text
            // comes back, so an item without one shows its name and amount alone.
            var lasts = TimeHelper.GetDurationText(details?.duration_days);
            itemInfoText.Text = item.GetNameWithAmount(1) + (lasts == "" ? "" : "\n" + lasts);
            yield return StartRoutine(Swell());
        }
        // Two vitals and three items without a count take 5 × 2 = 10 seconds to get here; a bundle
        // with nothing to show gets here at once.
        closeBtn.Object.SetActive(true);
    }

    IEnumerator<Wait> Swell()
    {
        // Growing takes 0.5 seconds, and its completion starts the 0.5 seconds of shrinking. The
        // wait runs beside them by its own time, so the picture then stands still for about the
        // second half of it.
        Picture.Transform.ScaleTo(1.2f, 0.5).OnComplete(() => Picture.Transform.ScaleTo(1, 0.5));
        yield return Wait.Seconds(Each);
    }
}
