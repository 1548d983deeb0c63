using System.Numerics;
using Quorzel.Interface;

namespace Quorzel.Home;

public sealed partial class HomeGameCardManager
{
    const float PlateSize = 528,
        FanWidth = 737,
        FanHeight = 400,
        FanBelowPlate = 8,
        PatternHeight = 560,
        RoomForColumn = 540,
        SideButton = 272,
        MiddleButton = 344;

    public static SceneObject Build()
    {
        var (plate, fan) = (Art(new(PlateSize), "Marks/game-plate"), Art(new(FanWidth, FanHeight)));
        plate.Object.Children.Add(Art(new(PlateSize), "Marks/game-plate-rim").Object);
        var (name, players, beta) = (new LocalizedText(), new LocalizedText(), Beta());
        var tutorial = new IconButton("Tutorial", "help")
        {
            Surface = HomeButtons.Quiet,
            Object = { ActiveSelf = false },
            Clicked = { ShowTutorial },
        };
        var nameLine = Line("Name", Theme.Display1.Label(Theme.BrassLight), name);
        var (below, beside) = (new VerticalGroup(), new HorizontalGroup());
        below.Spacing = beside.Spacing = Theme.Space.BetweenTargets;
        return new Column("GameCard", Theme.Space.Step)
        {
            Padding = new(Theme.Space.Inside),
            ExpandsWidth = true,
            Components =
            {
                new RoundedImage
                {
                    Sprite = Resources.Load<Sprite>("Sprites/Backgrounds/GameCard"),
                    Radius = Theme.Radius.Popup,
                    Shadow = Theme.Lifted,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                },
                new LayoutElement { FlexibleHeight = 1 },
                new LowCard { Below = below, Beside = beside },
                new HomeGameCardManager
                {
                    banner = plate,
                    icon = fan,
                    betaFlag = beta,
                    GameName = name,
                    nameHolder = nameLine.Transform,
                    players = players,
                    tutorial = tutorial,
                },
            },
            Children =
            {
                Pattern(),
                Stage(plate, fan),
                nameLine,
                Line("Players", Theme.Body2.Label(Theme.Ivory), players),
                Buttons(),
                Beginning(below, beside, beta, Divisions.HomeButton.Build(), LeaguesInit.Build()),
                Corner(NewsButton.Build(), tutorial),
            },
        };
    }

    /// <summary>Shows the plate and the cards where they come to rest, and clips them on their way.</summary>
    static SceneObject Stage(Image plate, Image fan) =>
        new("Stage")
        {
            Components =
            {
                new LayoutElement { FlexibleHeight = 1 },
                new RectangleMask { Padding = new(-Theme.Space.Inside, -2 * Theme.Space.Step) },
                new Upright(),
            },
            Children =
            {
                new SceneObject("Art")
                {
                    Transform = { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One },
                    Components = { new HomeScaler { height = PlateSize } },
                    Children =
                    {
                        new SceneObject("Plate")
                        {
                            Transform = { LocalPosition = new(0, -BannerTo, 0) },
                            Children = { At(plate, BannerTo) },
                        },
                        new SceneObject("Fan")
                        {
                            Transform = { LocalPosition = new(0, -IconTo - FanBelowPlate, 0) },
                            Children = { At(fan, IconTo) },
                        },
                    },
                },
            },
        };

    static SceneObject At(Image art, float height)
    {
        art.Transform.LocalPosition = new(0, height, 0);
        return art.Object;
    }

    static Image Art(Vector2 size, string? picture = null)
    {
        var image = new Image { Sprite = picture is null ? null : Resources.Load<Sprite>(picture), TakesRays = false };
        _ = new SceneObject("Art") { Transform = { Size = size }, Components = { image } };
        return image;
    }

    static SceneObject Pattern() =>
        new("Pattern")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
                SizeDelta = new(0, PatternHeight),
            },
            Components =
            {
                new RoundedImage
                {
                    Sprite = Resources.Load<Sprite>("Patterns/stars-fading"),
                    Radius = new(Theme.Radius.Popup, Theme.Radius.Popup, 0, 0),
                    Color = Theme.Ivory.WithAlpha(23),
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
        };

    static SceneObject Line(string name, Label label, LocalizedText text) =>
        new Column(name) { ExpandsWidth = true, Children = { new SceneObject("Text") { Components = { label, text } } } };

    /// <summary>Each button moves up when those above it are gone.</summary>
    static SceneObject Corner(params ReadOnlySpan<SceneObject> buttons)
    {
        var corner = new SceneObject("Corner")
        {
            Transform =
            {
                AnchorMin = Vector2.One,
                AnchorMax = Vector2.One,
                Pivot = Vector2.One,
                AnchoredPosition = new(-Theme.Space.Inside),
            },
            Components =
            {
                new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, IsReversed = true },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                new LayoutElement { IgnoresLayout = true },
            },
        };
        foreach (var button in buttons)
            corner.Children.Add(button);
        return corner;
    }

    /// <summary>Where reading begins.</summary>
    static SceneObject Beginning(VerticalGroup below, HorizontalGroup beside, params ReadOnlySpan<SceneObject> parts)
    {
        var corner = new SceneObject("Beginning")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(0, 1),
                Pivot = new(0, 1),
                AnchoredPosition = new(Theme.Space.Inside, -Theme.Space.Inside),
            },
            Components =
            {
                below,
                beside,
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                new LayoutElement { IgnoresLayout = true },
            },
        };
        foreach (var part in parts)
            corner.Children.Add(part);
        return corner;
    }

    static SceneObject Beta() =>
        new("Beta")
        {
            ActiveSelf = false,
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Brass,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new LayoutElement { PreferredWidth = 144, PreferredHeight = 64 },
            },
            Children =
            {
                new SceneObject("Text")
                {
                    Transform = { Size = new(144, 64) },
                    Components =
                    {
                        Theme.ButtonS.Label(Theme.Ink),
                        new LocalizedText { Term = "home.beta" },
                    },
                },
            },
        };

    static SceneObject Buttons() =>
        new("Buttons")
        {
            Components =
            {
                new HorizontalGroup
                {
                    Padding = new(0, 0, Theme.Space.BetweenBlocks, 0),
                    Spacing = Theme.Space.BetweenBlocks,
                    Alignment = Alignment.MiddleCenter,
                },
            },
            Children =
            {
                Button("Rules", SideButton, "rules", "rules", HomeButtons.OpenRules),
                Button("Leaderboard", MiddleButton, "leaderboard", "home.leaderboard", HomeButtons.OpenLeaderBoard),
                Button("Tables", SideButton, "table", "home.tables", HomeButtons.OpenGameList),
            },
        };

    static GenericButton Button(string name, float width, string icon, string term, Action action) =>
        new(name)
        {
            Surface = HomeButtons.Quiet,
            Icon = icon,
            IconColor = Theme.BrassLight,
            IconSize = Theme.IconSize.Small,
            Type = Theme.Body2_Bold,
            Term = term,
            Height = Theme.Space.TouchTarget,
            Width = width,
            Padding = new(Theme.Space.Step, 0),
            Clicked = { action },
        };

    /// <summary>What lies one below the other where reading begins would reach the buttons at the foot of a low card: there it lies side by side.</summary>
    sealed class LowCard : Component
    {
        public required VerticalGroup Below { get; init; }
        public required HorizontalGroup Beside { get; init; }

        protected override void WhenEnabled() => Arrange();

        protected override void WhenResized() => Arrange();

        void Arrange()
        {
            Beside.Enabled = Transform.Size.Y < RoomForColumn;
            Below.Enabled = !Beside.Enabled;
        }
    }
}
