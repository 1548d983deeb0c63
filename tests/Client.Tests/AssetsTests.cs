/*
 * Opens the files in assets with the libraries that read their formats, and fails if one is
 * broken, empty, silent, late or too loud. Pictures, sounds and animations are read straight from
 * disk through Files. Skeletons and game icons go through Resources instead, after a TestHost is
 * made and the folder is mounted.
 */
using System.Text.Json.Nodes;
using NVorbis;
using SkiaSharp.Skottie;
using Svg.Skia;

namespace Quorzel.Client.Tests;

public class AssetsTests
{
    static readonly string folder = Repository.Folder("assets");

    [Fact]
    public void Every_picture_draws_something()
    {
        Assert.DoesNotContain(Files("", "*.svg"), file =>
        {
            using var svg = new SKSvg();
            // The pattern also rejects null, so a file that does not load fails like one that
            // draws nothing.
            return svg.Load(file) is not { CullRect.IsEmpty: false, ApproximateOperationCount: > 0 };
        });
    }

    [Fact]
    public void Every_sound_is_heard_from_its_start_and_never_clips()
    {
        Assert.Empty(
            Files("Sounds", "*.ogg")
                .Where(file =>
                {
                    using var sound = new VorbisReader(file);
                    var samples = new float[sound.TotalSamples * sound.Channels];
                    var read = sound.ReadSamples(samples, 0, samples.Length);
                    // Samples of all channels lie in one row: at 44100 Hz in stereo, index 1764
                    // divided by 88200 is 0.02 seconds. Silence gives index -1 and so a negative
                    // time.
                    var first = Array.FindIndex(samples, s => Math.Abs(s) > .01f) / (float)(sound.SampleRate * sound.Channels);
                    // The sound of an emote or a gift begins with its figure, which moves before it is heard.
                    var latest =
                        file.Contains("Emotes", StringComparison.Ordinal) || file.Contains("Gift", StringComparison.Ordinal) ? 1 : .02f;
                    return read < samples.Length || first < 0 || first > latest || samples.Max(Math.Abs) >= 1;
                })
                .Select(Path.GetFileName)
        );
    }

    [Fact]
    public void Every_animation_plays_all_its_parts()
    {
        Assert.DoesNotContain(Files("Animations", "*.json"), file =>
        {
            using var animation = Animation.Create(file);
            var parts = JsonNode.Parse(File.ReadAllText(file))!["markers"]!.AsArray();
            // Markers count in frames: at 30 per second, one from frame 30 that lasts 30 ends at 2
            // seconds, and the animation must be longer than that.
            return animation == null
                || parts.Count == 0
                || parts.Any(p => ((int)p!["tm"]! + (int)p["dr"]!) / animation.Fps >= animation.Duration.TotalSeconds);
        });
    }

    [Fact]
    public void Every_skeleton_has_its_pictures()
    {
        using var host = new TestHost();
        Resources.Mount(folder);
        // The path is given from assets on, with forward slashes and no extension.
        Assert.DoesNotContain(Files("Skeletons", "*.json"), file =>
            Resources.Load<Skeleton>(Path.ChangeExtension(Path.GetRelativePath(folder, file).Replace('\\', '/'), null)) is null
        );
    }

    [Fact]
    public void Every_game_has_an_icon_for_lists()
    {
        using var host = new TestHost();
        Resources.Mount(folder);
        Assert.DoesNotContain(Quorzel.Models.LocalConsts.localGames, game => Resources.Load<Sprite>("SquareGameIcons/" + game) is null);
    }

    static IEnumerable<string> Files(string part, string pattern)
    {
        var files = Directory.GetFiles(Path.Combine(folder, part), pattern, SearchOption.AllDirectories);
        // With no files at all, the tests would pass without checking anything.
        Assert.NotEmpty(files);
        return files;
    }
}
