using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shell;

[assembly: Template<Quorzel.StartScene>("Scenes/Splash")]

namespace Quorzel;

public sealed partial class StartScene : ITemplate
{
    public static SceneObject Build()
    {
        var background = new Image { Color = SkiaSharp.SKColors.White, TakesRays = false };
        var floor = Filling("Floor");
        floor.Components.Add(background);
        var scaler = new CanvasScalerController();
        var lightBoxes = Canvas("LightBoxCanvas", SortingLayer.Lightbox);
        lightBoxes.Components.Add(scaler);
        lightBoxes.Components.Add(new PopupInit());
        var behind = Canvas("Background", SortingLayer.Background);
        var (lanterns, sparks) = (FestiveLights.Lanterns(), FestiveLights.Sparks());
        foreach (var part in new[] { floor, lanterns, sparks })
            behind.Children.Add(part);
        var scene = new StartScene
        {
            Behind = behind,
            Background = background,
            Lanterns = lanterns,
            Sparks = sparks,
            LightBoxScaler = scaler,
            SplashCanvas = LoadUser.Build(),
            Screens = Canvas("Screens", SortingLayer.Default),
            Frame = Canvas("Frame", SortingLayer.SideBar),
            Parked = new SceneObject("InActiveScene") { ActiveSelf = false },
            Essentials = new SceneObject("SceneEssentials") { ActiveSelf = false, Components = { new SceneEssential(), new SoundSource(), new QuorzelRadio(), new LoadQuorzelRadioStations() } },
        };
        scene.Frame.ActiveSelf = false;
        return new SceneObject("Splash")
        {
            Components = { scene, new OurSceneManager() },
            Children = { behind, scene.SplashCanvas, scene.Screens, scene.Frame, NavBarController.Build(), lightBoxes, scene.Parked, scene.Essentials },
        };
    }

    internal static SceneObject Canvas(string name, SortingLayer layer) => new(name)
    {
        Layer = SceneObject.InterfaceLayer,
        Components = { new Canvas { SortingLayer = layer }, UprightCanvas.Scaler() },
    };

    internal static SceneObject Filling(string name) => new(name) { Transform = { AnchorMin = new(0, 0), AnchorMax = new(1, 1) } };
}
