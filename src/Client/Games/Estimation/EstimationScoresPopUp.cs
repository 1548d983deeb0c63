using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.EstimationScoresPopUp>("Prefabs/Popups/Games/Estimation/EstimationScoresPopup")]

namespace Quorzel;

/// <summary>How everybody stands, and for each round what was estimated, taken and won.</summary>
sealed class EstimationScoresPopUp : StateWidget, ITemplate
{
    const int Players = 4;
    const float RoundDistance = EstimationRoundRow.Height + 16,
        SmallestList = 300;

    static float LargestList => TableLayout.Between(840, 1000);

    protected override string[] events { get; } = ScorePanel.Events;

    public required ScoreColumn[] teamPlayers { get; init; }
    public required ItemList<EstimationRound, EstimationRoundRow> Rounds { get; init; }
    public required ListState List { get; init; }

    public static SceneObject Build()
    {
        ScoreColumn[] columns = [.. Enumerable.Range(0, Players).Select(seat => ScoreColumn.Build($"Column{seat}"))];
        var rounds = new ItemList<EstimationRound, EstimationRoundRow>();
        var list = new ListView("Rounds", rounds) { Empty = ScorePanel.NoRounds() };
        return ScorePanel.Build(
            "EstimationScoresPopup",
            new EstimationScoresPopUp
            {
                teamPlayers = columns,
                Rounds = rounds,
                List = list.Component,
            },
            columns,
            EstimationRoundRow.LabelWidth,
            list
        );
    }

    public override void Change()
    {
        var scores = TeamScores.Of(PlayerScoreUI.RealPartnering());
        for (var seat = 0; seat < Players; seat++)
        {
            teamPlayers[seat].ShowPlayers([seat]);
            teamPlayers[seat].ShowScore(TeamScores.TextOf(seat, scores), TeamScores.StandingOf(seat, scores));
        }
        var rows = GameStore.gameModule?.GetRoundScores() ?? [];
        Rounds.Data.Update([.. rows.Select((cells, round) => new EstimationRound(round + 1, cells))], static line => line.Number);
        List.IsLoading = false;
        List.Object.Get<LayoutElement>()!.PreferredHeight = Math.Clamp(rows.Count * RoundDistance, SmallestList, LargestList);
    }
}

/// <param name="Cells">One for each seat, or a single one if nobody met his estimate.</param>
sealed record EstimationRound(int Number, List<JToken> Cells);
