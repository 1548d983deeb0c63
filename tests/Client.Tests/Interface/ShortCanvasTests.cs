/*
 * Opens long popups in a window 1080 wide and only UprightCanvas.Shortest high, and checks that
 * the popup and its Star stay between the bottom and top edges.
 */
using Quorzel.Interface;
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Interface;

public class ShortCanvasTests
{
    [Theory]
    [InlineData("GamesLeaderBoard")]
    [InlineData("GamesList")]
    [InlineData("CollectablesWall")]
    public void A_long_popup_is_seen_whole_with_its_star(string template)
    {
        using var host = new TestHost(1080, (int)UprightCanvas.Shortest);
        ClientStart.Load(host.Engine);
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), UprightCanvas.Scaler() } });
        var popup = Resources.Load<Template>(template)!.Create(canvas);
        host.Frames(3);
        foreach (var part in (SceneObject[])[popup, popup.Find("Star")!])
        {
            // The middle is in screen pixels but the half height in the part's own units, so the
            // sums hold only at a scale of one.
            var (middle, half) = (
                Camera.WorldToScreen(part.Transform.ToWorld(new(part.Transform.Rect.Center, 0))).Y,
                part.Transform.Rect.Height / 2
            );
            Assert.InRange(middle + half, 0, UprightCanvas.Shortest);
            Assert.InRange(middle - half, 0, UprightCanvas.Shortest);
        }
    }
}
