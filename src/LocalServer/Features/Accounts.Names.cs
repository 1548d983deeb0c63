using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Features;

// The first change of a name is free. Then it costs one item of that kind, or tokens, and these only once a day.
sealed partial class Accounts
{
    const string NameItem = "username";
    const int NameCosts = 1500,
        ShortestName = 3,
        LongestName = 20;

    void AddNames(RouteTable requests)
    {
        requests.Add("POST", "users/available", request =>
            ApiAnswer.Text(200, IsFree(NameIn(request), request.Player!) ? "true" : "false", "application/json")
        );
        requests.Add("POST", "users/authorize_login_change", request =>
            Refusal(request.Player!) is { } term ? ApiAnswer.Json(422, new JObject { ["error"] = term }) : ApiAnswer.Ok(new JObject())
        );
        requests.Add("POST", "users", Rename);
    }

    static string? NameIn(ApiRequest request) => (request.Body["user"] as JObject)?["login"]?.ToString().Trim();

    bool IsFree(string? name, Account player) =>
        name is { Length: >= ShortestName and <= LongestName }
        && !name.Any(char.IsControl)
        && State.Accounts.Players.Concat(State.Accounts.Residents).All(other => other == player || !Spelling.IsSame(other.Login, name));

    ApiAnswer Rename(ApiRequest request)
    {
        var (player, name) = (request.Player!, NameIn(request));
        if (!IsFree(name, player) || Refusal(player) is not null || !State.Belongings.Take(player, PriceOfName(player), "login_change"))
            return ApiAnswer.Refused(422, request.Say("هذا الاسم غير متاح.", "This name is not available."));
        Change(player, () => (player.Login, player.NameChangedAt) = (name!, State.Time.GetUtcNow()));
        return new(204, [], "");
    }

    JObject NameChange(Account player) =>
        new()
        {
            ["login_changes_left"] = player.NameChangedAt is null ? 1 : 0,
            ["free_login_change"] = player.NameChangedAt is null,
            ["change_login_items"] = State.Belongings.Of(player, NameItem).Count(),
            ["change_login_cost"] = NameCosts,
            ["last_login_change"] = player.NameChangedAt,
        };

    /// <summary>Why a player may not change his name now, as a term of the client; null if he may.</summary>
    string? Refusal(Account player)
    {
        var price = PriceOfName(player);
        if (price == Bundle.Nothing)
            return null;
        if (player.Proofs.Count == 0)
            return "not_verified";
        if (!State.Belongings.CanPay(player, price))
            return "not_enough_tokens";
        return price.Tokens > 0 && State.Time.GetUtcNow() - player.NameChangedAt < TimeSpan.FromDays(1)
            ? "settings.popups.last_login_change"
            : null;
    }

    Bundle PriceOfName(Account player) => player.NameChangedAt is null ? Bundle.Nothing : PriceWith(player, NameItem, NameCosts);

    /// <summary>One item of the kind, or tokens for whoever has none.</summary>
    Bundle PriceWith(Account player, string kind, int tokens) =>
        State.Belongings.Of(player, kind).FirstOrDefault() is { Owned: { } owned }
            ? new() { Items = [new(owned.ItemId)] }
            : new() { Tokens = tokens };
}
