using SkiaSharp;
using Svg.Skia;

namespace Quorzel.Engine;

/// <summary>A drawing made of shapes, turned into pixels at the size it is seen.</summary>
public sealed class SvgPicture : Picture
{
    /// <summary>The ending of files from <see cref="Record"/>.</summary>
    public const string ReadAhead = ".skp";

    readonly SKPicture drawing;

    SvgPicture(SKPicture drawing) => (this.drawing, Width, Height) = (drawing, (int)drawing.CullRect.Width, (int)drawing.CullRect.Height);

    public override int Width { get; }
    public override int Height { get; }

    internal override bool IsSharpAtAnySize => true;

    /// <summary>A sprite of the drawing's own size, or of as many pixels as asked for.</summary>
    public static Sprite Load(Stream file, SKSizeI? size = null) => new(new SvgPicture(Understand(file, size)));

    /// <summary>What an SVG file draws, for <see cref="Read"/>: understanding SVG itself takes a hundred times as long.</summary>
    public static byte[] Record(Stream file)
    {
        using var drawing = Understand(file, null);
        using var data = drawing.Serialize();
        return data.ToArray();
    }

    internal static Sprite Read(Stream file) =>
        new(new SvgPicture(SKPicture.Deserialize(file) ?? throw new InvalidDataException("This is no recorded drawing")));

    static SKPicture Understand(Stream file, SKSizeI? size)
    {
        using var svg = new SKSvg();
        var loaded = svg.Load(file) ?? throw new InvalidDataException("This is no SVG drawing");
        var own = loaded.CullRect;
        var (width, height) = size is { } asked
            ? (asked.Width, asked.Height)
            : ((int)MathF.Ceiling(own.Width), (int)MathF.Ceiling(own.Height));

        // Recorded anew, the drawing lives on without the document it came from.
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(new SKRect(0, 0, width, height));
        canvas.Scale(width / own.Width, height / own.Height);
        canvas.Translate(-own.Left, -own.Top);
        canvas.DrawPicture(loaded);
        return recorder.EndRecording();
    }

    internal override void Paint(SKCanvas canvas, SKRectI part, SKSizeI size) => Paint(canvas, drawing, part, size);

    /// <summary>The same drawing, which lives on when this is destroyed. Any thread may paint it.</summary>
    internal SKPicture Share()
    {
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(drawing.CullRect).DrawPicture(drawing);
        return recorder.EndRecording();
    }

    internal static void Paint(SKCanvas canvas, SKPicture drawing, SKRectI part, SKSizeI size)
    {
        canvas.Scale((float)size.Width / part.Width, (float)size.Height / part.Height);
        canvas.Translate(-part.Left, -part.Top);
        canvas.DrawPicture(drawing);
    }

    internal override void Die()
    {
        base.Die();
        drawing.Dispose();
    }
}
