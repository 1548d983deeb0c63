/*
 * Checks how canvases measure themselves against the window, and how they respond to the camera,
 * to turning and to safe margins. The window starts at 540 by 1170, and the scaler makes that 1080
 * by 2340 units, two to a pixel. Near compares with a small tolerance, and FillsView sends canvas
 * corners through the camera to see that they land on the window's corners. Several checks follow
 * a change without a frame between, so those sizes must be right as soon as they are read.
 */
using System.Numerics;
using static Quorzel.Engine.Tests.Boxes;

namespace Quorzel.Engine.Tests;

public class CanvasTests : IDisposable
{
    readonly TestHost host = new(540, 1170);

    public void Dispose() => host.Dispose();

    static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True((expected - actual).Length() < 0.01f, $"{expected} expected, {actual} found");

    /// <summary>
    /// Corners 0 and 2 are opposite ones, so if they land on zero and on the screen size, the
    /// canvas covers the view.
    /// </summary>
    static void FillsView(SceneObject canvas)
    {
        var corners = new Vector3[4];
        canvas.Transform.GetWorldCorners(corners);
        Near(Vector2.Zero, Camera.WorldToScreen(corners[0]));
        Near(Screen.Size, Camera.WorldToScreen(corners[2]));
    }

    /// <summary>
    /// Match 0 keeps 1080 units across, match 1 keeps 2340 down. At 1080 by 1170 these give scales
    /// of 1 and 0.5; match 0.5 takes the root of their product, 0.7071, and 1080 / 0.7071 =
    /// 1527.35. In the last case the width counts as at most 2/3 of the height: 600 / 1080 =
    /// 0.5556, and 1600 / 0.5556 = 2880.
    /// </summary>
    [Theory]
    [InlineData(540, 1170, 0, 1080, 2340)]
    [InlineData(1080, 1170, 0, 1080, 1170)]
    [InlineData(1080, 1170, 1, 2160, 2340)]
    [InlineData(1080, 1170, 0.5f, 1527.35f, 1654.63f)]
    [InlineData(1600, 900, 0, 2880, 1620, 2 / 3f)]
    public void A_canvas_fills_the_view_in_its_own_units(
        int width,
        int height,
        float match,
        float unitsAcross,
        float unitsDown,
        float widest = 10
    )
    {
        var canvas = Scenes.Place(Box(1, 1, new Canvas(), new CanvasScaler { Match = match, WidestShape = widest }));
        host.Window.Resize(new(width, height));
        host.Frames();
        Near(new(unitsAcross, unitsDown), canvas.Transform.Size);
        FillsView(canvas);

        // The camera may zoom and move; the canvas must go along in the world without changing its
        // units.
        Camera.HalfHeight = 7;
        Camera.Position = new(3, 4);
        Near(new(unitsAcross, unitsDown), canvas.Transform.Size);
        FillsView(canvas);
    }

    [Fact]
    public void Below_a_canvas_another_keeps_the_space_and_in_the_world_its_own()
    {
        var nested = Box(100, 50, new Canvas());
        var canvas = Scenes.Place(Box(1, 1, new Canvas(), new CanvasScaler()).With(nested));
        var sign = Scenes.Place(Box(3, 2, new Canvas { InWorld = true }));
        Assert.Equal(new(1080, 2340), canvas.Transform.Size);
        Assert.Equal(new(100, 50), nested.Transform.Size);
        Assert.Equal(Vector3.One, nested.Transform.LocalScale);
        Assert.Equal(new(3, 2), sign.Transform.Size);
        Assert.Equal(canvas.Get<Canvas>(), nested.Get<Canvas>()!.Root);
        // The nested canvas has no scaler and reports the scale of its root, 540 / 1080.
        Assert.Equal(0.5f, nested.Get<Canvas>()!.ScaleFactor, 0.0001f);
    }

    [Fact]
    public void Turning_the_screen_reshapes_the_window()
    {
        var canvas = Scenes.Place(Box(1, 1, new Canvas(), new CanvasScaler()));
        Assert.Equal(ScreenOrientation.Portrait, Screen.Orientation);
        Screen.Orientation = ScreenOrientation.LandscapeRight;
        Assert.Equal(new(1170, 540), Screen.Size);
        Assert.Equal(1170 / 540f, Screen.Ratio);
        FillsView(canvas);
        // Held is apart from Orientation: asking for landscape leaves it alone, and F9 turns it.
        Assert.Equal(ScreenOrientation.Portrait, Screen.Held);
        host.PressKey(Key.F9);
        Assert.Equal(ScreenOrientation.PortraitUpsideDown, Screen.Held);
        // The reference is turned to match the window: 1170 / 2340 is again 0.5, so the canvas
        // gets exactly the new size.
        canvas.Get<CanvasScaler>()!.ReferenceSize = new(2340, 1080);
        Near(new(2340, 1080), canvas.Transform.Size);
        Screen.Orientation = ScreenOrientation.Portrait;
        Assert.Equal(new(540, 1170), Screen.Size);
    }

    [Fact]
    public void The_window_keeps_the_shape_that_the_player_gave_it()
    {
        // Once the window itself was resized, a new orientation must no longer reshape it, neither
        // here nor in full screen below.
        host.Window.Resize(new(1600, 900));
        foreach (var orientation in new[] { ScreenOrientation.LandscapeLeft, ScreenOrientation.Portrait })
        {
            Screen.Orientation = orientation;
            Assert.Equal(new(1600, 900), Screen.Size);
        }
        host.Window.Resize(new(540, 810));
        host.PressKey(Key.F11);
        Screen.Orientation = ScreenOrientation.LandscapeLeft;
        Assert.Equal((true, new(540, 810)), (host.Window.IsFullScreen, Screen.Size));
        host.Window.Raise(new WindowEvent.KeyPressed(Key.Enter, KeyModifiers.Alt, false));
        host.Frames();
        Assert.False(host.Window.IsFullScreen);
    }

    [Theory]
    [InlineData(SafeAreaFit.None, "0 0 1080 200")]
    [InlineData(SafeAreaFit.Snap, "0 100 1080 100")]
    [InlineData(SafeAreaFit.Push, "0 100 1080 200")]
    [InlineData(SafeAreaFit.Enlarge, "0 0 1080 300")]
    public void A_panel_keeps_clear_of_the_notch(SafeAreaFit fit, string expected)
    {
        var bar = Box(1, 200, new SafeArea { Vertical = fit, VerticalSides = VerticalSides.Top });
        Scenes.Place(Box(1, 1, new Canvas(), new CanvasScaler()).With(bar));
        // Ties the bar to the full width of the canvas and 200 units down from its upper edge.
        bar.Transform.AnchorMin = new(0, 1);
        bar.Transform.AnchorMax = Vector2.One;
        bar.Transform.OffsetMin = new(0, -200);
        bar.Transform.OffsetMax = Vector2.Zero;

        // 50 pixels are 100 units at a scale of 0.5. Snap moves only the upper edge (200 - 100 =
        // 100 high), Push moves the whole bar down, and Enlarge adds the 100 to its height. The
        // margin of 20 plays no part, as only the top side is asked for.
        host.Window.SafeMargins = (0, 50, 0, 20);
        host.Window.Raise(new WindowEvent.Reshaped());
        host.Frames();
        Assert.Equal(expected, bar.Place());
    }
}
