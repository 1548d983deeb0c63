/*
 * Covers two kinds of bubble: one that a TooltipCreator opens when its button is pressed, and a
 * Hint that is placed beforehand and shown by Render. Start sets up a canvas with the pieces of a
 * test and hands over the host, which the caller disposes. A click at (20, 20) stands for a press
 * beside them.
 */
using Quorzel.Interface;

namespace Quorzel.Client.Tests.Interface;

public class TooltipTests
{
    [Fact]
    public void A_press_opens_a_tooltip_and_the_next_one_closes_it()
    {
        using var host = Start(
            new IconButton("Info", "info") { Components = { new TooltipCreator { tooltipDir = TooltipDir.TooltipBottom } } }
        );
        host.Click("Info");
        var bubble = Scenes.Find("Bubble")!;
        // Y grows upwards, so a bubble below its button has the lower Y.
        Assert.True(bubble.Transform.Position.Y < Scenes.Find("Info")!.Transform.Position.Y);
        host.Click(new System.Numerics.Vector2(20, 20));
        Assert.True(bubble.IsDestroyed);
        host.Click("Info");
        Assert.NotNull(Scenes.Find("Bubble"));
    }

    /// <summary>
    /// A closable hint goes at a press beside it and calls onDisable; one that is not closable
    /// stays until the bubble itself is pressed.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_press_beside_a_hint_closes_it_if_it_may(bool closable, int expected)
    {
        var hint = new Hint("Hint", TooltipDir.TooltipTop);
        using var host = Start(new IconButton("Gifts", "gifts") { Children = { hint } });
        var closed = 0;
        // The second round shows that Render works again and that the first onDisable is not
        // called once more: closed reaches 2, not 3.
        for (var times = 1; times <= 2; times++)
        {
            hint.Component.Render(closable, onDisable: () => closed++);
            host.Frames();
            host.Click(new System.Numerics.Vector2(20, 20));
            Assert.Equal(expected * times, closed);
            if (!closable)
                host.Click("Bubble");
            Assert.False(hint.Object.IsActive);
            // The press on the bubble may have counted too, so the count is set back for the next
            // round.
            closed = expected * times;
        }
    }

    [Fact]
    public void What_a_hint_explains_can_be_pressed_above_it()
    {
        var (hint, clicks) = (new Hint("Hint", TooltipDir.TooltipTop), 0);
        var gifts = new IconButton("Gifts", "gifts") { Clicked = { () => clicks++ } };
        using var host = Start(gifts, hint);
        hint.Component.Render(dismissButton: gifts.Button, animation: true);
        host.Click("Gifts");
        Assert.Equal((1, true), (clicks, hint.Object.IsActive));
        hint.Component.Disable(gifts.Button);
        // No Canvas may stay on the button once the hint is gone.
        Assert.Null(gifts.Object.Get<Canvas>());
    }

    [Fact]
    public void Hints_take_turns_wait_for_whoever_is_asked_something_and_go_at_the_next_press()
    {
        Hint[] hints = [new("First", TooltipDir.TooltipTop), new("Second", TooltipDir.TooltipTop)];
        var question = new SceneObject("Question") { ActiveSelf = false, Components = { new HintTurn.Pause() } };
        using var host = Start(new IconButton("Gifts", "gifts") { Children = { hints[0], hints[1] } }, question);
        foreach (var hint in hints)
            hint.Component.Render(noBackground: true);
        AssertShown(1);
        question.SetActive(true);
        AssertShown(0);
        question.SetActive(false);
        AssertShown(1);
        // The first press ends one hint and lets the other show; the next leaves none.
        foreach (var left in new[] { 1, 0 })
        {
            host.Click(new System.Numerics.Vector2(20, 20));
            AssertShown(left);
        }

        void AssertShown(int expected)
        {
            // Gives a hint time to come or go before they are counted.
            host.Seconds(0.5);
            Assert.Equal(expected, hints.Count(hint => hint.Object.IsActive));
        }
    }

    static ClientHost Start(params SceneObject[] pieces)
    {
        var host = new ClientHost();
        Resources.Register(typeof(Hint).Assembly);
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() } });
        foreach (var piece in pieces)
            canvas.Children.Add(piece);
        host.Frames();
        return host;
    }
}
