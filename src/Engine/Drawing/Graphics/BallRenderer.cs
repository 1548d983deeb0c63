using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A ball wrapped in a picture, seen from straight above. What lights it does not turn with it, and is drawn over it.</summary>
public sealed class BallRenderer : WorldGraphic
{
    /// <summary>A third of a turn on either side of the picture's first quarter is what one sees of an unturned ball.</summary>
    const string Program = """
        uniform shader skin;
        uniform float radius;
        uniform float3x3 turn;

        half4 main(float2 at) {
            float2 q = (at - radius) / radius;
            float d = length(q);
            if (d * radius > radius + 0.5) return half4(0);
            q /= max(1.0, d);
            float3 v = turn * float3(q, sqrt(max(0.0, 1.0 - dot(q, q))));
            float2 uv = float2(128.0 + atan(v.x, v.z) * 81.48733, 128.0 + asin(clamp(v.y, -1.0, 1.0)) * 81.48733);
            return skin.eval(uv) * half(clamp(radius + 0.5 - d * radius, 0.0, 1.0));
        }
        """;

    static readonly SKSizeI skinSize = new(512, 256);

    static readonly PerRun<SKRuntimeEffect> program = new(() =>
        SKRuntimeEffect.CreateShader(Program, out var error) ?? throw new InvalidOperationException(error)
    );

    [Copied]
    Sprite? skin;

    [Copied]
    float radius = 0.5f;

    [Copied]
    Quaternion turn = Quaternion.Identity;
    SKRuntimeShaderBuilder? shader;
    SKShader? wrapping;
    readonly float[] matrix = new float[9];

    /// <summary>Twice as wide as high: once round the ball, and from pole to pole.</summary>
    public Sprite? Skin
    {
        get => skin.OrNull();
        set
        {
            Set(ref skin, value);
            Forget();
        }
    }

    public float Radius
    {
        get => radius;
        set => Set(ref radius, value);
    }

    /// <summary>How the ball lies: x to the right, y up on the screen, z towards the viewer.</summary>
    public Quaternion Turn
    {
        get => turn;
        set => Set(ref turn, value);
    }

    public override Rect Frame => new(new(-radius), new(2 * radius));

    protected internal override void Paint(SKCanvas canvas, in PaintContext context)
    {
        var pixels = radius * context.Scale;
        if (Skin is not { } shown || pixels < 0.5f)
            return;
        shader ??= Wrap(shown);
        shader.Uniforms["radius"] = pixels;
        shader.Uniforms["turn"] = ToBall();
        using var drawn = shader.Build();
        var paint = Tint.For(context.Fade(Color));
        paint.Shader = drawn;
        canvas.Save();
        canvas.Scale(1 / context.Scale);
        canvas.DrawRect(0, 0, 2 * pixels, 2 * pixels, paint);
        canvas.Restore();
        paint.Shader = null;
    }

    protected override void WhenDestroyed() => Forget();

    /// <summary>Takes directions as the program sees them, with y pointing down, to those on the ball.</summary>
    float[] ToBall()
    {
        var back = Quaternion.Conjugate(turn);
        Write(0, Vector3.Transform(Vector3.UnitX, back));
        Write(3, Vector3.Transform(-Vector3.UnitY, back));
        Write(6, Vector3.Transform(Vector3.UnitZ, back));
        return matrix;

        void Write(int column, Vector3 direction) =>
            (matrix[column], matrix[column + 1], matrix[column + 2]) = (direction.X, -direction.Y, direction.Z);
    }

    SKRuntimeShaderBuilder Wrap(Sprite skin)
    {
        using var surface = SKSurface.Create(new SKImageInfo(skinSize.Width, skinSize.Height));
        skin.Picture.Paint(surface.Canvas, skin.Part, skinSize);
        using var picture = surface.Snapshot();
        var builder = new SKRuntimeShaderBuilder(program.Value);
        builder.Children["skin"] = wrapping = picture.ToShader(
            SKShaderTileMode.Repeat,
            SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear)
        );
        return builder;
    }

    /// <summary>The builder itself would take along the program, which belongs to all balls.</summary>
    void Forget()
    {
        wrapping?.Dispose();
        (wrapping, shader) = (null, null);
    }
}
