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
            var scores = Rows.SelectMany(row => row.Seats.Select(seat => (seat, row.Score))).OrderBy(entry => entry.seat).Select(entry => entry.Score).ToList();
            return scores.Count > 0 && scores.TrueForAll(score => int.TryParse(score, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _))
                ? [.. scores.Select(score => int.Parse(score, CultureInfo.InvariantCulture))]
                : null;
        }
    }

    /// <summary>Perhaps, and only of winners. Each game counts once, however often its summary comes.</summary>
    public static void AskForRating()
    {
        if (IsDraw || !GameStore.iAmWinner() || GameStore.GameID is not { } game || game == GameStore.lastRatedGameID)
            return;
        GameStore.lastRatedGameID = game;
        FM.RateBox.NoteWin();
    }

    /// <param name="sharing">How many sit on the same side: every second one.</param>
    static FinalRow RowOf(int index, int sharing)
    {
        var won = ScoreOf("winners", index);
        return new(index, [.. Enumerable.Range(0, sharing).Select(partner => index + 2 * partner)], won ?? ScoreOf("losers", index) ?? "", won is not null);
    }

    /// <summary>None if the row is not on that side.</summary>
    static string? ScoreOf(string side, int index) => Side(side).FirstOrDefault(entry => (int?)entry.First == index)?[1].ToText();

    static JArray Side(string name) => GameStore.Read("final_result." + name) as JArray ?? [];
}
