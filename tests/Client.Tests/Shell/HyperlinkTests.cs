namespace Quorzel.Client.Tests.Shell;

public class HyperlinkTests
{
    [Fact]
    public void Only_the_words_of_a_link_lead_away()
    {
        using var host = new ScreensHost(isNewer: false);
        DeepLinking.CheckDeepLinks();
        var text = new SceneObject("Text")
        {
            Transform = { Size = new(900, 100) },
            Components =
            {
                new RichLabel
                {
                    Text = "<link=\"quorzel://store\">To the store</link>",
                    FontSize = 60,
                    Alignment = TextAlignment.MiddleLeft,
                    TakesRays = true,
                },
                new OpenHyperlinks(),
            },
        };
        var canvas = Scenes.Place(
            new SceneObject("Above")
            {
                Components =
                {
                    new Canvas { SortingLayer = SortingLayer.Lightbox },
                    new CanvasScaler(),
                },
            }
        );
        text.SetParent(canvas, keepWorldPose: false);
        host.Click(new System.Numerics.Vector2(940, 1170));
        host.Arrive();
        Assert.Equal("Home", OurSceneManager.GetActiveScene());
        host.Click(new System.Numerics.Vector2(200, 1170));
        host.Arrive();
        Assert.Equal("Store", OurSceneManager.GetActiveScene());
    }
}
