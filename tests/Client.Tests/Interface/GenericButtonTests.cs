using Quorzel.Interface;

namespace Quorzel.Client.Tests.Interface;

public class GenericButtonTests
{
    readonly List<string> told = [];

    [Fact]
    public void Only_the_pressed_button_shrinks_and_a_mirrored_one_stays_mirrored()
    {
        using var host = new ClientHost();
        var (first, second) = Place(host, mirrored: true);
        host.Press(first);
        host.Seconds(0.2);
        Assert.Equal(-0.93f, first.Transform.LocalScale.X, 0.001f);
        host.Release();
        host.Press(second);
        host.Seconds(0.2);
        Assert.Equal((-1, 0.93f), (MathF.Round(first.Transform.LocalScale.X, 3), MathF.Round(second.Transform.LocalScale.X, 3)));
    }

    [Fact]
    public void A_press_that_becomes_a_drag_clicks_nothing()
    {
        using var host = new ClientHost();
        var (button, other) = Place(host);
        button.OnClick(() => told.Add("clicked"));
        host.Press(button);
        host.DragTo(other);
        host.Release();
        host.Seconds(0.2);
        Assert.Empty(told);
        Assert.Equal(1, button.Transform.LocalScale.X);
    }

    [Theory]
    [InlineData(1.0, "begun failed")]
    [InlineData(2.0, "begun done")]
    public void Holding_counts_only_when_it_lasts(double seconds, string expected)
    {
        using var host = new ClientHost();
        var (button, _) = Place(host);
        button.OnClick(() => told.Add("clicked"));
        button.OnHold(() => told.Add("done"), () => told.Add("begun"), () => told.Add("failed"));
        host.Press(button);
        host.Seconds(seconds);
        host.Release();
        Assert.Equal(expected, string.Join(' ', told));
    }

    [Fact]
    public void Switched_off_it_neither_moves_nor_clicks_but_keeps_what_lies_below_from_it()
    {
        using var host = new ClientHost();
        var (button, _) = Place(host);
        button.OnClickWithNoThrottle(() => told.Add("clicked"));
        button.interactable = false;
        host.Press(button);
        host.Seconds(0.2);
        Assert.Equal(1, button.Transform.LocalScale.X);
        host.Release();
        Assert.Empty(told);
    }

    [Fact]
    public void A_text_given_by_code_outlives_a_change_of_language()
    {
        using var host = new ClientHost();
        var button = new GenericButton("Join") { Term = "yes" };
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { button } });
        button.Component.SetText("250");
        I18n.Localized.Raise();
        Assert.Equal("250", button.Text);
    }

    static (QuorzelGenericButton, QuorzelGenericButton) Place(TestHost host, bool mirrored = false)
    {
        var (first, second) = (
            new GenericButton("First") { Width = 300, Text = "1" },
            new GenericButton("Second") { Width = 300, Text = "2" }
        );
        if (mirrored)
            first.Transform.LocalScale = new(-1, 1, 1);
        first.Transform.AnchoredPosition = new(0, 300);
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { first, second } });
        host.Frames();
        return (first.Component, second.Component);
    }
}
