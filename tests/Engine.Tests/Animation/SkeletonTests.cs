/*
 * Checks how skeleton figures are loaded, posed and played by reading single pixels of a test
 * window. The constructor writes a skeleton and its pictures to a temporary folder and mounts it;
 * Place then puts a player into the scene, and Seen runs frames before it samples the square.
 * Names told by the Completed event gather in one list, which tests compare with the passes that
 * should have ended.
 */
using SkiaSharp;

namespace Quorzel.Engine.Tests;

public sealed class SkeletonTests : IDisposable
{
    /// <summary>A square of 10 pixels that jumps 20 to the right and turns lime, in half a second.</summary>
    const string Json = """
        {
          "size": [60, 20],
          "bones": [{ "name": "root", "place": [-10, 0] }, { "name": "tip", "parent": "root", "place": [-10, 0] }],
          "slots": [{ "name": "box", "bone": "tip", "part": "box", "color": "#f00" }],
          "skins": { "default": { "box": {} }, "grey": { "box": { "sprite": "grey" } }, "bare": {} },
          "animations": {
            "jump": {
              "bones": { "root": { "move": [[0, 0, 0], [0.5, 40, 0, "Linear"]] } },
              "slots": { "box": { "color": [[0, "#f00"], [0.25, "#f00"], [0.25, "#0f0"]] } }
            },
            "hide": { "slots": { "box": { "part": [[0, "box"], [0.1, null]] } } }
          }
        }
        """;

    readonly TestHost host = new(60, 20);
    readonly string folder = Directory.CreateTempSubdirectory("quorzel").FullName;
    /// <summary>
    /// Filled by the players that Place makes, in the order in which their passes end.
    /// </summary>
    readonly List<string> completed = [];

    public SkeletonTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "Box"));
        File.WriteAllText(Path.Combine(folder, "Box.json"), Json);
        // Only the slot's bone is renamed, so this copy is valid JSON that refers to a bone it
        // does not define.
        File.WriteAllText(Path.Combine(folder, "Broken.json"), Json.Replace("\"bone\": \"tip\"", "\"bone\": \"top\""));
        // The white picture shows the slot's colour unchanged, while the grey one darkens it: #888
        // under #f00 gives (0x88, 0, 0).
        foreach (var (name, color) in new[] { ("box", "#fff"), ("grey", "#888") })
            File.WriteAllText(
                Path.Combine(folder, "Box", name + ".svg"),
                $"""<svg xmlns="http://www.w3.org/2000/svg" width="10" height="10"><rect width="10" height="10" fill="{color}"/></svg>"""
            );
        Resources.Mount(folder);
        // 0.2 units over 20 pixels make 100 pixels a unit, and one unit of the skeleton file comes
        // out as one pixel. The bones add up to -20 from the middle at 30, so the square rests
        // around x = 10.
        Camera.HalfHeight = 0.1f;
    }

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The listener is added before the figure enters the scene, so that no completion can be
    /// missed.
    /// </summary>
    SkeletonPlayer Place(string skeleton = "Box", string first = "")
    {
        var player = new SkeletonPlayer { Skeleton = Resources.Load<Skeleton>(skeleton), FirstAnimation = first };
        player.Completed += completed.Add;
        Scenes.Place(new SceneObject("figure") { Components = { new SpriteRenderer(), player } });
        return player;
    }

    /// <summary>The middle of the square when it has come so far.</summary>
    SKColor Seen(int moved = 0)
    {
        host.Frames();
        return host.Window.PixelAt(10 + moved, 10);
    }

    [Fact]
    public void A_figure_is_moved_by_hand_and_goes_on_from_there()
    {
        var player = Place(first: "jump");
        player.Speed = 0;
        // Halfway through the 0.5 s the root has moved 20 of its 40, and the second colour key at
        // 0.25 already holds.
        player.Position = 0.25f;
        Assert.Equal(SKColors.Lime, Seen(moved: 20));
        host.Seconds(1);
        Assert.Empty(completed);
        // A position past the end is cut to the animation's length, 0.5. Completion is told only
        // once time runs again, at the end of this test.
        player.Position = 9;
        Assert.Equal((0.5f, SKColors.Lime), (player.Position, Seen(moved: 40)));
        player.Slots = (null, "none");
        player.Slots = ("box", "box");
        Assert.Equal(SKColors.Lime, Seen(moved: 40));
        player.Speed = 1;
        host.Seconds(0.1);
        Assert.Equal(["jump"], completed);
    }

    [Fact]
    public void What_is_queued_follows_after_its_time_or_at_the_end()
    {
        List<string> started = [];
        var player = Place();
        player.Started += started.Add;
        player.Play("jump", loops: true);
        player.Queue("hide", after: 0.8);
        player.Queue("jump");
        host.Seconds(0.7);
        // The jump lasts 0.5 s and has begun its second pass by now, but a repeat does not count
        // as a start.
        Assert.Equal(["jump"], started);
        host.Seconds(0.5);
        // The loop gives way to hide at 0.8 s; hide ends at 0.9 s, and the last jump runs until
        // 1.4 s.
        Assert.Equal(["jump", "hide", "jump"], started);
        player.Queue("hide");
        // Play drops what is queued: only this jump is added to the three starts, and the waiting
        // hide never begins.
        player.Play("jump");
        host.Seconds(1);
        Assert.Equal(4, started.Count);
    }

    [Fact]
    public void Bones_carry_their_parts_and_slots_change_colour_and_part()
    {
        var player = Place();
        Assert.Equal(SKColors.Red, Seen());
        player.Play("jump");
        host.Seconds(0.23);
        // Each Seen lets time go on, so the second reading comes after the colour switch at 0.25
        // s. At 80 pixels a second the square is then just past 20, and its old place is black.
        Assert.Equal((SKColors.Black, SKColors.Lime), (Seen(), Seen(moved: 21)));
        host.Seconds(0.5);
        Assert.Equal(SKColors.Lime, Seen(moved: 40));
        player.Play("hide");
        // A new animation starts from the resting pose: hide moves no bone and sets no colour, yet
        // the square is back at x = 10 in red.
        Assert.Equal(SKColors.Red, Seen());
        host.Seconds(0.2);
        Assert.Equal(SKColors.Black, Seen());
    }

    [Fact]
    public void Skins_and_own_pictures_belong_to_one_figure()
    {
        var player = Place();
        player.Skin = "grey";
        Assert.Equal(new SKColor(0x88, 0, 0), Seen());
        player.Skin = "bare";
        // The bare skin has nothing for the box, so the default skin's white picture is used,
        // tinted red.
        Assert.Equal(SKColors.Red, Seen());
        player.SetPicture("box", Resources.Load<Sprite>("Box/grey"));
        Assert.Equal(new SKColor(0x88, 0, 0), Seen());
        player.Object.SetActive(false);
        Place();
        // A second figure from the same skeleton shows the default picture, so SetPicture changed
        // the first player and not what they share.
        Assert.Equal(SKColors.Red, Seen());
    }

    [Fact]
    public void A_pass_is_completed_unless_it_is_replaced_or_stands_still()
    {
        var player = Place(first: "jump");
        host.Seconds(0.4);
        player.Play("hide", loops: true);
        host.Seconds(0.25);
        // The jump was replaced 0.1 s before its end and is not told. In 0.25 s, hide with its 0.1
        // s ends twice.
        Assert.Equal(["hide", "hide"], completed);
        player.Speed = 0;
        host.Seconds(1);
        Assert.Equal(2, completed.Count);
        player.Speed = 5;
        player.Play("jump");
        host.Seconds(1);
        // At speed 5 the jump takes 0.1 s, and as it does not loop it is told once in the whole
        // second.
        Assert.Equal(["hide", "hide", "jump"], completed);
    }

    [Theory]
    [InlineData("Box", "dance")]
    [InlineData("Missing", "jump")]
    public void What_stands_in_for_a_missing_animation_still_completes(string skeleton, string animation)
    {
        Place(skeleton).Play(animation, loops: true);
        // Completion is not told inside Play itself but later, and just once although a loop was
        // asked for.
        Assert.Empty(completed);
        host.Seconds(1);
        Assert.Equal([animation], completed);
    }

    [Fact]
    public void A_damaged_file_gives_none()
    {
        // The error has to be announced before the load that causes it.
        host.ExpectError("nothing is called top");
        Assert.Null(Resources.Load<Skeleton>("Broken"));
    }
}
