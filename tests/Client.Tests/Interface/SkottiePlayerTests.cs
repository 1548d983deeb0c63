/*
 * Runs a small inline animation through a player with a choice of size, one that plays states by
 * name, and a pool whose displays share its playback. Place gives a single player its file before
 * it enters the scene, then runs frames so that its Sprite can be read. The pool test builds its
 * own scene, as there the renderers sit on other objects than the pool.
 */
using Quorzel.Skia;

namespace Quorzel.Client.Tests.Interface;

public class SkottiePlayerTests : IDisposable
{
    // Of two states with one name the first counts; the second would last for minutes.
    const string Json =
        """{"v":"5.7.0","fr":60,"ip":0,"op":60,"w":20,"h":10,"layers":[],"markers":[{"cm":"On","tm":6,"dr":6},{"cm":"On","tm":6,"dr":60000}]}""";

    readonly TestHost host = new(40, 40);

    public void Dispose() => host.Dispose();

    T Place<T>(T player)
        where T : SkottiePlayer
    {
        player.lottieFile = new TextFile(Json);
        Scenes.Place(new SceneObject { Components = { new SpriteRenderer(), player } });
        host.Frames();
        return player;
    }

    /// <summary>
    /// Without customResolution the given numbers are ignored. With it each side counts by itself:
    /// a height of 0 falls back to the animation's 10 while the width stays 300, so proportions are
    /// not kept.
    /// </summary>
    [Theory]
    [InlineData(false, 300, 400, 20, 10)]
    [InlineData(true, 300, 400, 300, 400)]
    [InlineData(true, 300, 0, 300, 10)]
    public void The_newer_player_has_the_animations_own_size_unless_told_otherwise(
        bool custom,
        int width,
        int height,
        int seenWidth,
        int seenHeight
    )
    {
        var player = Place(
            new SkottiePlayerV2
            {
                customResolution = custom,
                resWidth = width,
                resHeight = height,
            }
        );
        Assert.Equal(new(seenWidth, seenHeight), player.Object.Get<SpriteRenderer>()!.Sprite!.Rect.Size);
    }

    [Fact]
    public void A_state_is_played_by_name_and_told_when_it_ends()
    {
        var player = Place(new LottieAnimation());
        Assert.Equal(250, player.Object.Get<SpriteRenderer>()!.Sprite!.Rect.Width);
        string? finished = null;
        player.OnAnimationFinished += name => finished = name;
        player.SetState("On");
        player.PlayAnimation();
        // The first marker lasts 6 frames at 60 a second, so 0.1 seconds; the second would take
        // 60000 / 60 = 1000.
        host.Until(() => finished == "On");

        host.ExpectError("[SkottiePlayer] - SetState(Off), state not found!");
        player.SetState("Off");
        Assert.Equal("", player.GetStateName());
        host.ExpectError("[SkottiePlayer] - wrong json file");
        player.LoadAnimation("[]");
    }

    [Fact]
    public void Displays_of_a_pool_keep_their_last_frame_when_others_begin_again()
    {
        var pool = new SkottiePool { lottieFile = new TextFile(Json) };
        Scenes.Place(new SceneObject { Components = { pool } });
        var finished = new List<string>();
        var displays = Enumerable
            .Range(0, 2)
            .Select(_ =>
            {
                var (renderer, updater) = (new SpriteRenderer(), new SharedTextureUpdater { skottiePool = pool });
                updater.OnAnimationFinished += finished.Add;
                Scenes.Place(new SceneObject { Components = { renderer, updater } });
                updater.UpdateTexture("On");
                return renderer;
            })
            .ToList();
        var moving = displays.ConvertAll(display => display.Sprite);

        pool.PlayAnimation("On", loop: false, resetAfterFinished: false);
        host.Until(() => finished.Count == 2);
        var last = displays.ConvertAll(display => display.Sprite);
        // Each display must have swapped the sprite it had before the run for another, which the
        // next run of the pool then leaves in place.
        Assert.Empty(moving.Intersect(last));
        pool.PlayAnimation("On", loop: false, resetAfterFinished: false);
        // Long enough for the whole second run, which takes 0.1 seconds.
        host.Seconds(1);
        Assert.Equal(last, displays.ConvertAll(display => display.Sprite));
    }
}
