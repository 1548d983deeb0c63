using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Features;

// Tokens that are missing, that players send each other, and the book of all that moved.
sealed partial class Store
{
    const int LeastTransfer = 100;
    const double Commission = 0.1;

    void AddTokens(RouteTable requests)
    {
        requests.Add("GET", "instant_purchases", FindMissing);
        requests.Add("GET", "users/tokens_log", request =>
            ApiAnswer.Ok(new JObject { ["tokens_log"] = new JArray(request.Player!.TokensMoved.AsEnumerable().Reverse().Select(Describe)) })
        );
        requests.Add("POST", "users/send_tokens", SendTokens);
    }

    /// <summary>The smallest heap that is enough, and those around it.</summary>
    ApiAnswer FindMissing(ApiRequest request)
    {
        var missing = (int?)request.Body["required_tokens"] ?? 0;
        var first = Math.Clamp(Array.FindIndex(heaps, heap => heap.Tokens >= missing), 0, heaps.Length - 3);
        return ApiAnswer.Ok(
            new JObject
            {
                ["title"] = request.Say(
                    string.Create(CultureInfo.InvariantCulture, $"تنقصك {missing:N0} توكنز"),
                    string.Create(CultureInfo.InvariantCulture, $"You need {missing:N0} more tokens")
                ),
                ["tokens_bundles"] = new JArray(heaps.Select((heap, i) => heap.Describe(i + 1, request)).Skip(first).Take(3)),
                ["super_offers"] = new JArray(),
            }
        );
    }

    ApiAnswer SendTokens(ApiRequest request)
    {
        var (player, receiver) = (
            request.Player!,
            long.TryParse(request.Body["recipient"]?.ToString(), CultureInfo.InvariantCulture, out var id) ? State.Accounts.Find(id) : null
        );
        if (receiver is null || receiver == player)
            return Refuse(request, "لا أحد هنا ليستلمها.", "Nobody is there to get them.");
        if (State.Features.Get<Friends>().HasBlocked(receiver, player))
            return Friends.Unwanted(request, receiver);
        if (
            !int.TryParse(request.Body["amount"]?.ToString(), NumberStyles.None, CultureInfo.InvariantCulture, out var amount)
            || amount < LeastTransfer
        )
            return Refuse(request, $"أرسل {LeastTransfer} توكنز على الأقل.", $"Send at least {LeastTransfer} tokens.");
        var price = Math.Min(int.MaxValue, amount + Math.Round(amount * Commission));
        if (
            !State.Belongings.Take(
                player,
                new() { Tokens = (int)price },
                new Reason("sent_tokens", receiver.Id, receiver.Login),
                isSpent: false
            )
        )
            return TooDear(request);
        State.Belongings.Give(receiver, new() { Tokens = amount }, new Reason("received_tokens", player.Id, player.Login));
        State
            .Features.Get<Notifications>()
            .Send(
                receiver.Id,
                player,
                "received_tokens",
                string.Create(CultureInfo.InvariantCulture, $"وصلتك {amount:N0} توكنز من {player.Login}"),
                string.Create(CultureInfo.InvariantCulture, $"{player.Login} has sent you {amount:N0} tokens"),
                $"quorzel://profile?id={player.Id}"
            );
        return ApiAnswer.Ok(new JObject());
    }

    static JObject Describe(TokensMoved moved) =>
        new()
        {
            ["identifier"] = moved.Reason.Name,
            ["amount"] = moved.Amount,
            ["owner_id"] = moved.Reason.OwnerId,
            ["owner_desc"] = moved.Reason.OwnerName,
            ["date"] = moved.At.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture),
        };
}
