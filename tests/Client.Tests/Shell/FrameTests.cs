using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel.Client.Tests.Shell;

/// <summary>What stands around a screen is the same under both routers.</summary>
public class FrameTests
{
    sealed class Garden : QuorzelRouteRenderer
    {
        public override RouteUIConfiguration UIConfiguration { get; } =
            new()
            {
                Name = "Garden",
                ShowBackArrow = false,
                ShowInfoBar = true,
                ShowNavbar = false,
            };

        public override long PlaceId => 42;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_screen_says_what_it_wants_and_has_a_way_back_if_it_says_nothing(bool isNewer)
    {
        using var host = new ScreensHost(isNewer, "Friends");
        Resources.Register(
            new Template("Scenes/Garden", () => new SceneObject { Components = { new Garden() }, Children = { new SceneObject("Panel") } })
        );
        Assert.Equal((false, true, true), Around("Home"));
        Assert.Equal((false, true, true), Around("Store"));
        Assert.Equal((true, false, false), Around("Friends"));
        Assert.True(JToken.DeepEquals(new JArray("Friends"), LocationHelper.GetCurrentPath()));
        Assert.Equal((false, true, false), Around("Garden"));
        Assert.True(JToken.DeepEquals(new JArray("Garden", 42), LocationHelper.GetCurrentPath()));
        host.GoBack();
        Assert.Equal((true, false, false), Shown());

        (bool Arrow, bool InfoBar, bool Tabs) Around(string screen)
        {
            if (OurSceneManager.GetActiveScene() != screen)
                host.GoTo(screen);
            return Shown();
        }

        static (bool, bool, bool) Shown()
        {
            var frame = StartScene.Current!.Frame;
            return (
                OurSceneManager.GetActiveHeaderTitle()!.backArrow.IsActive,
                frame.FindDeepChild("Bar")!.IsActive || frame.FindDeepChild("BarWithAvatar")!.IsActive,
                NavBarController.Instance!.isBarActive()
            );
        }
    }

    [Theory]
    [InlineData("The Nightingales of Alexandria")]
    [InlineData("WWWWWWWWWWWWWWWWWWWWWWWWWWW")]
    [InlineData("نادي أصدقاء الورق في الرياض")]
    public void A_long_title_keeps_clear_of_the_buttons_beside_it(string title)
    {
        using var host = new ScreensHost(isNewer: true, "Friends");
        host.GoTo("Friends");
        var header = OurSceneManager.GetActiveHeaderTitle()!;
        header.SetTitle(title);
        Assert.False(header.titleText.IsTruncated);
    }

    [Theory]
    [InlineData(414, 896)]
    [InlineData(1600, 900)]
    public void The_players_tokens_cover_nothing_of_a_screen(int width, int height)
    {
        using var host = new ScreensHost(isNewer: true);
        var content = new SceneObject("Content") { Components = { new LayoutElement { MinHeight = 100 } } };
        Resources.Register(new Template("Scenes/Store", () => new SceneObject
                {
                    Children =
                    {
                        new ScreenFrame("Panel") { HasInfoBar = true, Content = { content } },
                    },
                }));
        host.GoTo("Store");
        host.Window.Resize(new(width, height));
        host.Frames();
        var (bar, below) = (new Vector3[4], new Vector3[4]);
        StartScene.Current!.Frame.FindDeepChild("Tokens")!.Transform.GetWorldCorners(bar);
        content.Transform.GetWorldCorners(below);
        Assert.InRange(bar[0].Y, below[1].Y, bar[1].Y);
    }
}
