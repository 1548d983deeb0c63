using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A round in the table of scores: its trump, and what every seat has estimated, taken and won.</summary>
sealed class EstimationRoundRow : Component, IRow<EstimationRound>
{
    public const float Height = 116,
        LabelWidth = 170;

    const int Players = 4;
    const float MarkSize = 44;

    public required TextLabel Number { get; init; }
    public required TextLabel Marks { get; init; }
    public required SceneObject Suit { get; init; }
    public required TextLabel[] Scores { get; init; }

    /// <summary>Tricks against the estimate, and what the seat stood for.</summary>
    public required TextLabel[] HandInfos { get; init; }

    public static SceneObject Build()
    {
        var suit = new ContractMark(MarkSize, "Suit");
        Words number = new("Number", Theme.Body2, Theme.Mist),
            marks = new("Marks", Theme.Caption1, Theme.Mist);
        Words[] scores = [.. Enumerable.Range(0, Players).Select(_ => new Words("ScoreText", Theme.Title3, Theme.Mist))],
            infos = [.. Enumerable.Range(0, Players).Select(_ => new Words("HandInfoText", Theme.Caption1, Theme.Mist))];
        var row = new Row("Round", alignment: Alignment.MiddleCenter)
        {
            Transform = { Size = new(0, Height) },
            Group = { ExpandsHeight = true },
            Height = Height,
            Components =
            {
                new EstimationRoundRow
                {
                    Number = number.Label,
                    Marks = marks.Label,
                    Suit = suit,
                    Scores = [.. scores.Select(score => score.Label)],
                    HandInfos = [.. infos.Select(info => info.Label)],
                },
            },
            Children =
            {
                new Column("Label", alignment: Alignment.MiddleCenter)
                {
                    Components =
                    {
                        new LayoutElement
                        {
                            Width = LabelWidth,
                            FlexibleWidth = 0,
                            LayoutPriority = 2,
                        },
                    },
                    Children =
                    {
                        new Row("Trump", 12, Alignment.MiddleCenter) { Children = { number, suit } },
                        marks,
                    },
                },
            },
        };
        for (var seat = 0; seat < Players; seat++)
        {
            row.Children.Add(
                new Column($"Team{seat}Score", alignment: Alignment.MiddleCenter)
                {
                    Components =
                    {
                        new LayoutElement
                        {
                            PreferredWidth = 0,
                            FlexibleWidth = 1,
                            LayoutPriority = 2,
                        },
                    },
                    Children = { scores[seat], infos[seat] },
                }
            );
        }
        return row;
    }

    public void Show(EstimationRound round)
    {
        var (number, cells) = round;
        Number.Text = string.Create(CultureInfo.InvariantCulture, $"{number}.");
        var suit = cells.Select(cell => cell["wIndex"].ToText()).FirstOrDefault(name => name != "") ?? "";
        Suit.SetActive(suit != "");
        ContractMark.Show(Suit, suit);
        var (risk, multiplier) = ((int)cells[0]["totalRisk"]!, (int)cells[0]["bonusScore"]!);
        Marks.Text = string.Join(
            "  ",
            new[] { risk == 0 ? "" : EstimationsScoreParts.Signed(risk), multiplier > 1 ? $"x{multiplier}" : "" }.Where(mark => mark != "")
        );
        for (var seat = 0; seat < Players; seat++)
            ShowSeat(seat, cells.Count == Players ? cells[seat] : null);
    }

    /// <param name="cell">None for a round that brought nothing to anybody.</param>
    void ShowSeat(int seat, JToken? cell)
    {
        Scores[seat].Text = cell?["score"].ToText() ?? "0";
        Scores[seat].Color =
            cell is null ? Theme.Mist
            : (bool)cell["status"]! ? DesignConsts.GREEN_TEXT
            : DesignConsts.RED_TEXT;
        HandInfos[seat].Text = cell is null ? "" : $"{cell["wPlayer"]![0].ToText()}  {cell["wPlayer"]![1].ToText()}".Trim();
    }
}
