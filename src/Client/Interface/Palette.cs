using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>The colours that differ between the dark and the light variant.</summary>
sealed record Palette
{
    public required SKColor Panel { get; init; }
    public required SKColor Row { get; init; }
    public required SKColor Text { get; init; }
    public required SKColor SecondaryText { get; init; }
    public required SKColor Title { get; init; }
    public required SKColor Good { get; init; }
    public required SKColor Bad { get; init; }

    /// <summary>Below the label of an outlined button, which is ivory in both variants.</summary>
    public required SKColor OutlineFace { get; init; }
}
