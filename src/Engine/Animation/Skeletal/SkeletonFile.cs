/*
 * Turns the JSON text of a figure into a Skeleton, in two steps. Read deserializes the text into
 * the private records, which keep names as written, and Build then makes the engine's own objects
 * from them, exchanging the names of bones and slots for their indexes. The helpers throw on a
 * broken reference or a malformed key, and Read wraps those failures in one InvalidDataException
 * that gives the path.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Reads skeletons. The records below are the file as it is written.</summary>
sealed partial class SkeletonFile
{
    sealed record Figure(
        int[] Size,
        Bone[] Bones,
        Slot[] Slots,
        Dictionary<string, Dictionary<string, Part>> Skins,
        Dictionary<string, Motion> Animations
    );

    sealed record Bone(string Name, string? Parent, float[]? Place, float Turn, float[]? Scale);

    sealed record Slot(string Name, string Bone, string? Part, string? Color);

    sealed record Part(string? Sprite, float[]? Place, float Turn, float[]? Scale);

    sealed record Motion(Dictionary<string, BoneKeys>? Bones, Dictionary<string, SlotKeys>? Slots);

    sealed record BoneKeys(JsonElement[]? Turn, JsonElement[]? Move, JsonElement[]? Scale);

    sealed record SlotKeys(JsonElement[]? Part, JsonElement[]? Color);

    [JsonSourceGenerationOptions(
        JsonSerializerDefaults.Web,
        ReadCommentHandling = JsonCommentHandling.Skip,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow
    )]
    [JsonSerializable(typeof(Figure))]
    sealed partial class FigureFormat : JsonSerializerContext;

    readonly Figure figure;
    readonly string path;

    SkeletonFile(Figure figure, string path) => (this.figure, this.path) = (figure, path);

    /// <param name="path">Its sprites lie in the folder of the same name.</param>
    /// <param name="content">The file.</param>
    /// <exception cref="InvalidDataException">It is no skeleton.</exception>
    public static Skeleton Read(string path, Stream content)
    {
        try
        {
            // The JSON text null gives no figure, and Build then fails with a
            // NullReferenceException that the filter below takes as a broken file. A failing
            // stream's IOException passes through.
            return new SkeletonFile(JsonSerializer.Deserialize(content, FigureFormat.Default.Figure)!, path).Build();
        }
        catch (Exception exception)
            when (exception
                    is JsonException
                        or ArgumentException
                        or InvalidOperationException
                        or IndexOutOfRangeException
                        or NullReferenceException
            )
        {
            throw new InvalidDataException($"{path} is no skeleton: {exception.Message}", exception);
        }
    }

    Skeleton Build() =>
        new(
            new(figure.Size[0], figure.Size[1]),
            [.. figure.Bones.Select(Build)],
            Array.ConvertAll(figure.Slots, slot => new SkeletonSlot(
                slot.Name,
                IndexOfBone(slot.Bone),
                slot.Part,
                Color(slot.Color ?? "#fff")
            )),
            figure.Skins.ToDictionary(
                skin => skin.Key,
                skin => skin.Value.ToDictionary(part => part.Key, part => Load(part.Key, part.Value))
            ),
            figure.Animations.ToDictionary(motion => motion.Key, motion => Build(motion.Value))
        );

    SkeletonBone Build(Bone bone, int index)
    {
        // A root gets −1, which is below every index and so passes the check. Bone 2 may hang on 0
        // or 1, but naming itself or bone 3 throws; SkeletonPose relies on this order to join the
        // bones in one pass.
        var parent = bone.Parent is null ? -1 : IndexOfBone(bone.Parent);
        return parent < index
            ? new(parent, Point(bone.Place), bone.Turn, Point(bone.Scale, 1))
            : throw new ArgumentException($"{bone.Name} comes before its parent");
    }

    SkeletonPart Load(string name, Part part)
    {
        // A part that names no sprite uses its own key: with the path a/cat, the part arm loads
        // a/cat/arm.
        var sprite = $"{path}/{part.Sprite ?? name}";
        return new(
            Resources.Load<Sprite>(sprite) ?? throw new ArgumentException($"there is no sprite {sprite}"),
            Point(part.Place),
            part.Turn,
            Point(part.Scale, 1)
        );
    }

    SkeletonMotion Build(Motion motion)
    {
        // Raised by Track and PartKey as they read the keys. The initializer runs in written order
        // and fills both arrays at once, so Length must stay last: turns ending at 1.5 and a part
        // change at 2 give 2.
        var length = 0f;
        return new()
        {
            Bones =
            [
                .. (motion.Bones ?? []).Select(bone => new SkeletonMotion.BoneTracks(
                    IndexOfBone(bone.Key),
                    Track(bone.Value.Turn),
                    Track(bone.Value.Move),
                    Track(bone.Value.Scale)
                )),
            ],
            Slots =
            [
                .. (motion.Slots ?? []).Select(slot => new SkeletonMotion.SlotTracks(
                    IndexOfSlot(slot.Key),
                    Array.ConvertAll(slot.Value.Part ?? [], PartKey),
                    Track(slot.Value.Color)
                )),
            ],
            Length = length,
        };

        KeyTrack? Track(JsonElement[]? keys)
        {
            if (keys is null)
                return null;
            // A track's length is the time of its last key, so keys must be written in order of
            // time. An empty list fails there, unlike an absent one, which gives no track.
            var track = new KeyTrack(Array.ConvertAll(keys, ReadKey));
            length = MathF.Max(length, track.Length);
            return track;
        }

        (float, string?) PartKey(JsonElement key)
        {
            length = MathF.Max(length, key[0].GetSingle());
            return (key[0].GetSingle(), key[1].GetString());
        }
    }

    /// <summary>The time, then numbers or a colour, then the ease if it is not the usual one.</summary>
    static KeyTrack.Key ReadKey(JsonElement key)
    {
        var (value, ease, count) = (Vector4.Zero, Ease.InOutSine, 0);
        foreach (var item in key.EnumerateArray().Skip(1))
        {
            // Numbers fill X, Y, Z and W in turn and the rest stays 0, so [0.5, 10, 20] gives (10,
            // 20, 0, 0); a fifth number throws. A text is a colour if it begins with #, otherwise
            // an ease.
            if (item.ValueKind == JsonValueKind.Number)
                value[count++] = item.GetSingle();
            else if (item.GetString() is ['#', ..] color)
                value = Color(color);
            else
                ease = Ease.Parse(item.GetString()!);
        }
        return new(key[0].GetSingle(), value, ease);
    }

    int IndexOfBone(string name) => Index(Array.FindIndex(figure.Bones, bone => bone.Name == name), name);

    int IndexOfSlot(string name) => Index(Array.FindIndex(figure.Slots, slot => slot.Name == name), name);

    /// <summary>
    /// Of equal names the first is found; a missing one throws instead of leaving −1 as an index.
    /// </summary>
    static int Index(int found, string name) => found >= 0 ? found : throw new ArgumentException($"nothing is called {name}");

    /// <summary>
    /// An absent pair means 0 for places and 1 for scales; a pair with one number throws.
    /// </summary>
    static Vector2 Point(float[]? numbers, float usual = 0) => numbers is null ? new(usual) : new(numbers[0], numbers[1]);

    static Vector4 Color(string text)
    {
        SKColorF color = Colors.Parse(text);
        return new(color.Red, color.Green, color.Blue, color.Alpha);
    }
}
