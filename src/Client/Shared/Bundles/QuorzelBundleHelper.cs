using System.Globalization;
using Quorzel.Helpers;
using Quorzel.Models;
using AppliesOn = Quorzel.ItemsHelpers.AppliesOn;

namespace Quorzel;

/// <summary>Pictures and texts for what a bundle holds.</summary>
public static class QuorzelBundleHelper
{
    internal const string TokensIcon = "GameEvents/Icons/Tokens",
        SilverTokensIcon = "Items/silverTokens",
        ZorvaIcon = "GameEvents/Icons/Zorva",
        XpsIcon = "GameEvents/Icons/XP";

    /// <summary>Calls back once, and at once for a bundle without items. Items that cannot be had are left out.</summary>
    public static void RenderInfo(QuorzelBundle bundle, Action<QuorzelBundleRenderInfo>? callback)
    {
        var info = new QuorzelBundleRenderInfo();
        if (bundle.ContainsTokens())
            info.rewardVitals.Add(GetTokenRewardInfo(bundle.tokens));
        if (bundle.ContainsSilverTokens())
            info.rewardVitals.Add(GetSilverTokenRewardInfo(bundle.silver_tokens));
        if (bundle.ContainsZorva())
            info.rewardVitals.Add(GetZorvaRewardInfo(bundle.zorva_days));
        if (bundle.ContainsXPs())
            info.rewardVitals.Add(GetXpsRewardInfo(bundle, bundle.xps));
        ItemsHelpers.Resolve(bundle.items, QuorzelBundle.Shown, found =>
        {
            info.rewardItems = found.ConvertAll(line => new QuorzelItemRenderInfo(
                ImageOf(line.Item),
                new(NameOf(line.Item), AboutItem(line.Item, GetRewardDurationText(line.Entry.duration_days)), line.Entry.amount ?? 1)
            ));
            callback?.Invoke(info);
        });
    }

    public static QuorzelVitalsRenderInfo GetTokenRewardInfo(int? amount) =>
        new(QuorzelVitalsRenderInfo.Type.Tokens, Icon(TokensIcon), new(I18n.T("tokens"), StringHelpers.NumberFormat(amount ?? 0)));

    public static QuorzelVitalsRenderInfo GetSilverTokenRewardInfo(int? amount) =>
        new(
            QuorzelVitalsRenderInfo.Type.SilverTokens,
            Icon(SilverTokensIcon),
            new(I18n.T("silver_tokens"), StringHelpers.NumberFormat(amount ?? 0))
        );

    public static QuorzelVitalsRenderInfo GetZorvaRewardInfo(int? amount) =>
        new(
            QuorzelVitalsRenderInfo.Type.Zorva,
            Icon(ZorvaIcon),
            new(I18n.T("store.store_items.zorva"), I18n.T("zorva_days", "DAYS", Digits(amount), count: amount ?? 0))
        );

    public static QuorzelVitalsRenderInfo GetXpsRewardInfo(QuorzelBundle bundle, int? amount) =>
        new(QuorzelVitalsRenderInfo.Type.XP, Icon(XpsIcon), new(I18n.T("xps_amount", "AMOUNT", Digits(amount), count: amount ?? 0)))
        {
            hasXpsMultipliers = bundle.HasXPMultipliers(),
            hasZorvaMultipliers = bundle.HasZorvaMultipliers(),
            xps_multipliers = bundle.xps_multipliers,
        };

    /// <summary>Empty for no days.</summary>
    public static string GetRewardDurationText(float? days) => TimeHelper.GetDurationText(days);

    /// <summary>The first reward alone, or none of an empty bundle.</summary>
    public static QuorzelBundleRenderInfo? ReduceToOneReward(QuorzelBundleRenderInfo renderInfo) =>
        renderInfo switch
        {
            { rewardVitals: [var vital, ..] } => new() { rewardVitals = [vital] },
            { rewardItems: [var item, ..] } => new() { rewardItems = [item] },
            _ => null,
        };

    /// <summary>What the second bundle gives beyond the first, in the first's own first reward.</summary>
    public static string GetAdditionalQuorzelBundleText(QuorzelBundle quorzelBundle, QuorzelBundle additionalBundle)
    {
        if (quorzelBundle.ContainsTokens())
            return GetTokenRewardInfo(additionalBundle.tokens - quorzelBundle.tokens).textInfo.itemAdditionalInfo!;
        if (quorzelBundle.ContainsZorva())
            return GetRewardDurationText(additionalBundle.zorva_days - quorzelBundle.zorva_days);
        if (quorzelBundle.ContainsXPs())
            return GetXpsRewardInfo(additionalBundle, additionalBundle.xps - quorzelBundle.xps).textInfo.itemName;
        if (quorzelBundle.items is not [var main, ..])
            return "";
        var additional = additionalBundle.items?.Find(line => line.id == main.id);
        return additional?.amount - main.amount is { } more and > 0
            ? Digits(more)
            : GetRewardDurationText(additional?.duration_days - main.duration_days);
    }

    internal static Sprite? Icon(string path) => Resources.Load<Sprite>(path);

    internal static string Digits(int? number) => (number ?? 0).ToString(CultureInfo.InvariantCulture);

    internal static string? ImageOf(Item item) =>
        item.applies_on != AppliesOn.Emote ? item.avatar
        : item.SupplementaryAvatarAvailable() ? item.supplementary_avatar
        : "";

    /// <summary>Gifts say what they are for; all others how long they last.</summary>
    internal static string AboutItem(Item item, string duration) =>
        item.applies_on == AppliesOn.Gift ? I18n.T("social_gifting.game_event_gift_description") : duration;

    static string NameOf(Item item) =>
        item.applies_on switch
        {
            AppliesOn.Emote => I18n.T("store.tabs.my_emote"),
            AppliesOn.GameTable => I18n.T("store.store_items.table"),
            AppliesOn.SeatSpecial or AppliesOn.SeatName => item.GetName().Contains("vip", StringComparison.Ordinal) ? "VIP" : "Badge",
            _ => item.GetName(),
        };
}
