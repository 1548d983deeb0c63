using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Features;

/// <summary>A player who wants others for something. <see cref="Matchmaking"/> brings together those who want the same.</summary>
abstract class Search(Account player)
{
    public Account Player { get; } = player;

    /// <summary>Searches that name the same are for the same.</summary>
    public abstract string For { get; }

    /// <summary>How many play together. Whatever residents are still missing comes in <see cref="Begin"/>.</summary>
    public abstract int Seats { get; }

    /// <summary>Taken when a match is found, and given back to whoever leaves in that moment.</summary>
    public virtual Bundle Price { get; init; } = Bundle.Nothing;

    public virtual Reason Reason => "matchmaking";

    /// <summary>Tells the player's clients that he waits; again whenever one has been away.</summary>
    /// <param name="left">How long it should take yet.</param>
    public abstract JArray Waits(TimeSpan left);

    /// <summary>Tells them that he waits no more.</summary>
    public abstract JArray Ends(bool isMatched);

    /// <summary>It has come to nothing.</summary>
    public virtual void Fail() { }

    /// <summary>Opens what is played, for all who have been brought together and have paid.</summary>
    /// <returns>Null if that cannot be: they get their price back.</returns>
    public abstract Match? Begin(IReadOnlyList<Search> all);
}

/// <summary>What a search has led to.</summary>
/// <param name="Lead">The command that sends a player there.</param>
/// <param name="Leave">Gives the seat back of whoever has changed his mind just then; false if he had none any more.</param>
sealed record Match(Func<Account, Uri, JArray> Lead, Func<Account, bool> Leave)
{
    /// <summary>If it has led to one.</summary>
    public Table? Table { get; private init; }

    public static Match At(Table table) =>
        new((_, _) => ["redirectToGame", table.Id], player => table.Act(player, new() { ["action"] = "leave" }) == Outcome.Done)
        {
            Table = table,
        };
}

/// <summary>A search for company at a table. Residents take the seats that nobody has taken in time.</summary>
/// <param name="address">The server's own, as the player's client reaches it.</param>
abstract class TableSearch(Account player, ServerState state, Uri address) : Search(player)
{
    /// <summary>Which game, and what for: <see cref="GameSetup.Occasion"/>.</summary>
    protected abstract GameSetup Setup { get; }

    public override int Seats => seats ??= TableGames.Make(Setup)?.Seats ?? 1;

    int? seats;

    public override JArray Waits(TimeSpan left) => ["matchmaking_enqueued", new JObject { ["number_of_players"] = Seats }];

    public override JArray Ends(bool isMatched) => ["matchmaking_dequeued"];

    public override Match? Begin(IReadOnlyList<Search> all) =>
        state.Tables.Seat([.. all.Select(search => search.Player)], Setup, address) is { } table ? Match.At(table) : null;
}
