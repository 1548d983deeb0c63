/*
 * Holds one moment of a skeleton, as a matrix for each bone and a part and colour for each slot,
 * and draws it. Set computes these arrays: the rest pose first, then the motion's tracks through
 * Move, then each bone joined to its parent. Paint only reads them. Set, Show and a new Skin end
 * in Changed, which raises Version and marks the host.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A skeleton as it stands at one moment, as a picture that is sharp at every size.</summary>
sealed class SkeletonPose : Picture
{
    readonly Skeleton skeleton;
    /// <summary>
    /// Shared with whoever passed it in; after altering its entries they must call Changed.
    /// </summary>
    readonly Dictionary<string, Sprite> ownPictures;
    /// <summary>
    /// Within Set relative to the parent; once it returns, each carries the bone's space to the
    /// figure's, with y up.
    /// </summary>
    readonly Matrix3x2[] bones;
    readonly (string? Part, Vector4 Color)[] slots;
    string skin = Skeleton.UsualSkin;
    int first,
        last;

    /// <param name="skeleton">The figure.</param>
    /// <param name="ownPictures">Seen in place of the skin's, by the name of the part.</param>
    public SkeletonPose(Skeleton skeleton, Dictionary<string, Sprite> ownPictures)
    {
        (this.skeleton, this.ownPictures) = (skeleton, ownPictures);
        bones = new Matrix3x2[skeleton.Bones.Length];
        slots = new (string?, Vector4)[skeleton.Slots.Length];
        last = slots.Length - 1;
        Set(null, 0);
    }

    public override int Width => skeleton.Size.Width;
    public override int Height => skeleton.Size.Height;

    public string Skin
    {
        get => skin;
        set
        {
            skin = value;
            Changed();
        }
    }

    internal override bool IsSharpAtAnySize => true;

    /// <summary>Takes the pose of a moment; without a motion, the one at rest.</summary>
    public void Set(SkeletonMotion? motion, float time)
    {
        // Move writes only what has a track, so without this reset the previous motion would
        // linger in the rest.
        for (var i = 0; i < slots.Length; i++)
            slots[i] = (skeleton.Slots[i].Part, skeleton.Slots[i].Color);
        for (var i = 0; i < bones.Length; i++)
            bones[i] = Place(skeleton.Bones[i]);
        if (motion is not null)
            Move(motion, time);
        // Must follow Move and run upwards: parents come first, so theirs is already joined to its
        // own ancestors.
        for (var i = 0; i < bones.Length; i++)
        {
            if (skeleton.Bones[i].Parent is >= 0 and var parent)
                bones[i] *= bones[parent];
        }
        Changed();
    }

    /// <summary>Leaves out the slots before the first and after the last one named.</summary>
    public void Show((string? First, string? Last) part)
    {
        first = part.First is { } from ? Math.Max(0, Array.FindIndex(skeleton.Slots, slot => slot.Name == from)) : 0;
        last = part.Last is { } to && Array.FindIndex(skeleton.Slots, slot => slot.Name == to) is >= 0 and var end ? end : slots.Length - 1;
        Changed();
    }

    public void Changed()
    {
        Version++;
        GameHost.MarkChanged();
    }

    internal override void Paint(SKCanvas canvas, SKRectI part, SKSizeI size)
    {
        var outer = canvas.TotalMatrix;
        // Applied left to right: flip y, move the origin to the middle of the frame, shift to the
        // part, scale to the target, then the canvas's own matrix, which SetMatrix later replaces.
        // For a 200 by 100 figure drawn whole at 400 by 200, the point (10, 20) goes to (10, −20),
        // (110, 30) and (220, 60).
        var frame =
            Matrix3x2.CreateScale(1, -1)
            * Matrix3x2.CreateTranslation(Width / 2f - part.Left, Height / 2f - part.Top)
            * Matrix3x2.CreateScale((float)size.Width / part.Width, (float)size.Height / part.Height)
            * new Matrix3x2(outer.ScaleX, outer.SkewY, outer.SkewX, outer.ScaleY, outer.TransX, outer.TransY);
        for (var i = first; i <= last; i++)
        {
            // An own picture replaces only the sprite; place, turn and scale still come from the
            // skin, so a part that neither this skin nor the usual one has is skipped.
            if (slots[i].Part is { } name && skeleton.Part(skin, name) is { } shown)
                Paint(
                    canvas,
                    ownPictures.GetValueOrDefault(name) ?? shown.Sprite,
                    Place(shown.Place, shown.Turn, shown.Scale) * bones[skeleton.Slots[i].Bone] * frame,
                    slots[i].Color
                );
        }
    }

    static void Paint(SKCanvas canvas, Sprite sprite, in Matrix3x2 place, Vector4 color)
    {
        var size = sprite.Rect.Size;
        // Sprites are drawn with y down, so a second flip keeps them from standing on their heads.
        var upright = Matrix3x2.CreateScale(1, -1) * place;
        var context = new PaintContext(size, 1, new Vector2(place.M11, place.M12).Length()) { ToPixels = upright };
        canvas.SetMatrix(upright.ToSkia());
        color = Vector4.Clamp(color, Vector4.Zero, Vector4.One);
        // Puts the pivot at the origin, its y counted from the bottom: a sprite of 40 by 20 with
        // pivot (0.5, 0) starts at (−20, −20).
        SpritePainter.Paint(
            canvas,
            sprite,
            SKRect.Create(-size.X * sprite.Pivot.X, -size.Y * (1 - sprite.Pivot.Y), size.X, size.Y),
            (SKColor)new SKColorF(color.X, color.Y, color.Z, color.W),
            context
        );
    }

    void Move(SkeletonMotion motion, float time)
    {
        foreach (var tracks in motion.Bones)
        {
            var bone = skeleton.Bones[tracks.Bone];
            var move = tracks.Move?.At(time) ?? Vector4.Zero;
            var scale = tracks.Scale?.At(time) ?? Vector4.One;
            bones[tracks.Bone] = Place(
                bone.Place + new Vector2(move.X, move.Y),
                bone.Turn + (tracks.Turn?.At(time).X ?? 0),
                bone.Scale * new Vector2(scale.X, scale.Y)
            );
        }
        foreach (var tracks in motion.Slots)
        {
            ref var slot = ref slots[tracks.Slot];
            // The last key in the list that has begun wins; before the first, the slot keeps its
            // own part.
            foreach (var (from, part) in tracks.Parts)
            {
                if (from <= time)
                    slot.Part = part;
            }
            slot.Color = tracks.Color?.At(time) ?? slot.Color;
        }
    }

    static Matrix3x2 Place(SkeletonBone bone) => Place(bone.Place, bone.Turn, bone.Scale);

    /// <summary>
    /// Scaled, then turned, then moved, so a bone's own scale does not stretch its place.
    /// </summary>
    static Matrix3x2 Place(Vector2 place, float turn, Vector2 scale) =>
        Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(float.DegreesToRadians(turn)) * Matrix3x2.CreateTranslation(place);
}
