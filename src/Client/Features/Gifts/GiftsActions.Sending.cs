using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel;

// What is sent again before the answer is sent and paid once.
public static partial class GiftsActions
{
    /// <param name="processStatusCallback">Is told of success, the status and the answer. Without success there is neither.</param>
    public static void SendGift(SendableGiftOptions sendOptions, Action<bool, int, string>? processStatusCallback = null)
    {
        // Whoever is told may empty his list.
        Coplayer[] receivers = [.. (sendOptions.recipients ?? []).Select(ToCoplayer)];
        Send(FormattableString.Invariant($"gifts/{sendOptions.giftId}/send_gift"), [], sendOptions, (isSent, status, answer) =>
        {
            processStatusCallback?.Invoke(isSent, status, answer);
            if (isSent)
                GiftsHelper.UpdateRecentGiftedPlayers(receivers);
        });
    }

    /// <inheritdoc cref="SendGift"/>
    public static void SendGiftFromBag(SendableGiftOptions sendOptions, Action<bool, int, string>? onComplete = null) =>
        Send("gifting/send_bag_gift", new() { ["gift_id"] = sendOptions.giftId }, sendOptions, onComplete);

    internal static Coplayer ToCoplayer(IPlayer player) =>
        player as Coplayer ?? new(player.Id, player.Login, player.Avatar, 0, player.ActiveCustomItems, 0, player.SubscriptionTier);

    static void Send(string path, JObject order, SendableGiftOptions options, Action<bool, int, string>? onComplete)
    {
        order["receiver_id"] = new JArray((options.recipients ?? []).Select(player => player.Id));
        order["context"] = options.context;
        order["count"] = options.giftQuantity;
        if (options.gameId is { } game)
            order["game_id"] = game;
        if (options.clubId is { } club)
            order["club_id"] = club;
        QuorzelAPI.Ask(
            "post",
            path,
            order,
            (status, answer) => onComplete?.Invoke(true, status, Json.Write(answer)),
            () => onComplete?.Invoke(false, 0, ""),
            isSilent: true,
            onNoAnswer: CommonPopupsHelper.ShowMayBePaidPopup
        );
    }
}
