/*
 * Checks how members of an EngineStateBehaviour are bound to keys of the game state, and when its
 * handlers run. The constructor opens a state and places a Widget in the scene; tests then change
 * keys with Apply and let deferred handlers run with Host.Frames. The widget writes each handler
 * call into Said, so the order of that list is what the tests compare.
 */
using Quorzel.NewEdge.GameState;

namespace Quorzel.Client.Tests.Games;

public class BindingTests : TableStage
{
    readonly Widget widget = new();

    public BindingTests()
    {
        // The state is there before the widget is placed, and placing it calls no handler: Said
        // gets its first entry from the first Apply.
        Open(""" "foul":true, "hs":{"player_turn":1}, "scores":[1,2] """);
        Scenes.Place(new SceneObject("Widget") { Components = { widget } });
    }

    [Fact]
    public void Members_hold_the_keys_that_they_are_named_after()
    {
        // The opened state has no in_simulation, so that key reads as 0, the default of int.
        Assert.Equal((true, 1, 0), (widget.foul.value, widget.playerTurn.value, widget.in_simulation.value));
        Assert.Equal([1, 2], widget.Scores.value!);
        Apply("foul = false", "hs.player_turn = 2", "in_simulation = 3", "scores = [4]");
        Assert.Equal((false, 2, 3), (widget.foul.value, widget.playerTurn.value, widget.in_simulation.value));
        Assert.Equal([4], widget.Scores.value!);
    }

    [Fact]
    public void Handlers_run_at_once_or_in_the_next_frame_with_what_the_state_holds_then()
    {
        Apply("hs.player_turn = 3", "hs.bid = 7");
        Assert.Equal(["now 3"], widget.Said);
        Apply("hs.player_turn = 2");
        Host.Frames();
        // Turn listens to both keys changed in the first batch yet is queued once for it, so two
        // batches give two calls. Both say 2, not 3, because the value is read when the frame
        // runs.
        Assert.Equal(["now 3", "now 2", "first", "first", "turn 2", "turn 2"], widget.Said);
        // With null under the ReadKey, Now and Turn are left out; First reads no key and still
        // runs, which makes the seventh entry.
        Apply("hs.player_turn = null");
        Host.Frames();
        Assert.Equal(7, widget.Said.Count);
        Assert.Equal("first", widget.Said[^1]);
    }

    [Fact]
    public void A_component_that_goes_takes_only_its_own_calls_along()
    {
        var other = new Widget();
        var parent = Scenes.Place(new SceneObject("Other") { Components = { other } });
        Apply("hs.player_turn = 2");
        // Destroyed before the frame, the other widget loses its queued calls but keeps "now 2",
        // which had already run at once.
        parent.DestroyNow();
        Host.Frames();
        Assert.Equal(["now 2"], other.Said);
        Assert.Equal(["now 2", "first", "turn 2"], widget.Said);
    }

    /// <summary>
    /// A run of capitals stays one word, a capital after a digit gets no underscore, and an
    /// underscore already there is not doubled.
    /// </summary>
    [Theory]
    [InlineData("playerTurn", "player_turn")]
    [InlineData("HTMLParser", "html_parser")]
    [InlineData("p2Score", "p2score")]
    [InlineData("Score 2", "score_2")]
    [InlineData("a_B", "a_b")]
    public void Names_become_those_of_the_state(string name, string key) => Assert.Equal(key, name.ToSnakeCase());

    sealed class Widget : EngineStateBehaviour
    {
        public readonly List<string> Said = [];
        public Key<bool> foul = null!;

        [ParentPath("hs")]
        public Key<int> playerTurn = null!;

        [LiteralKeyName]
        public Key<int> in_simulation = null!;

        [CustomKeyInfo("change:gs:scores", "scores")]
        public Key<int[]> Scores { get; set; } = null!;

        [KeyChangeEvent("change:gs:hs:player_turn", ReadKey = "hs.player_turn", Behavior = TriggerBehaviour.Instant)]
        void Now(int seat) => Said.Add($"now {seat}");

        [KeyChangeEvent("change:gs:hs:player_turn", "change:gs:hs:bid", ReadKey = "hs.player_turn")]
        void Turn(int seat) => Said.Add($"turn {seat}");

        /// <summary>
        /// Declared after Turn but run before it: the priority decides, not the order of
        /// declaration.
        /// </summary>
        [KeyChangeEvent("change:gs:hs:player_turn", Behavior = TriggerBehaviour.NextFrameWithPriority)]
        void First() => Said.Add("first");
    }
}
