using System.Numerics;

namespace Quorzel.Client.Tests.Games;

/// <summary>Rows of elements one unit wide and two high, on a screen of 10 × 10 units.</summary>
public sealed class PlayableElementsTests : IDisposable
{
    readonly ClientHost host = new();
    readonly List<string> heard = [];

    public PlayableElementsTests()
    {
        host.Window.Resize(new(1000, 1000));
        Camera.HalfHeight = 5;
        PlayableElementsController.OnSelectionRelease.Add(element => heard.Add("released " + element.Name));
        PlayableElementsController.OnElementTappedOnce.Add(element => heard.Add("tapped " + element.Name));
        PlayableElementsController.OnElementDoubleTapped.Add(element => heard.Add("played " + element.Name));
        PlayableElementsController.OnElementDoubleTappedPrePlay.Add(element => heard.Add("chosen " + element.Name));
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(3, false, "-1.2 0 1.2", 1)]
    [InlineData(10, false, "-3.5 -2.72 -1.94 -1.17 -0.39 0.39 1.17 1.94 2.72 3.5", 1)]
    [InlineData(10, true, "-3.6 -2.8 -2 -1.2 -0.4 0.4 1.2 2 2.8 3.6", 0.8)]
    public void Elements_are_centred_and_pushed_together_where_they_have_no_room(int count, bool shrinks, string places, float scale)
    {
        var row = Place(0, count, new() { horizontalPadding = 2, scaleControllerToFitElements = shrinks });
        host.Seconds(2);
        Assert.Equal(scale, row.Transform.LocalScale.X, 0.001f);
        Assert.Equal(places, string.Join(' ', row.Children.Select(element => Math.Round(element.Transform.Position.X, 2))));
    }

    [Fact]
    public void An_element_is_moved_along_the_row()
    {
        var row = Place(0, 4);
        Carry(row.Children[0], new(1.8f, 0.3f));
        Assert.Equal("1 2 3 0", NamesIn(row));
        host.Seconds(1);
        Assert.Equal(1.8f, row.Children[3].Transform.Position.X, 0.01f);
        Assert.Equal(["released 0"], heard);
    }

    [Theory]
    [InlineData(true, true, "1 2", "released 0")]
    [InlineData(true, false, "0 1 2", "released 0")]
    [InlineData(false, true, "0 1 2", "chosen 0")]
    public void An_element_let_go_outside_is_played_if_it_may_be(bool isTurn, bool isAllowed, string left, string told)
    {
        var row = Place(0, 3);
        PlayableElementsController.ElementDisconnectValidation.Add(_ => isAllowed);
        if (!isTurn)
            PlayableElementsController.DisableAllControllers();
        Carry(row.Children[0], new(0, 3));
        Assert.Equal(left, NamesIn(row));
        Assert.Equal([told], heard);
    }

    [Fact]
    public void An_element_goes_to_the_row_under_the_finger()
    {
        var (lower, upper) = (Place(-2, 3), Place(0, 3, new() { siblingIndexBasedStacking = true, stackingVerticalSpacing = 0.5f }));
        host.Frames();
        Assert.Equal(0.5f, upper.Transform.Position.Y, 0.001f);

        var element = lower.Children[0];
        host.Press(PixelOf(element));
        host.DragTo(Pixel(new(0.5f, 0.5f)));
        Assert.Equal(upper, element.Parent);
        host.DragTo(Pixel(new(-1.2f, -2)));
        host.DragTo(Pixel(new(0.5f, 0.5f)));
        host.Release();
        Assert.Equal("1 2", NamesIn(lower));
        Assert.Equal("0 1 0 2", NamesIn(upper));
        Assert.Equal(["released 0"], heard);
    }

    [Theory]
    [InlineData(true, 0, "released 1, released 1, played 1")]
    [InlineData(false, 0, "chosen 1")]
    [InlineData(true, 0.5, "released 1, tapped 1, released 1, tapped 1")]
    public void Two_taps_on_an_element_play_it(bool isTurn, double pause, string told)
    {
        var row = Place(0, 3);
        if (!isTurn)
            row.Get<PlayableElementsController>()!.DisableController();
        host.Click(PixelOf(row.Children[1]));
        host.Seconds(pause);
        host.Click(PixelOf(row.Children[1]));
        host.Seconds(1);
        Assert.Equal(told, string.Join(", ", heard));
    }

    [Fact]
    public void Of_elements_that_overlap_the_upper_one_is_taken_and_nothing_through_a_button()
    {
        var row = Place(0, 3, new() { preferredSpacing = -0.5f });
        host.Seconds(1);
        host.Click(Pixel(new(0.1f, 0)));
        Scenes.Place(
            new SceneObject("Canvas")
            {
                Components =
                {
                    new Canvas { SortingLayer = SortingLayer.Lightbox },
                    new RayTester(),
                },
                Children =
                {
                    new SceneObject("Button") { Transform = { Size = new(300, 300) }, Components = { new Image() } },
                },
            }
        );
        host.Click(Pixel(new(0.1f, 0)));
        Assert.Equal(["released 2"], heard);
        Assert.Equal(3, row.ChildCount);
    }

    [Fact]
    public void What_the_game_takes_away_is_no_longer_held()
    {
        var row = Place(0, 3);
        var element = row.Children[0];
        host.Press(PixelOf(element));
        PlayableElementsController.OnElementDestroyedExternally(element);
        element.DestroyNow();
        host.Release();
        Assert.Empty(heard);
        Assert.Equal("1 2", NamesIn(row));
    }

    [Fact]
    public void A_window_that_is_hidden_plays_nothing()
    {
        var row = Place(0, 3);
        host.Press(PixelOf(row.Children[0]));
        host.DragTo(Pixel(new(0, 3)));
        host.Window.Raise(new WindowEvent.Hidden());
        host.Frames(2);
        Assert.Equal("0 1 2", NamesIn(row));
    }

    [Fact]
    public void The_back_key_takes_back_what_is_held()
    {
        var (lower, upper) = (Place(-2, 3), Place(0, 3));
        host.Press(PixelOf(lower.Children[1]));
        host.DragTo(Pixel(new(0.5f, 0)));
        Assert.Equal(4, upper.ChildCount);
        BackButtonManager.LastAction()!.OnBackButtonPressed(true);
        host.Release();
        Assert.Equal("0 1 2", NamesIn(lower));
        Assert.Empty(heard);
        Assert.Null(BackButtonManager.LastAction());
    }

    static SceneObject Place(float height, int count) => Place(height, count, new());

    static SceneObject Place(float height, int count, PlayableElementsController row)
    {
        var rows = Scenes.Find("Rows") ?? Scenes.Place(new SceneObject("Rows"));
        var placed = new SceneObject("Row") { Transform = { LocalPosition = new(0, height, 0) }, Components = { row } };
        for (var i = 0; i < count; i++)
            placed.Children.Add(new SceneObject($"{i}") { Transform = { LocalPosition = new(1.2f * (i - (count - 1) / 2f), 0, 0) } });
        rows.Children.Add(placed);
        return placed;
    }

    void Carry(SceneObject element, Vector2 to)
    {
        host.Press(PixelOf(element));
        host.DragTo(Pixel(to));
        host.Release();
    }

    static string NamesIn(SceneObject row) => string.Join(' ', row.Children.Select(element => element.Name));

    static Vector2 PixelOf(SceneObject element) => Pixel(new(element.Transform.Position.X, element.Transform.Position.Y));

    static Vector2 Pixel(Vector2 place) => Camera.WorldToScreen(new(place, 0));
}
