namespace Quorzel.Client.Tests.Interface;

public class MotionTests
{
    [Fact]
    public void A_text_counts_from_one_number_to_the_other()
    {
        using var host = new ClientHost();
        var label = new Label { Text = "old" };
        Scenes.Place(new SceneObject { Components = { label } });
        label.DOTextInt(0, 1000, 1, number => $"{number}!").Ease(Ease.Linear);
        host.Seconds(0.5);
        Assert.InRange(int.Parse(label.Text.TrimEnd('!')), 400, 600);
        host.Seconds(1);
        Assert.Equal("1000!", label.Text);
    }

    [Fact]
    public void A_shake_ends_where_it_began_even_when_cut_short()
    {
        using var host = new ClientHost();
        var shaken = new ShakeAnimation { startDelay = 0.5f, radiusPoints = 10 };
        var item = Scenes.Place(new SceneObject { Components = { shaken } });
        shaken.Shake();
        host.Seconds(0.4);
        Assert.Equal(default, item.Transform.Position);
        host.Seconds(0.3);
        Assert.NotEqual(default, item.Transform.Position);
        item.SetActive(false);
        Assert.Equal(default, item.Transform.Position);
    }

    [Fact]
    public void Pictures_swing_from_one_place_to_their_own()
    {
        using var host = new ClientHost();
        Image[] images = [new(), new()];
        var screen = Scenes.Place(
            new SceneObject
            {
                Components = { new LoginScreenAnimation { images = images } },
                Children =
                {
                    new SceneObject { Transform = { LocalPosition = new(50, 0, 0) }, Components = { images[0] } },
                    new SceneObject { Transform = { LocalPosition = new(0, 90, 0) }, Components = { images[1] } },
                },
            }
        );
        host.Seconds(0.9);
        Assert.All(screen.Children, picture => Assert.Equal(new(0, -400, 0), picture.Transform.LocalPosition));
        host.Seconds(1.3);
        Assert.Equal([new(50, 0, 0), new(0, 90, 0)], screen.Children.Select(picture => picture.Transform.LocalPosition));
    }

    [Fact]
    public void A_trail_grows_with_what_the_camera_sees()
    {
        using var host = new ClientHost();
        var ball = Scenes.Place(new SceneObject());
        var trail = new Trail { Target = ball.Transform, Width = 0.4f };
        Scenes.Place(new SceneObject { Components = { trail, new TrailRendererScaler() } });
        Camera.HalfHeight = 20;
        host.Frames(2);
        Assert.Equal(0.8f, trail.Width, 0.001f);
    }

    [Fact]
    public void A_wheel_tells_its_own_axis_alone_and_turns_with_the_finger()
    {
        using var host = new ClientHost();
        var (wheel, amounts) = (new Quorzel.Interface.AimWheel("Wheel"), new List<float>());
        wheel.Component.precisionSpeed = 0.5f;
        wheel.Component.OnDragEvent.Add(amounts.Add);
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { wheel } });
        host.Press("Wheel");
        host.DragBy(30, -100);
        Assert.Equal(-50, amounts.Sum(), 0.1f);
        Assert.Equal(50f / 640, wheel.Component.bar!.Offset.Y, 0.001f);
    }

    [Theory]
    [InlineData(0.5, "tap")]
    [InlineData(1.5, "hold")]
    public void A_long_press_is_no_tap(double seconds, string expected)
    {
        using var host = new ClientHost();
        var told = "";
        var item = new SceneObject("Message")
        {
            Transform = { Size = new(200) },
            Components =
            {
                new Image(),
                new ButtonLongPress { onClick = { () => told += "tap" }, onLongPress = { () => told += "hold" } },
            },
        };
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { item } });
        host.Press("Message");
        host.Seconds(seconds);
        host.Release();
        Assert.Equal(expected, told);
    }

    [Fact]
    public void An_older_button_pales_while_pressed_and_keeps_its_last_callback()
    {
        using var host = new ClientHost();
        var (told, hidden, seen) = ("", new Image { Color = SkiaSharp.SKColor.Empty }, new Image());
        var button = new QuorzelButton();
        var item = new SceneObject("Old")
        {
            Transform = { Size = new(200) },
            Components = { seen, button },
            Children = { new SceneObject { Components = { hidden } } },
        };
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { item } });
        button.OnClick(() => told += 1);
        button.OnClick(() => told += 2);
        host.Press("Old");
        Assert.Equal((76, 0), (seen.Color.Alpha, hidden.Color.Alpha));
        host.Release();
        host.Seconds(1);
        Assert.Equal(("2", 255), (told, seen.Color.Alpha));
    }
}
