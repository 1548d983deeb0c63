using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Draws every graphic of the loaded scenes, from back to front.</summary>
sealed class Renderer : IDisposable
{
    public SKColor Background { get; set; } = SKColors.Black;

    public void TreeChanged() { }

    /// <summary>The window no longer shows what was drawn last.</summary>
    public void ForgetPicture() { }

    public void Draw(IWindow window)
    {
        var canvas = window.BeginDraw().Canvas;
        canvas.Clear(Background);
        foreach (var graphic in Scenes.FindAll<Graphic>())
        {
            if (!graphic.Enabled)
                continue;
            var frame = graphic.Frame;
            var world = graphic.Transform.World;
            canvas.SetMatrix(ToPixels(window, frame, world));
            var scale = new Vector2(world.M11, world.M12).Length() * Camera.PixelsPerUnit;
            graphic.Paint(canvas, new PaintContext(frame.Size, 1, scale));
        }
        canvas.ResetMatrix();
        window.Present();
    }

    public void Dispose() { }

    /// <summary>From the frame's own space (upper left, y down) to the window's pixels.</summary>
    static SKMatrix ToPixels(IWindow window, Rect frame, in Matrix4x4 world)
    {
        var local = new Matrix3x2(1, 0, 0, -1, frame.Min.X, frame.Max.Y);
        var plane = new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
        var unit = Camera.PixelsPerUnit;
        var view = new Matrix3x2(unit, 0, 0, -unit,
            window.Size.Width / 2f - Camera.Position.X * unit, window.Size.Height / 2f + Camera.Position.Y * unit);
        var all = local * plane * view;
        return new SKMatrix(all.M11, all.M21, all.M31, all.M12, all.M22, all.M32, 0, 0, 1);
    }
}
