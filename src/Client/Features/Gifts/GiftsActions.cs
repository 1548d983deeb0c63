using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel;

public enum SocialGiftingTopUserCategory
{
    Received,
    Sent,
}

/// <summary>What gifts ask of the server. Unless it is said otherwise, only the asker hears of a failure.</summary>
public static partial class GiftsActions
{
    public static void GetGiftsReceived(long userId, int countLimit, Action<bool, List<GiftReceived>?>? onComplete) =>
        Read<List<GiftReceived>>("gifts/user_gifts", new() { ["user_id"] = userId, ["limit"] = countLimit }, (isThere, gifts) =>
        {
            if (isThere)
                UniduxWrapper.Dispatch(SocialGiftingReducer.ActionType.UpdateReceivedGifts, gifts);
            onComplete?.Invoke(isThere, gifts);
        });

    public static void GetAllReceivedGiftsForUser(long userId, Action<bool, List<GiftReceived>?>? onComplete) =>
        GetGiftsReceived(userId, -1, onComplete);

    public static void GetLastReceivedGiftsForUser(long userId, int countLimit, Action<bool, List<GiftReceived>?>? onComplete) =>
        GetGiftsReceived(userId, countLimit, onComplete);

    /// <summary>The player is told of a failure.</summary>
    public static void GetGifts(int categoryId, string context, Action<Gift[]>? callback) =>
        QuorzelAPI.Ask("get", "gifts", new() { ["category_id"] = categoryId, ["context"] = context }, (_, answer) =>
            callback?.Invoke(Understand<Gift[]>(answer) ?? [])
        );

    public static void GetTopGifters(long userId, int countLimit, Action<bool, List<TopGifter>?>? onComplete) =>
        Read("gifting/user_top_gifters", new() { ["user_id"] = userId, ["limit"] = countLimit }, onComplete);

    public static void GetGiftsCategories(string context, Action<bool, List<GiftCategory>?>? onComplete) =>
        Read("gift_categories", new() { ["context"] = context }, onComplete);

    public static void GetReceivedGiftDetails(long userId, int giftId, Action<bool, ReceivedGiftDetails?>? onComplete) =>
        Read<ReceivedGiftDetails>("gifting/user_recent_gifters", new() { ["user_id"] = userId, ["gift_id"] = giftId }, (isThere, details) =>
        {
            if (isThere)
                UniduxWrapper.Dispatch(SocialGiftingReducer.ActionType.UpdateReceivedGiftDetails, details);
            onComplete?.Invoke(isThere, details);
        });

    /// <param name="onComplete">Is given the answer as it came.</param>
    public static void GetReceivedAndGivenPoints(long userId, Action<string?, bool>? onComplete) =>
        Read<JObject>("gifting/user_stats", new() { ["user_id"] = userId }, (isThere, points) =>
            onComplete?.Invoke(points is null ? null : Json.Write(points), isThere)
        );

    public static void GetBagGifts(int countLimit, Action<GiftReceived[]?>? callback) =>
        Read<GiftReceived[]>("gifting/user_bag", new() { ["limit"] = countLimit }, (_, gifts) => callback?.Invoke(gifts));

    public static void UpdatePrivacySettings(
        bool newRecentGiftersPrivacyValue,
        bool newTopGiftersPrivacyValue,
        Action<bool, GiftsSettings?>? onComplete = null
    ) =>
        QuorzelAPI.Ask(
            "put",
            "gifting/settings",
            new()
            {
                ["settings"] = new JObject
                {
                    ["show_top_gifters"] = newTopGiftersPrivacyValue,
                    ["show_recent_gifters"] = newRecentGiftersPrivacyValue,
                },
            },
            answer => onComplete?.Invoke(true, Json.Read<GiftsSettings>(answer)),
            () => onComplete?.Invoke(false, null),
            isSilent: true
        );

    /// <summary>The player is told of a failure.</summary>
    public static void UpdateHiddenGift(int giftId, bool hidden, Action<bool>? onComplete = null) =>
        QuorzelAPI.Ask(
            "put",
            "gifting/update_hidden_gift",
            new() { ["gift_id"] = giftId, ["hidden"] = hidden },
            _ => onComplete?.Invoke(true),
            () => onComplete?.Invoke(false)
        );

    /// <summary>Shows or hides what one player has given. The player is told of a failure, and nobody else.</summary>
    public static void UpdateGiftShownStatus(long senderId, int giftId, bool shown, Action<bool>? onComplete = null) =>
        QuorzelAPI.Ask(
            "put",
            "gifting/update_shown_gift",
            new()
            {
                ["sender_id"] = senderId,
                ["gift_id"] = giftId,
                ["shown"] = shown,
            },
            answer =>
            {
                if (Json.Read<Gift>(answer["gift"]) is not { } gift || Json.Read<RecentGifter>(answer["recent_gifter"]) is not { } gifter)
                    return;
                Merge(gift, gifter, answer);
                onComplete?.Invoke(true);
            }
        );

    /// <summary>The answer comes as a command.</summary>
    public static void GetSocialGiftingLeaderboards(SocialGiftingTopUserCategory category)
    {
        if (category is SocialGiftingTopUserCategory.Received or SocialGiftingTopUserCategory.Sent)
            OurWebSocket.Instance?.Send(
                "vorel",
                "gift_leaderboards",
                [category == SocialGiftingTopUserCategory.Sent ? "sent" : "received"]
            );
    }

    static void Merge(Gift gift, RecentGifter gifter, JObject answer)
    {
        var known = UniduxWrapper.State.GetState<SocialGiftingState>().receivedGiftDetails;
        var count = known?.gift_total_count ?? 0;
        UniduxWrapper.Dispatch(
            SocialGiftingReducer.ActionType.UpdateReceivedGift,
            new GiftReceived
            {
                gift = gift,
                total_count = count,
                total_shown_count = (int?)answer["total_shown_count"] ?? 0,
                total_value = (int?)answer["total_value"] ?? 0,
                hidden = (bool?)answer["hidden"] ?? false,
            }
        );
        var gifters = known?.recent_gifters?.ToList() ?? [];
        var place = gifters.FindIndex(other => other.user?.id == gifter.user?.id);
        if (place < 0)
            gifters.Add(gifter);
        else
            gifters[place] = gifter;
        UniduxWrapper.Dispatch(
            SocialGiftingReducer.ActionType.UpdateReceivedGiftDetails,
            new ReceivedGiftDetails
            {
                gift = gift,
                recent_gifters = [.. gifters],
                gift_total_count = count,
            }
        );
    }

    static void Read<T>(string path, JObject data, Action<bool, T?>? onComplete)
        where T : class =>
        QuorzelAPI.Ask(
            "get",
            path,
            data,
            (_, answer) => onComplete?.Invoke(true, Understand<T>(answer)),
            () => onComplete?.Invoke(false, null),
            isSilent: true
        );

    /// <summary>None for an answer of another shape.</summary>
    static T? Understand<T>(JToken answer)
        where T : class
    {
        try
        {
            return Json.Read<T>(answer);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
