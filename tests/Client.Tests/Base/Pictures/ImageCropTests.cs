/*
 * Checks the popup that crops a picture. The constructor asks for a crop twice, with a picture 300
 * wide and 100 high that is red except for its blue right third, and both callbacks write to told.
 * The tests then finish or dismiss the popup; the single entry in told proves that one of the two
 * requests is dropped without an answer.
 */
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shell;
using SkiaSharp;

namespace Quorzel.Client.Tests.Pictures;

public class ImageCropTests : IDisposable
{
    readonly TestHost host = new(540, 1170);
    readonly List<(Texture? Picture, bool IsDone)> told = [];

    public ImageCropTests()
    {
        ClientStart.Load(host.Engine);
        Scenes.Place(StartScene.Build());
        using var surface = SKSurface.Create(new SKImageInfo(300, 100));
        surface.Canvas.Clear(SKColors.Red);
        using var blue = new SKPaint { Color = SKColors.Blue };
        surface.Canvas.DrawRect(200, 0, 100, 100, blue);
        var picture = new Texture(surface.Snapshot());
        new ImageCropController().Crop(picture, (part, isDone) => told.Add((part, isDone)));
        new ImageCropController().Crop(picture, (part, isDone) => told.Add((part, isDone)));
        host.Seconds(1);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void What_the_frame_shows_is_cut_out()
    {
        // Far beyond the picture's edge, where it stops.
        host.Press("Frame");
        host.DragBy(-250, 0);
        host.Release();
        host.Click("Done");
        host.Seconds(1);
        var (part, isDone) = Assert.Single(told);
        Assert.True(isDone);
        Assert.Equal((100, 100), (part!.Width, part.Height));
        // Blue starts at column 200, so the middle of the cut can be blue only if the cut begins
        // at column 150 or later. Stopped at the edge, it begins at 200.
        Assert.Equal(SKColors.Blue, SKBitmap.FromImage(part.Image).GetPixel(50, 50));
    }

    [Fact]
    public void Whoever_changes_his_mind_gets_no_picture()
    {
        PopupsScheduler.Dismiss();
        host.Seconds(1);
        // Dismissal is reported too, with no picture and false, so the caller is not left waiting.
        Assert.Equal([(null, false)], told);
    }
}
