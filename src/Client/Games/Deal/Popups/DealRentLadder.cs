using Quorzel.Interface;

namespace Quorzel;

/// <summary>What one, two and more properties of a colour bring.</summary>
sealed class DealRentLadder : Row
{
    const float StepHeight = 64,
        Pip = 18;

    public DealRentLadder(string color)
        : base("Rent", 8)
    {
        var (game, shade) = (DealGame.Current, DealGame.Current.Colors[color]);
        Group.ExpandsWidth = true;
        var rents = game.List.RentsOf(color);
        for (var i = 0; i < rents.Count; i++)
        {
            var isFull = i == rents.Count - 1;
            var text = isFull ? DealGame.TextOn(shade) : Theme.Ink;
            var step = new Row($"Rent{i}", 4, Alignment.MiddleCenter)
            {
                Components =
                {
                    new RoundedImage
                    {
                        Color = isFull ? shade : game.SetColors[color],
                        Radius = 16,
                        TakesRays = false,
                    },
                    new LayoutElement { MinHeight = StepHeight },
                },
            };
            for (var pip = 0; pip <= i; pip++)
                step.Children.Add(
                    new SceneObject($"Property0{pip + 1}")
                    {
                        Components =
                        {
                            new RoundedImage
                            {
                                Color = isFull ? text : shade,
                                Radius = 4,
                                TakesRays = false,
                            },
                            new LayoutElement { MinWidth = Pip, MinHeight = Pip + 8 },
                        },
                    }
                );
            step.Children.Add(new Words("Text", Theme.Title3.Label(text, $" {rents[i]}M")));
            Children.Add(step);
        }
    }
}
