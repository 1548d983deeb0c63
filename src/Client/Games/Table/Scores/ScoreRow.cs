/*
 * Builds a row with one label for the round and four for the columns, then fills it from a
 * ScoreLine. Build hands the same label objects to the component and to the scene tree, so Show
 * writes to them directly instead of searching for them.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>What a round has brought to each column.</summary>
sealed class ScoreRow : Component, IRow<ScoreLine>
{
    const float Height = 84;

    public required Label RoundNumber { get; init; }
    public required Label[] Scores { get; init; }

    public static SceneObject Build()
    {
        var round = Theme.Body2.Label(Theme.Mist);
        Label[] scores = [.. Enumerable.Range(0, 4).Select(_ => Theme.Title3.Label(Theme.Ivory))];
        var row = new SceneObject("Round")
        {
            Transform = { Size = new(0, Height) },
            Components =
            {
                new HorizontalGroup { ExpandsHeight = true, Alignment = Alignment.MiddleCenter }, new ReadingOrder(),
                new LayoutElement { MinHeight = Height, PreferredHeight = Height }, new ScoreRow { RoundNumber = round, Scores = scores },
            },
            Children = { new SceneObject("RoundNumber") { Components = { round, new LayoutElement { MinWidth = ScoresPopUpNew.LabelWidth, PreferredWidth = ScoresPopUpNew.LabelWidth, FlexibleWidth = 0, LayoutPriority = 2 } } } },
        };
        for (var column = 0; column < scores.Length; column++)
            row.Children.Add(new SceneObject($"Team{column}ScoreText") { Components = { scores[column], new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1, LayoutPriority = 2 } } });
        return row;
    }

    public void Show(ScoreLine line)
    {
        // Cell 0 is the row's label. Round 3 gives "3." and then the label in brackets, which is
        // dropped if it is empty or merely a boolean as text.
        var label = line.Cells[0].ToText();
        // Estimation's label is told in its columns.
        RoundNumber.Text = $"{line.Round}." + (label is "" or "True" or "False" || GameStore.IsEstimation() ? "" : I18n.RTL($"({label})"));
        for (var column = 0; column < Scores.Length; column++)
        {
            // Column n reads cell n + 1. With Columns = 2, cells 1 and 2 are written and columns 2
            // and 3 are hidden. A visible column without a cell keeps the text it had.
            Scores[column].Object.SetActive(column < line.Columns);
            if (column < line.Columns && column + 1 < line.Cells.Count)
                Write(Scores[column], line.Cells[column + 1]);
        }
    }

    static void Write(Label cell, JToken score)
    {
        cell.Text = score["score"].ToText() + (score["wPlayer"] is JArray { Count: > 0 } player ? I18n.RTL($"\n({player[0].ToText()})") : "");
        // A missing or null status must be caught before the cast to bool; it means neither won
        // nor lost and gives grey.
        cell.Color = score["status"] is not JValue { Value: not null } status ? DesignConsts.LIGHT_GRAY : (bool)status ? DesignConsts.GREEN_TEXT : DesignConsts.RED_TEXT;
    }
}
