using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>How the title of the open tab stands out.</summary>
static class TabTitle
{
    const float ChosenSize = 1.2f;

    public static SKColor ColorOf(bool isChosen) => isChosen ? DesignConsts.WHITE : Theme.IdleTab;

    /// <summary>A mirrored title stays so.</summary>
    public static void Grow(Transform title, bool isChosen, double seconds)
    {
        var size = isChosen ? ChosenSize : 1;
        title.ScaleTo(new Vector3(MathF.CopySign(size, title.LocalScale.X), size, 1), seconds);
    }
}
