using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Keeps the picture of a window between frames and brings it to the screen.</summary>
interface IPresenter : IDisposable
{
    SKSurface Surface { get; }
    void Resize(SKSizeI size);
    void Present(ReadOnlySpan<SKRectI> changed);
}
