using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>A player of a game that is over, or partners who share their score.</summary>
/// <param name="Index">The seat by which the result names them.</param>
/// <param name="Seats">Their real seats.</param>
readonly record struct FinalRow(int Index, int[] Seats, string Score, bool HasWon);

/// <summary>What the state says of a game that is over.</summary>
static class FinalResult
{
    public static bool IsDraw => GameStore.Exists("final_result.draw") && GameStore.IsDraw();

    public static List<FinalRow> Rows
    {
        get
        {
            var players = (int)GameStore.Read("num_players", 0);
            var sharing = GameStore.gameModule?.IsPartnering() == true && !GamesHelper.IsSyrian() && players > 3 ? players / 2 : 1;
            return [.. Enumerable.Range(0, players / sharing).Select(index => RowOf(index, sharing))];
        }
    }

    /// <summary>Their real seats; partners are named one by one.</summary>
    public static IEnumerable<int> Winners => Side("winners").Select(entry => (int)entry.First!);

    /// <summary>By seat; none unless everybody has one.</summary>
    public static JArray? Scores
    {
        get
        {
            var scores = Rows.SelectMany(row => row.Seats.Select(seat => (seat, row.Score)))
                .OrderBy(entry => entry.seat)
                .Select(entry => entry.Score)
                .ToList();
            return
                scores.Count > 0
                && scores.TrueForAll(score => int.TryParse(score, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _))
                ? [.. scores.Select(score => int.Parse(score, CultureInfo.InvariantCulture))]
                : null;
        }
    }

    /// <summary>The place that each row has reached, by its index; none where it can't be told.</summary>
    public static Dictionary<int, int>? Places
    {
        get
        {
            var rows = Rows;
            if (
                IsDraw
                || GameStore.IsWithoutScores()
                || rows.Exists(row => !int.TryParse(row.Score, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _))
            )
                return null;
            // In some games those with the fewest points have won.
            var scores = rows.ToDictionary(row => row.Index, row => int.Parse(row.Score, CultureInfo.InvariantCulture));
            var (winners, losers) = (rows.Where(row => row.HasWon).ToArray(), rows.Where(row => !row.HasWon).ToArray());
            var fewestWin =
                winners.Length > 0
                && losers.Length > 0
                && winners.Average(row => scores[row.Index]) < losers.Average(row => scores[row.Index]);
            return rows.ToDictionary(row => row.Index, row => 1 + rows.Count(other => IsBefore(other, row)));

            bool IsBefore(FinalRow one, FinalRow other) =>
                one.HasWon != other.HasWon ? one.HasWon
                : fewestWin ? scores[one.Index] < scores[other.Index]
                : scores[one.Index] > scores[other.Index];
        }
    }

    /// <summary>Perhaps, and only of winners. Each game counts once, however often its summary comes.</summary>
    public static void AskForRating()
    {
        if (IsDraw || !GameStore.iAmWinner() || GameStore.GameID is not { } game || game == GameStore.lastRatedGameID)
            return;
        GameStore.lastRatedGameID = game;
        SharedEvents.TableWon.Raise();
    }

    /// <param name="sharing">How many sit on the same side: every second one.</param>
    static FinalRow RowOf(int index, int sharing)
    {
        var won = ScoreOf("winners", index);
        return new(
            index,
            [.. Enumerable.Range(0, sharing).Select(partner => index + 2 * partner)],
            won ?? ScoreOf("losers", index) ?? "",
            won is not null
        );
    }

    /// <summary>None if the row is not on that side.</summary>
    static string? ScoreOf(string side, int index) => Side(side).FirstOrDefault(entry => (int?)entry.First == index)?[1].ToText();

    static JArray Side(string name) => GameStore.Read("final_result." + name) as JArray ?? [];
}
