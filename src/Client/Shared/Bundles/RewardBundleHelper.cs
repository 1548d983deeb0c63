using Quorzel.Helpers;
using Quorzel.Models;
using AppliesOn = Quorzel.ItemsHelpers.AppliesOn;

namespace Quorzel;

/// <summary>Pictures and texts for what a bundle of the older form holds.</summary>
public static class RewardBundleHelper
{
    /// <summary>Calls back once, and at once for a bundle without items. Items that cannot be had are left out.</summary>
    /// <param name="ReduceToOneReward">Only the first reward, or none of an empty bundle.</param>
    /// <param name="applyRTL">Whether experience is ready for a label, or as typed.</param>
    public static void RenderInfo(
        RewardBundle rewardBundle,
        Action<RewardBundleRenderInfo?>? callback,
        bool ReduceToOneReward = false,
        bool applyRTL = true
    )
    {
        var info = new RewardBundleRenderInfo();
        if (rewardBundle.ContainsTokens())
            info.rewardVitals.Add(GetTokenRewardInfo(rewardBundle.tokens));
        if (rewardBundle.ContainsZorva())
            info.rewardVitals.Add(GetZorvaRewardInfo(rewardBundle.zorva_days));
        if (rewardBundle.ContainsXPs())
            info.rewardVitals.Add(GetXpsRewardInfo(rewardBundle, rewardBundle.xps, applyRTL));
        rewardBundle.GetItemsWithDetails(found =>
        {
            foreach (var (item, details) in found)
            {
                if (details != null)
                    info.rewardItems.Add(Render(item, details));
            }
            callback?.Invoke(ReduceToOneReward ? RewardBundleHelper.ReduceToOneReward(info) : info);
        });
    }

    /// <summary>Shows the first reward alone, if there is one, as long as the picture is there.</summary>
    public static void RenderFirst(RewardBundle bundle, Image picture, Action<RewardTextInfo> tell) =>
        RenderInfo(
            bundle,
            info =>
            {
                if (picture == null || info is null)
                    return;
                if (info.rewardVitals is [var vital, ..])
                {
                    ImageLoader.RenderImage(picture, vital.itemSprite!);
                    tell(vital.textInfo);
                }
                else if (info.rewardItems is [var item, ..])
                {
                    ImageLoader.LoadSpriteToTarget(item.itemImageUrl, picture);
                    tell(item.textInfo);
                }
            },
            ReduceToOneReward: true
        );

    public static VitalsRenderInfo GetTokenRewardInfo(int? amount) =>
        new(
            VitalsRenderInfo.Type.Tokens,
            QuorzelBundleHelper.Icon(QuorzelBundleHelper.TokensIcon),
            new(I18n.T("tokens_amount", "AMOUNT", QuorzelBundleHelper.Digits(amount)), amount: amount ?? 0)
        );

    public static VitalsRenderInfo GetZorvaRewardInfo(int? amount) =>
        new(
            VitalsRenderInfo.Type.Zorva,
            QuorzelBundleHelper.Icon(QuorzelBundleHelper.ZorvaIcon),
            new(I18n.T("zorva_days", "DAYS", QuorzelBundleHelper.Digits(amount), count: amount ?? 0), amount: amount ?? 0)
        );

    public static VitalsRenderInfo GetXpsRewardInfo(RewardBundle bundle, int? amount, bool applyRTL = true) =>
        new(
            VitalsRenderInfo.Type.XP,
            QuorzelBundleHelper.Icon(QuorzelBundleHelper.XpsIcon),
            new(
                I18n.T("xps_amount", "AMOUNT", QuorzelBundleHelper.Digits(amount), applyRTL: applyRTL, count: amount ?? 0),
                quantity: amount ?? 0,
                amount: amount ?? 0
            )
        )
        {
            hasXpsMultipliers = bundle.HasXPMultipliers(),
            hasZorvaMultipliers = bundle.HasZorvaMultipliers(),
            xps_multipliers = bundle.xps_multipliers,
        };

    /// <summary>In gold, with a tag. Empty for no days.</summary>
    public static string GetRewardDurationText(float? days) => days > 0 ? $"<color=#F7B900>{TimeHelper.GetDurationText(days)}</color>" : "";

    /// <summary>The first reward alone, or none of an empty bundle.</summary>
    public static RewardBundleRenderInfo? ReduceToOneReward(RewardBundleRenderInfo renderInfo) =>
        renderInfo switch
        {
            { rewardVitals: [var vital, ..] } => new() { rewardVitals = [vital] },
            { rewardItems: [var item, ..] } => new() { rewardItems = [item] },
            _ => null,
        };

    /// <summary>What the second bundle gives beyond the first, in the first's own first reward.</summary>
    public static string GetAdditionalRewardBundleText(RewardBundle rewardBundle, RewardBundle additionalReward)
    {
        if (rewardBundle.ContainsTokens())
            return GetTokenRewardInfo(additionalReward.tokens - rewardBundle.tokens).textInfo.itemName;
        if (rewardBundle.ContainsZorva())
            return GetRewardDurationText(additionalReward.zorva_days - rewardBundle.zorva_days);
        if (rewardBundle.ContainsXPs())
            return GetXpsRewardInfo(additionalReward, additionalReward.xps - rewardBundle.xps).textInfo.itemName;
        if (rewardBundle.mini_items is not [var first, ..])
            return "";
        var (main, additional) = (Find(rewardBundle), Find(additionalReward));
        return additional?.amount - main?.amount is { } more and > 0
            ? QuorzelBundleHelper.Digits(more)
            : GetRewardDurationText(additional?.duration_days - main?.duration_days);

        ItemDetails? Find(RewardBundle bundle) => bundle.items_details?.Find(line => line.id == first.id);
    }

    static ItemRenderInfo Render(Item item, ItemDetails details) =>
        new(
            QuorzelBundleHelper.ImageOf(item),
            item.applies_on,
            new(
                item.applies_on == AppliesOn.Emote ? I18n.T("store.tabs.my_emote") : item.GetName(),
                QuorzelBundleHelper.AboutItem(item, GetRewardDurationText(details.duration_days)),
                quantity: details.amount ?? 1
            ),
            item
        );
}
