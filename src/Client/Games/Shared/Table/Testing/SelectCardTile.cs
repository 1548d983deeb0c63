using Quorzel.Interface;

namespace Quorzel;

/// <summary>A card that names the stack in which it lies, if that is another than the one that is shown.</summary>
sealed class SelectCardTile : CardButton
{
    const float LabelHeight = 40;

    readonly Label stackText = Theme.Caption2.Label(Theme.Ivory);
    readonly SceneObject plate;

    public SelectCardTile(int value)
        : base(CardGrid.CardWidth, value)
    {
        var text = new Words("Text", stackText);
        text.Transform.Fill();
        stackText.Wraps = false;
        (stackText.SmallestSize, stackText.LargestSize) = (16, Theme.Caption2.Size);
        plate = new SceneObject("Stack")
        {
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(1, 0),
                Pivot = new(0.5f, 0),
                Size = new(0, LabelHeight),
            },
            Components =
            {
                new RoundedImage { Color = Theme.Night, TakesRays = false },
                new LayoutElement { IgnoresLayout = true },
            },
            Children = { text },
        };
        Children.Add(plate);
    }

    public string? StackName
    {
        set
        {
            plate.SetActive(value is not null);
            stackText.Text = value?.Replace("stack_", "", StringComparison.Ordinal) ?? "";
        }
    }
}
