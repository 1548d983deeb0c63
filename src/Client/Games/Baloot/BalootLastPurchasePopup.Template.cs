using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

sealed partial class BalootLastPurchasePopup
{
    static readonly string[] shown = ["side", "contract", "qaid", "projects", "eats", "ground", "abnat", "score"];

    public static SceneObject Build()
    {
        var rows = shown.ToDictionary(name => name, name => new ResultRow(name));
        var panel = new PopupPanel("BalootLastPurchasePopup", "scores")
        {
            Group = { Spacing = 12 },
            Components = { new BalootLastPurchasePopup { rows = rows } },
            Children = { PopupPanel.Header("baloot.result.title") },
        };
        foreach (var name in shown)
            panel.Children.Add(rows[name]);
        return panel;
    }

    /// <summary>A word, and what it says of each side.</summary>
    internal sealed class ResultRow : Row
    {
        const float LabelWidth = 190,
            RowHeight = 84;

        public ResultRow(string name)
            : base(name, 12, Alignment.MiddleCenter)
        {
            Group.ExpandsHeight = true;
            var label = new Words("Label", Theme.Body1, Theme.Mist, wraps: true)
            {
                Components =
                {
                    new LayoutElement
                    {
                        MinHeight = RowHeight,
                        PreferredWidth = LabelWidth,
                        LayoutPriority = 2,
                    },
                },
            };
            if (name != "side")
                label.Components.Add(new LocalizedText { Term = "baloot.result." + name });
            Children.Add(label);
            Cells = [new(name == "score"), new(name == "score")];
            foreach (var cell in Cells)
                Children.Add(cell);
        }

        public ResultCell[] Cells { get; }
    }

    internal sealed class ResultCell : Row
    {
        const int LineLength = 13;

        readonly RoundedImage ground = new()
        {
            Color = Theme.Reef,
            Radius = Theme.Radius.Button,
            TakesRays = false,
        };
        readonly Label text;
        readonly Icon judgement = new(null, Theme.Mint, Theme.IconSize.Small) { Object = { ActiveSelf = false } };

        public ResultCell(bool isLarge)
            : base("Cell", 12, Alignment.MiddleCenter)
        {
            text = (isLarge ? Theme.Headline1 : Theme.Title3).Label(Theme.Ivory);
            text.Wraps = false;
            Padding = new(12);
            Components.Add(ground);
            Components.Add(
                new LayoutElement
                {
                    Width = 0,
                    FlexibleWidth = 1,
                    LayoutPriority = 2,
                }
            );
            Children.Add(judgement);
            Children.Add(new Words("Text", text));
        }

        public void Write(string value) => Show(I18n.Ours(value, LineLength));

        /// <param name="ready">In the order in which it is seen.</param>
        public void Show(string ready) => text.Text = ready;

        public void Paint(SKColor colour) => ground.Color = colour;

        public void Judge(bool isRight)
        {
            judgement.Object.SetActive(true);
            (judgement.Image.Sprite, judgement.Image.Color) = isRight
                ? (Icon.Load("check"), Theme.Mint)
                : (Icon.Load("close"), Theme.Coral);
        }
    }
}
