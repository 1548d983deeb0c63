using Quorzel.Interface;

namespace Quorzel;

/// <summary>What one, two and more properties of a colour bring.</summary>
sealed class DealRentLadder : KitObject
{
    const float Height = 64,
        Pip = 18;

    public DealRentLadder(string color)
        : base("Rent")
    {
        var (game, shade) = (DealGame.Current, DealGame.Current.Colors[color]);
        Components.Add(new HorizontalGroup { Spacing = 8, ExpandsWidth = true });
        Components.Add(new ReadingOrder());
        var rents = game.List.RentsOf(color);
        for (var i = 0; i < rents.Count; i++)
        {
            var isFull = i == rents.Count - 1;
            var text = isFull ? DealGame.TextOn(shade) : Theme.Ink;
            var step = new SceneObject($"Rent{i}")
            {
                Components =
                {
                    new RoundedImage
                    {
                        Color = isFull ? shade : game.SetColors[color],
                        Radius = 16,
                        TakesRays = false,
                    },
                    new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = 4 },
                    new ReadingOrder(),
                    new LayoutElement { MinHeight = Height },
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
            step.Children.Add(new SceneObject("Text") { Components = { Theme.Title3.Label(text, $" {rents[i]}M") } });
            Children.Add(step);
        }
    }
}
