using System.Globalization;
using Quorzel.Models;
using static Quorzel.ItemsHelpers;

namespace Quorzel;

public static partial class GameEventsHelper
{
    /// <summary>Says how much of it there is. Items are told by the form with a callback.</summary>
    /// <param name="index">Of the bundle.</param>
    public static string GetPrizeText(PrizesTypes prizeType, int level, int index)
    {
        var bundle = BundlesOf(level)[index];
        return prizeType switch
        {
            PrizesTypes.Tokens => Count("tokens_amount", "AMOUNT", bundle.tokens),
            PrizesTypes.Zorva => Count("zorva_days", "DAYS", bundle.zorva_days),
            PrizesTypes.XP => Count("xps_amount", "AMOUNT", bundle.xps),
            PrizesTypes.Life => Count("in_event.life_prize_amount", "AMOUNT", bundle.lives_cnt),
            _ => "",
        };
    }

    /// <param name="itemType">The name of a <see cref="PrizesTypes"/>.</param>
    /// <param name="callback">Called once, as soon as the item is known.</param>
    public static void GetPrizeText(string itemType, int level, int bundleIndex, Action<string> callback, int itemIndex = 0)
    {
        if (itemType != nameof(PrizesTypes.Items))
        {
            callback(Enum.TryParse<PrizesTypes>(itemType, out var type) ? GetPrizeText(type, level, bundleIndex) : "");
            return;
        }
        var bundle = BundlesOf(level)[bundleIndex];
        if (bundle.mini_items?.ElementAtOrDefault(itemIndex) is { } reference)
            GetItem(reference, item => callback(item is null ? "" : Describe(item, DetailsOf(bundle, reference)?.amount ?? 1)));
        else
            callback("");
    }

    /// <summary>Empty for what lasts for ever.</summary>
    public static string GetPrizeDuration(int level, int bundleIndex, int itemIndex)
    {
        var bundle = BundlesOf(level)[bundleIndex];
        if (
            bundle.mini_items?.ElementAtOrDefault(itemIndex) is not { } reference
            || DetailsOf(bundle, reference)?.duration_days is not { } days
        )
            return "";
        return days < 1
            ? I18n.T("hours", "HOURS", Plain(days * 24), count: (long)(days * 24))
            : I18n.T("timer_days", "DAYS", Plain(days), count: float.IsInteger(days) ? (long)days : null);
    }

    public static void GetPrizeTextWithDuration(string itemType, int level, int bundleIndex, int itemIndex, Action<string> callback) =>
        GetPrizeText(
            itemType,
            level,
            bundleIndex,
            text => callback(itemType == nameof(PrizesTypes.Items) ? $"{text}\n{GetPrizeDuration(level, bundleIndex, itemIndex)}" : text),
            itemIndex
        );

    /// <param name="callback">Takes a word for what it is: "Table", "VIP", "Badge", "Emote", "Gift", "Color", "XPBooster", or nothing.</param>
    public static void GetItemType(int itemID, Action<string> callback) =>
        GetItem(GetMiniItem(itemID), item => callback(item is null ? "" : KindOf(item)));

    static string KindOf(Item item) =>
        item.applies_on switch
        {
            AppliesOn.GameTable => "Table",
            "seat_special" or "seat_name" => item.name?.Contains("vip", StringComparison.OrdinalIgnoreCase) == true ? "VIP" : "Badge",
            "emote" => "Emote",
            "gift" => "Gift",
            "seat_color" or "font_color" => "Color",
            AppliesOn.Xps => "XPBooster",
            _ => "",
        };

    static string Describe(Item item, int amount)
    {
        var name = item.GetNameFromCrowdin(item.applies_on) ? I18n.T(item.name!, applyRTL: false) : TranslateItem(item);
        var (kind, suffix) = (KindOf(item), amount > 1 ? $"\nx{amount}" : "");
        return kind switch
        {
            "XPBooster" => I18n.Ours($"{name} {GetBoosterMultiplier(item, percentage: true)}% ") + suffix,
            "Color" => I18n.Ours(NameColour(name, item.applies_on!)) + suffix,
            "Emote" => I18n.T("store.tabs.my_emote") + suffix,
            "Table" when name == "" => I18n.T("store.store_items.table") + suffix,
            "Gift" => I18n.Ours(amount > 1 ? $"x{amount} {name}" : name),
            _ => RunTimeTextFixer.Fix(name) + suffix,
        };
    }

    /// <summary>What is coloured takes the place of the word for it, which Arabic has in front.</summary>
    static string NameColour(string name, string kind)
    {
        var words = name.Split(' ');
        words[I18n.IsCurrentLangRTL() ? 0 : ^1] = I18n.T("items." + kind, applyRTL: false);
        return string.Join(' ', words);
    }

    static ItemDetails? DetailsOf(RewardBundle bundle, MiniItem item)
    {
        var place = bundle.mini_items!.Where(other => other.id == item.id).ToList().IndexOf(item);
        return bundle.items_details?.Where(details => (details.mini_item?.id ?? details.id) == item.id).ElementAtOrDefault(place);
    }

    static string Count(string term, string parameter, int? amount) => I18n.T(term, parameter, Plain(amount ?? 0), count: amount ?? 0);

    static string Plain(float number) => number.ToString("0.##", CultureInfo.InvariantCulture);
}
