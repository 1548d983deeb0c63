using System.Numerics;

namespace Quorzel.Engine;

/// <summary>One animation of a skeleton.</summary>
sealed class SkeletonMotion
{
    /// <summary>Added to how the bone lies at rest; the scale is multiplied.</summary>
    public readonly record struct BoneTracks(int Bone, KeyTrack? Turn, KeyTrack? Move, KeyTrack? Scale);

    /// <summary>Which part a slot shows from each moment on, and in which colour, instead of its own.</summary>
    public readonly record struct SlotTracks(int Slot, (float Time, string? Part)[] Parts, KeyTrack? Color);

    public required BoneTracks[] Bones { get; init; }
    public required SlotTracks[] Slots { get; init; }

    /// <summary>In seconds.</summary>
    public required float Length { get; init; }
}

/// <param name="Parent">An earlier bone, or −1.</param>
/// <param name="Place">From the parent's end of reference, y pointing up.</param>
/// <param name="Turn">In degrees, counter-clockwise.</param>
/// <param name="Scale">Of all that hangs on the bone.</param>
sealed record SkeletonBone(int Parent, Vector2 Place, float Turn, Vector2 Scale);

/// <summary>A place on a bone where one part at a time is seen.</summary>
sealed record SkeletonSlot(string Name, int Bone, string? Part, Vector4 Color);

/// <summary>A picture as a skin puts it on a bone.</summary>
sealed record SkeletonPart(Sprite Sprite, Vector2 Place, float Turn, Vector2 Scale);
