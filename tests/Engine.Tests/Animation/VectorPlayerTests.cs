/*
 * Checks when a vector animation starts, ends, rewinds and reports that it finished. Place adds a
 * listener that records the state's name, or null for a whole animation, and puts the player in
 * the middle of the window. Tests then let time pass and compare the recorded names, the position
 * and the colour of the middle pixel, which tells which second of the animation is shown.
 */
using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class VectorPlayerTests : IDisposable
{
    /// <summary>Three seconds at 10 frames a second: red for one, lime for one, blue for one.</summary>
    const string Json = """
        {"v":"5.7.0","fr":10,"ip":0,"op":30,"w":20,"h":10,"assets":[],"layers":[{"ty":4,"ip":0,"op":30,"st":0,"ks":{},"shapes":[
        {"ty":"rc","p":{"a":0,"k":[10,5]},"s":{"a":0,"k":[20,10]},"r":{"a":0,"k":0}},
        {"ty":"fl","o":{"a":0,"k":100},"c":{"a":1,"k":[{"t":0,"s":[1,0,0,1],"h":1},{"t":10,"s":[0,1,0,1],"h":1},{"t":20,"s":[0,0,1,1],"h":1}]}}]}],
        "markers":[{"cm":"Lime","tm":10,"dr":5},{"cm":"Still","tm":20,"dr":0},{"cm":"Beyond","tm":20,"dr":50},{"cm":"Lime","tm":0,"dr":1}]}
        """;

    readonly TestHost host = new(40, 40);
    readonly List<string?> finished = [];

    public void Dispose() => host.Dispose();

    VectorPlayer Place(VectorPlayer player, bool started = true)
    {
        // Listeners that a test adds before calling Place come ahead of this one, and later ones
        // behind it.
        player.Finished += finished.Add;
        Scenes.Place(new SceneObject("player") { Transform = { Size = new(10, 10) }, Components = { new SpriteRenderer(), player } });
        if (started)
            host.Frames();
        return player;
    }

    SKColor Seen()
    {
        host.Frames();
        return host.Window.PixelAt(20, 20);
    }

    /// <summary>
    /// At 10 frames a second the first Lime runs from 1.0 to 1.5 s and wins over its later
    /// namesake. Still has no length and ends at once. Beyond would last 5 s, but the animation
    /// ends at 3.0 s, which leaves it one.
    /// </summary>
    [Theory]
    [InlineData("Lime", false, false, 0.5, 1.5, "Lime")]
    [InlineData("Lime", false, true, 0.5, 1.0, "Lime")]
    [InlineData("Lime", true, false, 1.02, 1.0, "Lime,Lime")]
    [InlineData("Still", false, false, 0.01, 2.0, "Still")]
    [InlineData("Beyond", false, true, 1.0, 0.0, "Beyond")]
    [InlineData("", false, true, 3.0, 0.0, "")]
    public void A_pass_ends_on_time_and_stops_where_it_should(
        string state,
        bool loops,
        bool rewinds,
        double seconds,
        double endsAt,
        string told
    )
    {
        var player = Place(
            new()
            {
                File = new(Json),
                Loops = loops,
                Rewinds = rewinds,
            }
        );
        if (state != "")
            Assert.True(player.SetState(state));
        player.Play();
        host.Seconds(seconds - 0.05);
        // Just before the time is up, all but the last name must have been told. For "Lime,Lime"
        // that is one at 0.97 s, and the second follows at 1.0 s.
        Assert.Equal(told.Split(',').Length - 1, finished.Count);
        host.Seconds(0.05);
        Assert.Equal(told, string.Join(',', finished));
        // The tolerance covers the part of a frame by which a loop has gone on: after 1.02 s it is
        // about 0.02 s into its third pass.
        Assert.Equal(endsAt, player.Position, 0.04);
        Assert.Equal(loops, player.IsPlaying);
    }

    [Fact]
    public void A_state_shows_its_first_frame_and_plays_when_told()
    {
        var player = Place(new() { File = new(Json), FirstState = "Lime" });
        Assert.Equal(SKColors.Lime, Seen());
        Assert.True(player.SetState("Beyond"));
        host.Seconds(1);
        // Without Play the state stands at its first frame, 2.0 s, which is blue.
        Assert.Equal(SKColors.Blue, Seen());
        // Names are compared with regard to case. An unknown one clears the state but leaves the
        // position at 2.0 s.
        Assert.False(player.SetState("lime"));
        Assert.Equal("", player.State);

        // Playing goes on from there as the whole animation.
        player.Speed = 2;
        player.Play();
        // The remaining second takes 0.5 s at double speed, so the end lies between the two
        // checks.
        host.Seconds(0.45);
        Assert.Empty(finished);
        host.Seconds(0.1);
        Assert.Equal([null], finished);
    }

    [Fact]
    public void What_a_listener_chooses_is_seen_in_the_same_frame()
    {
        var player = Place(new() { File = new(Json), PlaysAtStart = true });
        player.Finished += _ => player.SetState("Lime");
        host.Until(() => finished.Count > 0);
        // The pixel is read directly, because Seen would run another frame and hide a late change.
        Assert.Equal(SKColors.Lime, host.Window.PixelAt(20, 20));
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void A_listener_that_fails_keeps_no_other_waiting()
    {
        var player = new VectorPlayer();
        // Added before Place, this listener is called ahead of the recording one, which must still
        // be told.
        player.Finished += _ => throw new InvalidOperationException("bad listener");
        host.ExpectError("bad listener");
        Place(player).Play();
        host.Frames();
        Assert.Single(finished);
    }

    [Fact]
    public void Whoever_waits_for_a_missing_animation_is_told_that_it_finished()
    {
        var player = Place(new() { Loops = true });
        player.SetState("Win");
        player.Play();
        host.Seconds(1);
        // With no animation loaded, even a looping player finishes just once and keeps the name
        // that was asked for.
        Assert.Equal(["Win"], finished);

        Assert.False(player.Load("""{"no":"animation"}"""));
        Assert.True(player.Load(Json));
        player.Play();
        host.Seconds(1);
        // Lime begins one second into the whole animation, so playback started at 0 and a failed
        // load did not prevent it.
        Assert.Equal(SKColors.Lime, Seen());
    }
}
