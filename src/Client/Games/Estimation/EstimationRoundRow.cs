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

    public required Label Number { get; init; }
    public required Label Marks { get; init; }
    public required SceneObject Suit { get; init; }
    public required Label[] Scores { get; init; }

    /// <summary>Tricks against the estimate, and what the seat stood for.</summary>
    public required Label[] HandInfos { get; init; }

    public static SceneObject Build()
    {
        var (number, marks, suit) = (Line(Theme.Body2), Line(Theme.Caption1), new ContractMark(MarkSize, "Suit"));
        Label[] scores = [.. Enumerable.Range(0, Players).Select(_ => Line(Theme.Title3))],
            infos = [.. Enumerable.Range(0, Players).Select(_ => Line(Theme.Caption1))];
        var row = new SceneObject("Round")
        {
            Transform = { Size = new(0, Height) },
            Components =
            {
                new HorizontalGroup { ExpandsHeight = true, Alignment = Alignment.MiddleCenter },
                new ReadingOrder(),
                new LayoutElement { MinHeight = Height, PreferredHeight = Height },
                new EstimationRoundRow
                {
                    Number = number,
                    Marks = marks,
                    Suit = suit,
                    Scores = scores,
                    HandInfos = infos,
                },
            },
            Children =
            {
                new SceneObject("Label")
                {
                    Components =
                    {
                        new VerticalGroup { Alignment = Alignment.MiddleCenter },
                        new LayoutElement
                        {
                            MinWidth = LabelWidth,
                            PreferredWidth = LabelWidth,
                            FlexibleWidth = 0,
                            LayoutPriority = 2,
                        },
                    },
                    Children =
                    {
                        new Row("Trump", 12, Alignment.MiddleCenter)
                        {
                            Children =
                            {
                                new SceneObject("Number") { Components = { number } },
                                suit,
                            },
                        },
                        new SceneObject("Marks") { Components = { marks } },
                    },
                },
            },
        };
        for (var seat = 0; seat < Players; seat++)
        {
            row.Children.Add(
                new SceneObject($"Team{seat}Score")
                {
                    Components =
                    {
                        new VerticalGroup { Alignment = Alignment.MiddleCenter },
                        new LayoutElement
                        {
                            PreferredWidth = 0,
                            FlexibleWidth = 1,
                            LayoutPriority = 2,
                        },
                    },
                    Children =
                    {
                        new SceneObject("ScoreText") { Components = { scores[seat] } },
                        new SceneObject("HandInfoText") { Components = { infos[seat] } },
                    },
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

    static Label Line(TypeStyle type)
    {
        var label = type.Label(Theme.Mist);
        label.Wraps = false;
        return label;
    }
}
