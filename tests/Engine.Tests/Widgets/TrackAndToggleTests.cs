namespace Quorzel.Engine.Tests;

public class TrackAndToggleTests : IDisposable
{
    readonly TestHost host = new(400, 400) { RealPatience = 0 };

    public void Dispose() => host.Dispose();

    static SceneObject Screen(params SceneObject[] children) =>
        Scenes.Place(new SceneObject("Screen") { Components = { new Canvas() } }.With(children));

    static SceneObject MakeSlider(Slider slider)
    {
        var handle = new SceneObject("Handle") { Transform = { Size = new(20, 20) }, Components = { new Image() } };
        slider.Handle = handle.Transform;
        return new SceneObject("Slider")
        {
            Transform = { Size = new(200, 20) },
            Components = { new Image(), slider },
            Children = { handle },
        };
    }

    [Theory]
    [InlineData(1, TrackDirection.LeftToRight, 75)]
    [InlineData(-1, TrackDirection.LeftToRight, 25)]
    [InlineData(1, TrackDirection.RightToLeft, 25)]
    public void A_slider_follows_the_pointer_where_it_is_seen(float mirror, TrackDirection direction, float expected)
    {
        var told = new List<float>();
        var item = MakeSlider(
            new Slider
            {
                Value = 50,
                Max = 100,
                WholeNumbers = true,
                Direction = direction,
                ValueChanged = { told.Add },
            }
        );
        item.Transform.LocalScale = new(mirror, 1, 0);
        Screen(item);
        host.Press("Handle");
        host.DragBy(50, 0);
        host.Release();
        Assert.Equal(expected, item.Get<Slider>()!.Value);
        Assert.Equal(expected, told[^1]);
        Assert.Equal(new(250, 200), Camera.WorldToScreen(item.Children[0].Transform.Position));
    }

    [Fact]
    public void Values_set_in_code_are_told_once_or_silently()
    {
        var told = new List<float>();
        var slider = new Slider { Value = 4, Max = 10 };
        Screen(MakeSlider(slider));
        slider.ValueChanged.AddListener(value =>
        {
            told.Add(value);
            slider.Value = 2;
        });
        slider.Value = 4;
        slider.SetSilently(5);
        slider.Value = 7;
        slider.Max = 1;
        Assert.Equal([7, 2, 1, 1], told.Append(slider.Value));
    }

    [Fact]
    public void A_group_tells_the_old_choice_off_before_the_new_one_on()
    {
        var diary = new List<string>();
        var group = new ToggleGroup();
        SceneObject Row(string name, float y, bool on = false) =>
            new(name)
            {
                Transform = { Size = new(100, 50), AnchoredPosition = new(0, y) },
                Components =
                {
                    new Image(),
                    new Toggle
                    {
                        IsOn = on,
                        Group = group,
                        ValueChanged = { value => diary.Add($"{name} {value}") },
                    },
                },
            };
        var screen = Screen(Row("A", 100, on: true), Row("B", 0), Row("C", -100));
        screen.Add(group);
        host.Click("B");
        host.Click("B");
        Assert.Equal(["A False", "B True"], diary);

        screen.Find("C")!.Get<Toggle>()!.SetSilently(true);
        Assert.Equal(2, diary.Count);
        Assert.Equal("C", group.Current!.Name);
        group.AllowsNone = true;
        host.Click("C");
        Assert.Null(group.Current);
    }
}
