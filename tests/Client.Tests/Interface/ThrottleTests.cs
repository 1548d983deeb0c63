/*
 * Checks the ways of holding back actions that come too fast: per button, per text field, through
 * one shared gate and per key. The actions write to runs, so its contents show which calls got
 * through.
 */
using Quorzel.Shared.UI.DesignSystem.Utils;

namespace Quorzel.Client.Tests.Interface;

public class ThrottleTests
{
    readonly List<double> runs = [];

    [Fact]
    public void A_button_rests_after_a_click_and_loses_the_next_ones()
    {
        using var host = new ClientHost();
        var button = Place(new Button { Interactable = false });
        EventsManager.Throttle(button, () => Assert.Fail("An earlier binding"), 500);
        // The new binding replaces the earlier one and makes the button interactable. The action
        // runs before the button is locked, so it records 1.
        EventsManager.Throttle(button, () => runs.Add(button.Interactable ? 1 : 0), 500);
        Assert.True(button.Interactable);

        host.Click(button);
        Assert.False(button.Interactable);
        // Lost rather than kept for later: three clicks give two runs.
        host.Click(button);
        host.Seconds(0.5);
        Assert.True(button.Interactable);
        host.Click(button);
        Assert.Equal([1, 1], runs);
    }

    [Fact]
    public void What_fails_in_a_click_does_not_lock_the_button()
    {
        using var host = new ClientHost();
        var button = Place(new Button());
        EventsManager.Throttle(button, () => throw new InvalidOperationException("on purpose"), 0);
        host.ExpectError("on purpose");
        host.Click(button);
        host.Frames(2);
        Assert.True(button.Interactable);
    }

    [Fact]
    public void Typing_calls_back_once_it_pauses()
    {
        using var host = new ClientHost();
        var field = Place(new TextField());
        EventsManager.Debounce(field, () => runs.Add(field.Text.Length), 500);
        host.Click(field);
        foreach (var letter in "abc")
        {
            host.Type(letter.ToString());
            host.Seconds(0.1);
        }
        // Now 0.1 + 0.35 = 0.45 seconds have passed since the last letter, just short of 500
        // milliseconds; each letter began the wait anew.
        host.Seconds(0.35);
        Assert.Empty(runs);
        host.Seconds(1);
        Assert.Equal([3], runs);
    }

    [Fact]
    public void A_gate_lets_one_action_through_in_its_time()
    {
        using var host = new ClientHost();
        EventsManager.actionThrotller.OnNext(() => Assert.Fail("Nobody listens yet"));
        EventsManager.ThrottlerInit();
        // A second call must not add a second listener, or actions would run twice.
        EventsManager.ThrottlerInit();
        // The waits add up, so the actions come at 0, 0.2 and 0.6 seconds. The second comes too
        // early and is dropped; the third passes and records its wait of 0.4.
        foreach (var wait in new[] { 0, 0.2, 0.4 })
        {
            host.Seconds(wait);
            EventsManager.actionThrotller.OnNext(() => runs.Add(wait));
        }
        Assert.Equal([0, 0.4], runs);
    }

    [Theory]
    [InlineData(1000, 0.95, 1)]
    [InlineData(1000, 1.05, 2)]
    [InlineData(0, 0.0, 2)]
    public void A_key_is_free_again_after_its_time(int milliseconds, double wait, int expected)
    {
        using var host = new ClientHost();
        var key = new object();
        UIThrottler.Throttle(key, milliseconds, () => runs.Add(0));
        // Another key has its own time and leaves that of the first alone.
        UIThrottler.Throttle(new object(), milliseconds, () => { });
        host.Clock.Advance(wait);
        UIThrottler.Throttle(key, milliseconds, () => runs.Add(0));
        Assert.Equal(expected, runs.Count);
    }

    static T Place<T>(T component)
        where T : Component
    {
        var item = new SceneObject("Item") { Transform = { Size = new(200, 100) }, Components = { new Image(), component } };
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { item } });
        return component;
    }
}
