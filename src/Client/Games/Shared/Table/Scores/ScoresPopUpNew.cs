using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Who plays in which column, how each stands, and what every round has brought.</summary>
public sealed partial class ScoresPopUpNew : StateWidget
{
    const int MostColumns = 4;

    static readonly int[] inOrder = [0, 1, 2, 3, 4, 5],
        partnersTogether = [0, 2, 1, 3];

    protected override string[] events { get; } = ScorePanel.Events;

    internal ScoreColumn[] Columns { get; init; } = [];
    internal ItemList<ScoreLine, ScoreRow> Rounds { get; init; } = null!;
    internal ListState List { get; init; } = null!;

    static bool IsInSides => GameStore.gameModule?.IsPartnering() == true && !GameStore.NonParterningScore();

    /// <summary>Two for sides, else one for each player.</summary>
    static int Count => IsInSides ? 2 : Math.Clamp((int)GameStore.Read("num_players", 0), 0, MostColumns);

    public override void Change()
    {
        RenderHeader();
        RenderFinalScores();
        var rows = GameStore.gameModule?.GetRoundScores() ?? [];
        Rounds.Data.Update([.. rows.Select((cells, round) => new ScoreLine(round + 1, cells, Count))], static line => line.Round);
        List.IsLoading = false;
        FitList(rows.Count);
    }

    /// <summary>The seat of each column. Where partners have their own scores, they stand side by side.</summary>
    static int[] Seats => GameStore.NonParterningScore() && Count == MostColumns ? partnersTogether : inOrder;

    void RenderHeader()
    {
        for (var column = 0; column < Columns.Length; column++)
        {
            Columns[column].Object.SetActive(column < Count);
            if (column >= Count)
                continue;
            var players = IsInSides
                ? Enumerable.Range(0, (int)GameStore.Read("num_players", 0)).Where(seat => seat % 2 == column)
                : [Seats[column]];
            Columns[column].ShowPlayers([.. players]);
        }
    }

    void RenderFinalScores()
    {
        var scores = TeamScores.Of(PlayerScoreUI.RealPartnering());
        for (var column = 0; column < Count; column++)
            Columns[column].ShowScore(TeamScores.TextOf(Seats[column], scores), TeamScores.StandingOf(Seats[column], scores));
    }
}

/// <param name="Cells">The label, then one for each column.</param>
sealed record ScoreLine(int Round, List<JToken> Cells, int Columns);
