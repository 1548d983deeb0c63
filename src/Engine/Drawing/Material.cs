using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Named values that change how a graphic is drawn. Unknown names are kept and do nothing.</summary>
public sealed class Material : EngineObject, ICopyable
{
    /// <summary>Where the shine band stands on its way over the graphic: 0 before it, 1 past it.</summary>
    public const string ShineLocation = "_ShineLocation";

    /// <summary>The band's width as a share of the graphic's.</summary>
    public const string ShineWidth = "_ShineWidth";

    /// <summary>The band's strength.</summary>
    public const string ShineGlow = "_ShineGlow";

    /// <summary>The band's slant, in radians.</summary>
    public const string ShineRotate = "_ShineRotate";
    public const string ShineColor = "_ShineColor";

    Dictionary<string, float> floats = [];
    Dictionary<string, SKColor> colors = [];

    internal int Version { get; private set; }

    public float GetFloat(string name, float otherwise = 0) => floats.GetValueOrDefault(name, otherwise);

    public SKColor GetColor(string name, SKColor otherwise = default) => colors.GetValueOrDefault(name, otherwise);

    public void SetFloat(string name, float value) => Set(floats, name, value);

    public void SetColor(string name, SKColor value) => Set(colors, name, value);

    object ICopyable.Copy(ObjectCopier copier) =>
        new Material
        {
            Name = Name,
            floats = new(floats),
            colors = new(colors),
        };

    void Set<T>(Dictionary<string, T> values, string name, T value)
    {
        if (values.TryGetValue(name, out var old) && EqualityComparer<T>.Default.Equals(old, value))
            return;
        values[name] = value;
        Version++;
        GameHost.MarkChanged();
    }
}
