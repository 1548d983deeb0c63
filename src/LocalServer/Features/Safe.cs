using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Tables;

[assembly: Feature<Safe>]

namespace Quorzel.LocalServer.Features;

/// <summary>Where tokens gather with each game until the player buys them out.</summary>
sealed class Safe : Feature
{
    /// <summary>What the platform's shop calls opening it.</summary>
    public const string Product = "tokens_safe";

    const int Id = 1,
        Least = 2_000,
        Most = 10_000,
        ForGame = 150;

    static readonly TimeSpan rests = TimeSpan.FromHours(12);

    public override JObject Settings(ApiRequest visit) =>
        visit.Player is not { } player
            ? []
            : new()
            {
                ["safe"] = new JObject
                {
                    ["id"] = Id,
                    ["tokens"] = RecordOf<Savings>(player).Tokens,
                    ["next_allowed_purchase"] = RecordOf<Savings>(player).NextPurchase,
                    ["minimum_amount_to_purchase"] = Least,
                    ["maximum_amount"] = Most,
                    ["store_identifier"] = Product,
                    ["value"] = "150",
                    ["criterias"] = new JArray(new JObject { ["amount"] = ForGame }),
                },
            };

    public override void AddRequests(RouteTable requests) =>
        requests.Add("GET", "in_app_purchases/check_piggy_bank", request =>
            request.Query["piggy_bank_id"] == $"{Id}" && MayBeOpened(request.Player!)
                ? ApiAnswer.Ok(new JObject())
                : Refuse(request, "لا يمكن فتح الخزنة بعد.", "The safe can't be opened yet.")
        );

    public override void GameEnded(Table table, GameResult result)
    {
        foreach (var player in result.Players.Select(seat => seat.Player).Where(player => player.Id >= Account.FirstPlayer))
        {
            var safe = RecordOf<Savings>(player);
            if (safe.Tokens == Most)
                continue;
            safe.Tokens = Math.Min(Most, safe.Tokens + ForGame);
            Save();
            State.Players.Tell(player.Id, "updateSafeUser", new JObject { ["tokens"] = $"{safe.Tokens}" });
        }
    }

    /// <summary>Gives what was in it. What was paid for is given in any case.</summary>
    public int Open(Account player)
    {
        var safe = RecordOf<Savings>(player);
        var tokens = safe.Tokens;
        (safe.Tokens, safe.NextPurchase) = (0, State.Time.GetUtcNow() + State.Hurried(rests));
        Save();
        State.Players.Tell(
            player.Id,
            "updateSafeUser",
            new JObject { ["tokens"] = "0", ["next_allowed_purchase"] = safe.NextPurchase?.ToString("o", CultureInfo.InvariantCulture) }
        );
        return tokens;
    }

    bool MayBeOpened(Account player) =>
        RecordOf<Savings>(player) is { Tokens: >= Least } safe && !(safe.NextPurchase > State.Time.GetUtcNow());

    sealed class Savings
    {
        public int Tokens { get; set; } = 3_200;

        public DateTimeOffset? NextPurchase { get; set; }
    }
}
