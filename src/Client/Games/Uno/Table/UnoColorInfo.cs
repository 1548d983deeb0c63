using Quorzel.Interface;

namespace Quorzel;

/// <summary>The colour to follow, by its sign and its name.</summary>
sealed class UnoColorInfo : StateWidget
{
    const float DiscSize = 76,
        SignSize = 50;

    protected override string[] events { get; } = ["change:gs", "change:gs:last_card"];

    public required RoundedImage Disc { get; init; }
    public required Image Sign { get; init; }
    public required LocalizedText Color { get; init; }

    /// <summary>A panel for the corners of the table.</summary>
    public static SceneObject Build()
    {
        var disc = new RoundedImage { Radius = Corners.Pill, TakesRays = false };
        var (sign, color) = (new Artwork(null, SignSize), new Words("Name", Theme.Title2, Theme.Ivory, wraps: true));
        return new Row("Color", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new UnoColorInfo
                {
                    Disc = disc,
                    Sign = sign.Image,
                    Color = color.Component,
                },
            },
            Children =
            {
                new Words("Label", Theme.Body2, Theme.Mist, wraps: true)
                {
                    Object = { ActiveSelf = !TableLayout.Current.IsWide },
                    Term = "ingame.uno.color",
                },
                new SceneObject("Disc")
                {
                    Components =
                    {
                        disc,
                        new LayoutElement { MinWidth = DiscSize, MinHeight = DiscSize },
                    },
                    Children = { sign },
                },
                color,
            },
        };
    }

    public override void Change()
    {
        var color = UnoHelpers.LastCard?.Colour ?? "";
        Disc.Object.SetActive(color != "");
        Color.Object.SetActive(color != "");
        if (color == "")
            return;
        Disc.Color = UnoHelpers.ShadesOf(color)["top_color"];
        Sign.Sprite = Resources.Load<Sprite>("Sprites/Uno/sign-" + color);
        Color.Term = "ingame.uno." + color;
    }
}
