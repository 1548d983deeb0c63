using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <param name="Values">What it brought to each seat; none below a heading.</param>
/// <param name="IsSum">The better of the two is marked.</param>
sealed record SheetLine(string Key, string Label, JToken? Values = null, bool IsSum = false);

/// <summary>A line of a score sheet.</summary>
sealed class SheetRow : Component, IRow<SheetLine>
{
    public const float Height = 72,
        LabelWidth = 330;

    public required Label Text { get; init; }
    public required Label[] Scores { get; init; }

    public static SceneObject Build()
    {
        var text = Theme.Body2.Label(Theme.Mist, alignment: I18n.IsCurrentLangRTL() ? TextAlignment.MiddleRight : TextAlignment.MiddleLeft);
        text.Wraps = false;
        Label[] scores = [Theme.Title3.Label(Theme.Ivory), Theme.Title3.Label(Theme.Ivory)];
        var row = new Row("Line", alignment: Alignment.MiddleCenter)
        {
            Transform = { Size = new(0, Height) },
            Group = { ExpandsHeight = true },
            Height = Height,
            Components =
            {
                new SheetRow { Text = text, Scores = scores },
            },
            Children = { new Words("Label", text) { Components = { LabelRoom() } } },
        };
        for (var seat = 0; seat < scores.Length; seat++)
            row.Children.Add(
                new Words($"Score{seat}", scores[seat])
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
                }
            );
        return row;
    }

    static LayoutElement LabelRoom() =>
        new()
        {
            Width = LabelWidth,
            FlexibleWidth = 0,
            LayoutPriority = 2,
        };

    public void Show(SheetLine line)
    {
        Text.Text = line.Label;
        Text.Color =
            line.Values is null ? Theme.BrassLight
            : line.IsSum ? Theme.Ivory
            : Theme.Mist;
        for (var seat = 0; seat < Scores.Length; seat++)
        {
            Scores[seat].Text = line.Values?[seat].ToText() ?? "";
            var lead = line.IsSum ? (int)line.Values![seat]! - (int)line.Values[1 - seat]! : 0;
            Scores[seat].Color = lead switch
            {
                > 0 => DesignConsts.GREEN_TEXT,
                < 0 => DesignConsts.RED_TEXT,
                _ => Theme.Ivory,
            };
        }
    }
}
