/*
 * Shows up to seven ball pictures in a row of fixed slots. Build makes all the slots once, with
 * their pictures hidden, and gives the same pictures to the component, so that SetInfo can later
 * fill them by index without touching the layout.
 */
namespace Quorzel.Games.Pool;

/// <summary>The balls that a player has still to pot, beside his name.</summary>
sealed class BallUI : Component
{
    /// <summary>
    /// With seven slots of 37 the row is 259 wide, however many balls are shown.
    /// </summary>
    const int Most = 7;
    const float Size = 36,
        Pitch = 37;

    /// <summary>Whoever is not in turn has fainter balls.</summary>
    static readonly SkiaSharp.SKColor inactiveColor = new(0xFF8A8F88);

    public required Image[] balls { get; init; }

    public static BallUI Build()
    {
        // The dark disc with its outline belongs to the slot and stays visible when the ball
        // inside is hidden.
        static SceneObject Slot(Image picture) =>
            new("Slot")
            {
                Transform = { Size = new(Size) },
                Components =
                {
                    new RoundedImage
                    {
                        Color = Interface.Theme.Ink,
                        Radius = Corners.Pill,
                        OutlineColor = Interface.Theme.Reef,
                        OutlineWidth = 2,
                        TakesRays = false,
                    },
                    new LayoutElement { PreferredWidth = Pitch, PreferredHeight = Size },
                },
                Children =
                {
                    new SceneObject("Ball")
                    {
                        ActiveSelf = false,
                        Transform = { Size = new(Size) },
                        Components = { picture },
                    },
                },
            };
        Image[] pictures = [.. Enumerable.Range(0, Most).Select(_ => new Image { TakesRays = false })];
        var row = new BallUI { balls = pictures };
        var item = new SceneObject("Balls")
        {
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter },
                row,
                new LayoutElement { PreferredWidth = Most * Pitch, PreferredHeight = Size },
            },
        };
        // Slots are added in the order of the array, so balls[0] is the first in the row.
        foreach (var picture in pictures)
            item.Children.Add(Slot(picture));
        return row;
    }

    public void SetInfo(IReadOnlyList<int> numbers, bool isInTurn)
    {
        // Runs over the slots and not the numbers: with three numbers, slots 0 to 2 are filled and
        // 3 to 6 emptied. An empty list hides all the balls, and numbers past the seventh are not
        // shown.
        for (var i = 0; i < balls.Length; i++)
        {
            var isThere = i < numbers.Count;
            balls[i].Object.SetActive(isThere);
            if (!isThere)
                continue;
            balls[i].Sprite = Resources.Load<Sprite>($"Sprites/Pool/balls/lit-{numbers[i]}");
            balls[i].Color = isInTurn ? SkiaSharp.SKColors.White : inactiveColor;
        }
    }
}
