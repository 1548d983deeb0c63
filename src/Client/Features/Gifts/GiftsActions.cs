using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel;

public enum SocialGiftingTopUserCategory { Received, Sent }

/// <summary>What gifts ask of the server. Until they are there, nobody has any.</summary>
public static partial class GiftsActions
{
    const string NotThere = "What gifts ask of the server";

    public static void GetGiftsReceived(long userId, int countLimit, Action<bool, List<GiftReceived>?>? onComplete) => onComplete?.Invoke(false, null);

    public static void GetAllReceivedGiftsForUser(long userId, Action<bool, List<GiftReceived>?>? onComplete) => GetGiftsReceived(userId, -1, onComplete);

    public static void GetLastReceivedGiftsForUser(long userId, int countLimit, Action<bool, List<GiftReceived>?>? onComplete) =>
        GetGiftsReceived(userId, countLimit, onComplete);

    public static void GetGifts(int categoryId, string context, Action<Gift[]>? callback) => callback?.Invoke([]);

    public static void GetTopGifters(long userId, int countLimit, Action<bool, List<TopGifter>?>? onComplete) => onComplete?.Invoke(false, null);

    public static void GetGiftsCategories(string context, Action<bool, List<GiftCategory>?>? onComplete) => onComplete?.Invoke(false, null);

    public static void GetReceivedGiftDetails(long userId, int giftId, Action<bool, ReceivedGiftDetails?>? onComplete) => onComplete?.Invoke(false, null);

    /// <param name="onComplete">Is given the answer as it came.</param>
    public static void GetReceivedAndGivenPoints(long userId, Action<string?, bool>? onComplete) => onComplete?.Invoke(null, false);

    /// <param name="processStatusCallback">Is told of success, the status and the answer.</param>
    public static void SendGift(SendableGiftOptions sendOptions, Action<bool, int, string>? processStatusCallback = null)
    {
        NotYet.Tell(NotThere);
        processStatusCallback?.Invoke(false, 0, "");
    }

    /// <inheritdoc cref="SendGift"/>
    public static void SendGiftFromBag(SendableGiftOptions sendOptions, Action<bool, int, string>? onComplete = null) => SendGift(sendOptions, onComplete);

    public static void GetBagGifts(int countLimit, Action<GiftReceived[]?>? callback) => callback?.Invoke(null);

    public static void UpdatePrivacySettings(bool newRecentGiftersPrivacyValue, bool newTopGiftersPrivacyValue, Action<bool, GiftsSettings?>? onComplete = null) =>
        onComplete?.Invoke(false, null);

    public static void UpdateHiddenGift(int giftId, bool hidden, Action<bool>? onComplete = null) => onComplete?.Invoke(false);

    public static void UpdateGiftShownStatus(long senderId, int giftId, bool shown, Action<bool>? onComplete = null) => NotYet.Say(NotThere);

    /// <summary>The answer comes as a command.</summary>
    public static void GetSocialGiftingLeaderboards(SocialGiftingTopUserCategory category) => NotYet.Say(NotThere);
}

/// <summary>What players give each other in answer to a message.</summary>
public static class GiftingActions
{
    /// <param name="id">Of the message's request.</param>
    public static void GiftEventLives(int id) => NotYet.Tell("Giving lives");
}
