using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shell;

[assembly: Template<Quorzel.StartScene>("Scenes/Splash")]

namespace Quorzel;

public sealed partial class StartScene : ITemplate
{
    /// <summary>The stars begin clear. A window is seldom quite as broad as its screen, and would paint them all for a hair's breadth.</summary>
    const float Clear = 4;

    public static SceneObject Build()
    {
        var background = new Image { Color = SkiaSharp.SKColors.White, TakesRays = false };
        var floor = new Filling("Floor", background);
        var scaler = new CanvasScalerController();
        var lightBoxes = Canvas("LightBoxCanvas", SortingLayer.Lightbox);
        lightBoxes.Components.Add(scaler);
        lightBoxes.Components.Add(new PopupInit());
        var behind = Canvas("Background", SortingLayer.Background);
        var (lanterns, sparks) = (FestiveLights.Lanterns(), FestiveLights.Sparks());
        // Tables have a floor of their own.
        var beside = new Filling(
            "Beside",
            new Canvas
            {
                OverridesSorting = true,
                SortingLayer = SortingLayer.Background,
                SortingOrder = 1,
            }
        )
        {
            Children = { StarsBeside(-1), StarsBeside(1) },
        };
        foreach (var part in (SceneObject[])[floor, beside, lanterns, sparks])
            behind.Children.Add(part);
        var scene = new StartScene
        {
            Behind = behind,
            Background = background,
            Beside = beside,
            Lanterns = lanterns,
            Sparks = sparks,
            LightBoxScaler = scaler,
            SplashCanvas = LoadUser.Build(),
            Screens = Canvas("Screens", SortingLayer.Default),
            Frame = Canvas("Frame", SortingLayer.SideBar),
            Parked = new SceneObject("InActiveScene") { ActiveSelf = false },
            Essentials = new SceneObject("SceneEssentials")
            {
                ActiveSelf = false,
                Components = { new SceneEssential(), new SoundSource(), new QuorzelRadio(), new LoadQuorzelRadioStations() },
            },
        };
        scene.Frame.ActiveSelf = false;
        return new SceneObject("Splash")
        {
            Components = { scene, new OurSceneManager() },
            Children =
            {
                behind,
                scene.SplashCanvas,
                scene.Screens,
                scene.Frame,
                NavBarController.Build(),
                lightBoxes,
                scene.Parked,
                scene.Essentials,
            },
        };
    }

    protected override void WhenCreated()
    {
        current.Value = this;
        Services.Start();
        AddFrame();
    }

    static SceneObject StarsBeside(int side) =>
        new("Stars")
        {
            Transform =
            {
                Size = new(1260, UprightCanvas.Shortest),
                Pivot = new(0, 0.5f),
                LocalScale = new(side, 1, 1),
                AnchoredPosition = new(side * (UprightCanvas.Width / 2 + Clear), 0),
            },
            Components =
            {
                new Image
                {
                    Sprite = Resources.Load<Sprite>("Patterns/stars-beside"),
                    Color = Theme.Ivory.WithAlpha(13),
                    TakesRays = false,
                },
            },
        };

    internal static SceneObject Canvas(string name, SortingLayer layer) =>
        new(name)
        {
            Layer = SceneObject.InterfaceLayer,
            Components =
            {
                new Canvas { SortingLayer = layer },
                UprightCanvas.Scaler(),
            },
        };
}
