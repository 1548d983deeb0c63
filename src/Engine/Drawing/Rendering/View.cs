using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>How the camera puts the world on the window's pixels.</summary>
readonly record struct View(Vector2 Centre, float PixelsPerUnit, SKSizeI Size)
{
    public SKRectI Window => new(0, 0, Size.Width, Size.Height);

    public static View Of(IWindow window) => new(Camera.Position, Camera.PixelsPerUnit, window.Size);

    /// <summary>From a frame's own space (upper left, y down) to pixels. Depth falls away: the view is flat.</summary>
    public Matrix3x2 ToPixels(Rect frame, in Matrix4x4 world)
    {
        var local = new Matrix3x2(1, 0, 0, -1, frame.Min.X, frame.Max.Y);
        var plane = new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
        var view = new Matrix3x2(
            PixelsPerUnit,
            0,
            0,
            -PixelsPerUnit,
            Size.Width / 2f - Centre.X * PixelsPerUnit,
            Size.Height / 2f + Centre.Y * PixelsPerUnit
        );
        return local * plane * view;
    }
}
