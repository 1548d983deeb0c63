using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A soft shadow below a rounded shape.</summary>
/// <param name="Offset">How far it falls, y pointing up.</param>
/// <param name="Blur">How far its edge spreads.</param>
/// <param name="Color">Its colour where it is darkest.</param>
public readonly record struct Shadow(Vector2 Offset, float Blur, SKColor Color)
{
    internal float Reach => Blur + MathF.Max(MathF.Abs(Offset.X), MathF.Abs(Offset.Y));
}
