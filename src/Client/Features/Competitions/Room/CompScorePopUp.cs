using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

[assembly: Template<Quorzel.CompScorePopUp>("Competitions/ScorePopUp")]

namespace Quorzel;

/// <summary>How each game at a table of the bracket has ended.</summary>
sealed class CompScorePopUp : Component, ITemplate
{
    const float RowHeight = 92,
        NumberRoom = 60;

    static readonly PerRun<CompetitionGame?> shown = new(() => null);

    /// <summary>To be set before the popup is shown.</summary>
    public static CompetitionGame? game
    {
        get => shown.Value;
        set => shown.Value = value;
    }

    public required SceneObject rows { get; init; }

    public static SceneObject Build()
    {
        var rows = new Column("Rows", 8) { ExpandsWidth = true };
        return new PopupPanel("Scores", "scores")
        {
            Components = { new CompScorePopUp { rows = rows } },
            Children = { PopupPanel.Header("in_competition.popups.view_scores"), rows },
        };
    }

    protected override void WhenEnabled()
    {
        rows.DestroyChildrenNow();
        var players = UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition?.players ?? [];
        var (histories, seats) = (game?.history?.Values.ToList() ?? [], game?.competition_game_seats?.Count ?? 0);
        for (var i = 0; i < histories.Count; i++)
        {
            if (histories.Count > 1)
                rows.Children.Add(
                    new("Title")
                    {
                        Components =
                        {
                            Theme.Title3.Label(Theme.BrassLight, I18n.T("in_competition.popups.game_number", "INDEX", $"{i + 1}")),
                        },
                    }
                );
            var scores = (histories[i].winners ?? []).Concat(histories[i].losers ?? []).Take(seats).ToList();
            for (var place = 0; place < scores.Count; place++)
            {
                var player = players.Find(player => player.user?.id == (long?)scores[place][0])?.user;
                FillRow(
                    $"{place + 1}",
                    player is null or { id: -1 } ? "Quorzel" : RunTimeTextFixer.Fix(player.login ?? ""),
                    scores[place][1].ToText() is { Length: > 0 } score ? score : "0",
                    isWinner: place < histories[i].winners?.Count
                );
            }
        }
    }

    void FillRow(string number, string name, string finalScore, bool isWinner)
    {
        var color = isWinner ? Theme.Mint : Theme.Ivory;
        rows.Children.Add(
            new Row("Row", Theme.Space.BetweenTargets)
            {
                Padding = new(Theme.Space.Inside, 0),
                Height = RowHeight,
                Components = { Theme.Row.Image(Theme.Radius.Button) },
                Children =
                {
                    Cell("Number", number, Theme.Mist, new() { Width = NumberRoom }),
                    Cell("Name", name, color, new() { FlexibleWidth = 1 }),
                    Cell("FinalScore", finalScore, color, new()),
                },
            }
        );
    }

    static SceneObject Cell(string name, string text, SKColor color, LayoutElement room) =>
        new Words(name, Theme.Title3.Label(color, text), atStart: true) { Components = { room } };
}
