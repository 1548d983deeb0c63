using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem;
using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel.Client.Tests.Interface;

public class DesignButtonTests
{
    [Fact]
    public void Clicks_that_follow_too_soon_are_dropped()
    {
        using var host = new ClientHost();
        var clicks = new List<double>();
        var button = Build(builder => builder.SetText("Go").SetOnClick(new(() => clicks.Add(0), 500)));
        foreach (var wait in new[] { 0, 0.3, 0.3 })
        {
            host.Seconds(wait);
            host.Click(button);
        }
        Assert.Equal(2, clicks.Count);
        host.Seconds(0.3);
        Assert.Equal(1, button.Transform.LocalScale.X);
    }

    [Theory]
    [InlineData(ButtonSize.Large, 0, 128, 280)]
    [InlineData(ButtonSize.Medium, 300, 104, 300)]
    [InlineData(ButtonSize.Free, 90, -1, 90)]
    public void Its_size_follows_from_its_class(ButtonSize size, float least, float height, float width)
    {
        using var host = new ClientHost();
        var button = Build(builder => builder.SetSize(size).SetMinWidth(least).SetText("Go"));
        Assert.Equal((height, width), (button.layoutElement!.MinHeight, button.layoutElement.MinWidth));
        Assert.False(button.prependingImage!.Object.IsActive);
    }

    [Fact]
    public void A_theme_reaches_what_is_on_screen()
    {
        using var host = new ClientHost();
        var button = Build(builder => builder.SetColorStyle(ButtonStyle.Outline));
        var before = button.Object.Get<RoundedImage>()!.Color;
        ThemeManager.Instance!.SetTheme(UIThemeVariant.Light);
        Assert.NotEqual(before, button.Object.Get<RoundedImage>()!.Color);
    }

    [Fact]
    public void Disabled_buttons_and_fields_in_use_can_be_closed()
    {
        using var host = new ClientHost();
        var field = new InputField("Field");
        Scenes.Place(
            new SceneObject("Canvas")
            {
                Components = { new Canvas() },
                Children =
                {
                    new IconButton("Locked", "lock") { Interactable = false },
                    field,
                },
            }
        );
        field.Component.Focus();
        host.Frames();
        Scenes.Find("Canvas")!.DestroyNow();
    }

    [Fact]
    public void A_busy_button_waits_in_its_full_width()
    {
        using var host = new ClientHost();
        var clicks = 0;
        var button = Build(builder => builder.SetText("Go").SetOnClick(new(() => clicks++)));
        host.Frames();
        var (width, busy) = (button.Transform.Size.X, button.Object.GetOrAdd<BusyDots>());
        busy.IsBusy = true;
        host.Seconds(1);
        host.Click(button);
        Assert.Equal((0, width), (clicks, button.Transform.Size.X));
        busy.IsBusy = false;
        host.Click(button);
        Assert.Equal(1, clicks);
    }

    static UIButton Build(Func<UIButtonBuilder, UIButtonBuilder> set)
    {
        Resources.Register(typeof(UIButton).Assembly);
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() } });
        return set(UIButtonBuilder.Create(canvas.Transform)).Build();
    }
}
