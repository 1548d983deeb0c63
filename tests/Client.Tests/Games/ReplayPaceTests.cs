/*
 * Plays a short recording of a pool game and checks that its steps take effect at their own times,
 * and that it can be entered or moved to any point. OpenReplay loads the table scene and hands
 * over a recording whose shot count becomes 1 after 2 seconds and 2 after 10. The tests read that
 * count to tell how far the replay has come.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

public sealed class ReplayPaceTests : TableStage
{
    [Fact]
    public void Games_of_skill_run_at_the_pace_at_which_they_were_played()
    {
        OpenReplay();
        Host.Click("Play");
        // The waits add up to 1.5, 2.5, 6.1 and 11.1 seconds. The first shot, at 2, falls between
        // the first two, and the second, at 10, before the last.
        Host.Seconds(1.5);
        Assert.Equal(0, GameStore.Read("shots"));
        Host.Seconds(1);
        Assert.Equal(1, GameStore.Read("shots"));
        Host.Seconds(3.6);
        Assert.Equal("00:06 / 00:10", Scenes.Find("Time")!.Get<Label>()!.Text);
        Assert.Equal(1, GameStore.Read("shots"));
        Host.Seconds(5);
        Assert.Equal(2, GameStore.Read("shots"));
        Assert.False(Scenes.Find("Stop") is { IsActive: true });

        // Half of 10 seconds is 5, so going back must undo the second shot and keep the first.
        Scenes.FindFirst<LoadRecording>()!.slider.Value = 0.5f;
        Assert.Equal(1, GameStore.Read("shots"));
    }

    [Theory]
    [InlineData(2, 1)]
    // Past the end.
    [InlineData(60, 0)]
    public void A_replay_may_open_at_any_second(double second, int shots)
    {
        // Static, and read when the recording opens, so it has to be set before. Second 2 already
        // includes the shot made at that moment, while 60 lies beyond the end and starts from the
        // beginning.
        LoadRecording.globalStep = second;
        OpenReplay();
        Assert.Equal(shots, GameStore.Read("shots"));
    }

    void OpenReplay()
    {
        Resources.Register(typeof(State).Assembly);
        Resources.Register(new Template("Scenes/Games/Pool", () => new SceneObject { Components = { new InGameData() } }));
        Scenes.Place(StartScene.Build());
        OurSceneManager.GoToScene("InGameLandscape");
        Host.Until(() => !OurSceneManager.loadingScene);
        // Times are in milliseconds. The first entry sets the whole state, and the later ones
        // change only the count.
        GameStore.ShowRecording([
            new(
                0,
                "setRecordingGS",
                (JObject)Json.Parse("""{"id":4711,"module":"Games::Pool","num_players":2,"players_info":[{"id":7},{"id":8}],"shots":0}""")
            ),
            new(2000, "runEngineCommands", Shots(1)),
            new(10_000, "runEngineCommands", Shots(2)),
        ]);
        Host.Until(() => Scenes.Find("Play") is { IsActive: true }, "the bar");
    }

    /// <summary>
    /// An entry with a single command that sets the count, in the form of the engine's changes.
    /// </summary>
    static JObject Shots(int count) => new() { ["cmds"] = new JArray { new JArray("change", new JArray("shots"), count) } };
}
