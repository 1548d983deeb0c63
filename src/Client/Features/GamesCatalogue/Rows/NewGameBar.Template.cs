using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

public sealed partial class NewGameBar
{
    public const float Height = 280;
    const float PlateSize = 250,
        PictureWidth = 400,
        PictureHeight = 220,
        ArtWidth = 430;

    static readonly Surface cloth = new(new(0xFF10524B), new(0xFF07302F), Theme.Ivory) { Rim = Theme.Brass, RimWidth = 3 };

    internal static SceneObject Build()
    {
        var (background, plate, picture) = (
            new RoundedImage
            {
                Radius = Theme.Radius.Panel,
                TakesRays = false,
                Enabled = false,
            },
            Art("Marks/game-plate"),
            Art(null)
        );
        var (name, star, button) = (new LocalizedText(), new StarButton(), new Button());
        var bar = new NewGameBar
        {
            BackgroundImage = background,
            CardGame = picture,
            plate = plate,
            gameTxt = name,
            switchFavoriteButton = star.Button,
            emptyStar = star.Empty,
            filledStar = star.Filled,
        };
        button.Clicked.Add(bar.GoToGame);
        var play = new GenericButton("PlayNowButton")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.ButtonM,
            Term = "home.play_now",
            Height = 88,
            Width = 300,
            Clicked = { bar.GoToGame },
        };
        var back = new SceneObject("BackgroundImage")
        {
            Components =
            {
                background,
                new LayoutElement { IgnoresLayout = true },
            },
        };
        back.Transform.Fill();
        star.Components.Add(new LayoutElement { IgnoresLayout = true });
        star.Transform.AnchorMin = star.Transform.AnchorMax = star.Transform.Pivot = Vector2.One;
        return new SceneObject("NewGame")
        {
            Components =
            {
                cloth.Image(Theme.Radius.Panel),
                button,
                bar,
                new HorizontalGroup { Padding = new(Theme.Space.InsideWide, 0), Alignment = Alignment.MiddleLeft },
                // As wide as the view, whatever the name.
                new LayoutElement
                {
                    Width = 0,
                    FlexibleWidth = 1,
                    LayoutPriority = 2,
                },
            },
            Children =
            {
                back,
                new SceneObject("Texts")
                {
                    Components =
                    {
                        new VerticalGroup { Alignment = Alignment.MiddleLeft, Spacing = 4 },
                        new LayoutElement { FlexibleWidth = 1 },
                    },
                    Children =
                    {
                        new Words("New", Theme.Body2_Bold, Theme.Mint, wraps: true) { Term = "games.new" },
                        new Words("Name", NameLabel()) { Component = name },
                        play,
                    },
                },
                new SceneObject("Art")
                {
                    Components =
                    {
                        new LayoutElement { PreferredWidth = ArtWidth, PreferredHeight = Height },
                        new Upright(),
                    },
                    Children = { Sized("Plate", new(PlateSize), plate), Sized("CardGame", new(PictureWidth, PictureHeight), picture) },
                },
                star,
            },
        };
    }

    /// <summary>Long names are written smaller.</summary>
    static Label NameLabel()
    {
        var label = Theme.Display3.Label(Theme.BrassLight);
        (label.Wraps, label.SmallestSize, label.LargestSize) = (false, Theme.Body1.Size, label.FontSize);
        return label;
    }

    static Image Art(string? picture) =>
        new()
        {
            Sprite = picture is null ? null : Resources.Load<Sprite>(picture),
            TakesRays = false,
            KeepsProportions = true,
        };

    static SceneObject Sized(string name, Vector2 size, Image image) => new(name) { Transform = { Size = size }, Components = { image } };
}
