using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>
/// A figure of bones with pictures on them, its skins and its animations. The files, of a format of our own, are
/// told in assets/Skeletons.
/// </summary>
public sealed class Skeleton : EngineObject
{
    /// <summary>The skin that others fall back on.</summary>
    public const string UsualSkin = "default";

    internal Skeleton(
        SKSizeI size,
        SkeletonBone[] bones,
        SkeletonSlot[] slots,
        Dictionary<string, Dictionary<string, SkeletonPart>> skins,
        Dictionary<string, SkeletonMotion> motions
    ) => (Size, Bones, Slots, Skins, Motions) = (size, bones, slots, skins, motions);

    /// <summary>The frame that it is seen in, in pixels. The origin lies in its middle.</summary>
    internal SKSizeI Size { get; }

    /// <summary>Parents before their children.</summary>
    internal SkeletonBone[] Bones { get; }

    /// <summary>From back to front.</summary>
    internal SkeletonSlot[] Slots { get; }

    internal Dictionary<string, Dictionary<string, SkeletonPart>> Skins { get; }
    internal Dictionary<string, SkeletonMotion> Motions { get; }

    public bool HasAnimation(string name) => Motions.ContainsKey(name);

    public bool HasSkin(string name) => Skins.ContainsKey(name);

    internal SkeletonPart? Part(string skin, string name) =>
        Skins.GetValueOrDefault(skin)?.GetValueOrDefault(name) ?? Skins.GetValueOrDefault(UsualSkin)?.GetValueOrDefault(name);
}
