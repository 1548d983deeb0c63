using System.Text;
using SkiaSharp;
using SkiaSharp.Resources;
using SkiaSharp.Skottie;

namespace Quorzel.Engine;

/// <summary>A Lottie animation as a picture, which shows one moment of it and is sharp at every size.</summary>
public sealed class VectorAnimation : Picture
{
    readonly Animation animation;
    double position;

    VectorAnimation(Animation animation, SKSizeI size)
    {
        this.animation = animation;
        Width = size.Width > 0 ? size.Width : (int)animation.Size.Width;
        Height = size.Height > 0 ? size.Height : (int)animation.Size.Height;
    }

    public override int Width { get; }
    public override int Height { get; }

    public double FramesPerSecond => animation.Fps;

    /// <summary>In seconds.</summary>
    public double Length => animation.Duration.TotalSeconds;

    /// <summary>The moment that is shown, in seconds from the start.</summary>
    public double Position
    {
        get => position;
        set
        {
            if (position == value)
                return;
            position = value;
            Version++;
            GameHost.MarkChanged();
        }
    }

    internal override bool IsSharpAtAnySize => true;

    /// <summary>None when the text is no animation.</summary>
    /// <param name="json">Its pictures lie in the text itself.</param>
    /// <param name="size">Instead of its own width or height, where above 0.</param>
    public static VectorAnimation? Parse(string json, SKSizeI size = default)
    {
        using var data = SKData.CreateCopy(Encoding.UTF8.GetBytes(json));
        using var pictures = new DataUriResourceProvider();
        using var builder = Animation
            .CreateBuilder(AnimationBuilderFlags.PreferEmbeddedFonts)
            .SetResourceProvider(pictures)
            .SetFontManager(SKFontManager.Default);
        return builder.Build(data) is { } animation ? new VectorAnimation(animation, size) : null;
    }

    internal override void Paint(SKCanvas canvas, SKRectI part, SKSizeI size)
    {
        canvas.Scale((float)size.Width / part.Width, (float)size.Height / part.Height);
        canvas.Translate(-part.Left, -part.Top);
        animation.SeekFrameTime(position);
        animation.Render(canvas, new SKRect(0, 0, Width, Height));
    }

    internal override void Die()
    {
        if (IsDestroyed)
            return;
        base.Die();
        animation.Dispose();
    }
}
