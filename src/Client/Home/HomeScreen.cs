using Quorzel.Interface;

[assembly: Template<Quorzel.Home.HomeScreen>("Scenes/Home")]

namespace Quorzel.Home;

/// <summary>The screen that every way begins and ends at.</summary>
sealed class HomeScreen : Component, ITemplate
{
    public static SceneObject Build() => new("Home")
    {
        Transform = { AnchorMin = new(0, 0), AnchorMax = new(1, 1) },
        Components = { new HomeScreen(), new HomeHub() },
        Children =
        {
            new SceneObject("Panel")
            {
                Transform = { AnchorMin = new(0, 0), AnchorMax = new(1, 1) },
                Children = { new SceneObject("Title") { Transform = { Size = new(800, 160) }, Components = { Theme.Display2.Label(Theme.BrassLight), new LocalizedText { Term = "sidepanel.home" } } } },
            },
        },
    };
}
