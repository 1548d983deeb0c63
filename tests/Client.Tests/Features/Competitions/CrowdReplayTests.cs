using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Games;
using Quorzel.Models;

namespace Quorzel.Client.Tests.Competitions;

/// <summary>A recorded game of 120 lines, in whose state "hs.line" counts them. The player has marked the part from 40 to 44.</summary>
public sealed class CrowdReplayTests : TableStage
{
    const long Game = 4711;

    [Fact]
    public void Whoever_complains_sees_the_marked_part_again_and_again()
    {
        Open(new() { game_id = Game });
        Assert.Equal(("00:40 / 00:44", 39, true), (Clock, Line, IsShown("Move")));
        Host.Click("Play");
        Host.Seconds(5);
        Assert.Equal(("00:44 / 00:44", 43), (Clock, Line));
        Host.Click("Play");
        Host.Seconds(2.5);
        Assert.InRange(Line, 40, 42);
    }

    [Fact]
    public void Whoever_complains_may_move_the_marked_part()
    {
        Open(new() { game_id = Game });
        Host.Click("Move");
        Assert.EndsWith(" / 02:00", Clock, StringComparison.Ordinal);
        Assert.False(IsShown("Move"));
        DragPin(0.5f);
        Assert.Equal(59, Line);
        Host.Click("Back");
        Assert.Equal(("40 44", "00:40 / 00:44"), (Pins, Clock));

        Host.Click("Move");
        // No further than the part is long.
        DragPin(1);
        Host.Click("Keep");
        Assert.Equal(("116 120", "01:56 / 02:00"), (Pins, Clock));
    }

    [Theory]
    [InlineData(null)]
    // About another game of the competition.
    [InlineData(Game + 1)]
    public void Others_only_watch_the_whole_game(long? complainsAbout)
    {
        Open(complainsAbout is { } game ? new() { game_id = game } : null);
        Assert.Equal(("00:00 / 02:00", false, false), (Clock, IsShown("Move"), IsShown("Pin")));
        var small = Scenes.Find("MyCards")!.Transform.LossyScale.X;
        Host.Click("Maximize");
        Assert.Equal(0.75f, small / Scenes.Find("MyCards")!.Transform.LossyScale.X, 0.001f);
        // Or it would be the same double click.
        Host.Seconds(0.5);
        Host.Click("Minimize");
        Assert.Equal(small, Scenes.Find("MyCards")!.Transform.LossyScale.X, 0.001f);
    }

    static string Clock => Scenes.Find("Time")!.Get<Label>()!.Text;

    static string Pins => string.Join(' ', CrowdComplainPopUp.selectedPins!);

    static int Line => (int)GameStore.Read("hs.line", 0);

    static bool IsShown(string name) => Scenes.Find(name) is { IsActive: true };

    void Open(CompetitionComplain? complaint)
    {
        Resources.Register(typeof(State).Assembly);
        GameStore.EnterGame("Vavader", new Vavader());
        Resources.Register(
            new Template("Scenes/Games/Vavader", () =>
                new SceneObject { Components = { new InGameData() }, Children = { new SceneObject("MyCards") } }
            )
        );
        Scenes.Place(StartScene.Build());
        OurSceneManager.GoToScene("InGame");
        Host.Until(() => !OurSceneManager.loadingScene);
        UniduxWrapper.Dispatch(
            CompetitionReducer.ActionCreator.UpdateCompetition(
                new()
                {
                    id = 1,
                    new_complain_system_enabled = true,
                    user_competition_complaint = complaint,
                }
            )
        );
        UniduxWrapper.State.GetState<GameListState>().goToGame = Game;
        CrowdComplainPopUp.selectedPins = [40, 44];
        var start = (JObject)
            Json.Parse(
                """{"id":4711,"module":"Games::Vavader","num_players":2,"players_info":[{"id":7},{"id":8}],"state":"in_hand","hs":{"line":0}}"""
            );
        GameStore.ShowRecording([
            new(0, "setRecordingGS", start),
            .. Enumerable
                .Range(1, 119)
                .Select(line => new RecordingLine(
                    line * 1000,
                    "runEngineCommands",
                    new() { ["cmds"] = new JArray { new JArray("change", new JArray("hs", "line"), line) } }
                )),
        ]);
        Host.Until(() => IsShown("Maximize"), "the controls");
        Host.Frames(2);
    }

    /// <summary>To a share of the time line.</summary>
    void DragPin(float share)
    {
        var way = Scenes.Find("PinSeeker")!.Transform;
        Host.Press(Camera.WorldToScreen(Scenes.Find("Pin")!.Transform.Position));
        Host.DragTo(Camera.WorldToScreen(way.ToWorld(new(way.Rect.Min.X + way.Rect.Width * share, 0, 0))));
        Host.Release();
        Host.Frames(2);
    }
}
