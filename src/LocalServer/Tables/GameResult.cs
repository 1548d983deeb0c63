using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

/// <summary>How a game has ended.</summary>
/// <param name="Seats">Who sat where in the end, residents among them.</param>
sealed record GameResult(IReadOnlyList<SeatResult> Seats)
{
    /// <param name="final">The state's "final_result".</param>
    public static GameResult Of(IReadOnlyList<Seat> seats, JToken? final)
    {
        var (winners, losers) = (Scores(final?["winners"]), Scores(final?["losers"]));
        return new([.. seats.Select((seat, index) => new SeatResult(seat.Taker!, winners.ContainsKey(index), winners.GetValueOrDefault(index, losers.GetValueOrDefault(index))))]);
    }

    /// <summary>What a player has made of it; null for whoever left before the end.</summary>
    public SeatResult? For(Account player) => Seats.FirstOrDefault(seat => seat.Player == player);

    static Dictionary<int, double> Scores(JToken? seats) => (seats ?? new JArray()).ToDictionary(entry => (int)entry[0]!, entry => (double)entry[1]!);
}

/// <param name="Player">May be a resident.</param>
/// <param name="HasWon">Nobody has when a game is drawn.</param>
sealed record SeatResult(Account Player, bool HasWon, double Score);
