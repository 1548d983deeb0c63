using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

/// <summary>How a game has ended, or how it stands so far.</summary>
/// <param name="Seats">Who sat where in the end, residents among them.</param>
sealed record GameResult(IReadOnlyList<SeatResult> Seats)
{
    /// <summary>Players won or lost together, with those two seats away.</summary>
    public bool HasTeams { get; private init; }

    /// <param name="state">The table's. Who has won and who has lost it tells only in the end.</param>
    public static GameResult Of(IReadOnlyList<Seat> seats, JObject state)
    {
        var (winners, losers) = (Scores(state["final_result"]?["winners"]), Scores(state["final_result"]?["losers"]));
        return new([
            .. seats.Select(
                (seat, index) =>
                    new SeatResult(
                        seat.Taker!,
                        winners.ContainsKey(index),
                        winners.GetValueOrDefault(index, losers.GetValueOrDefault(index, SoFar(index))),
                        seat.HasPlayed
                    )
            ),
        ])
        {
            HasTeams = (bool?)state["partnering"] == true,
        };

        double SoFar(int seat) => (double?)(state["overall_scores"] as JArray)?.ElementAtOrDefault(seat) ?? 0;
    }

    /// <summary>The players whom the game counts for.</summary>
    public IEnumerable<SeatResult> Players => Seats.Where(seat => seat is { HasPlayed: true, Player.IsResident: false });

    /// <summary>What a player has made of it; null for whoever left before the end.</summary>
    public SeatResult? For(Account player) => Seats.FirstOrDefault(seat => seat.Player == player);

    static Dictionary<int, double> Scores(JToken? seats) =>
        (seats ?? new JArray()).ToDictionary(entry => (int)entry[0]!, entry => (double)entry[1]!);
}

/// <param name="Player">May be a resident.</param>
/// <param name="HasWon">Nobody has when a game is drawn.</param>
/// <param name="HasPlayed">Whoever gives up before his first move has not.</param>
sealed record SeatResult(Account Player, bool HasWon, double Score, bool HasPlayed);
