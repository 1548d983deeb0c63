/*
 * Measures the Snakes and Ladders tower twice on one stage: while the view is made to glide, and
 * then with nothing sent to it. The glide is driven only by changes of the player whose turn it
 * is, in a sample where the players are far apart.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;

namespace Quorzel.Bench;

/// <summary>The view of Snakes and Ladders glides up and down its tower, so that the whole picture changes.</summary>
static class ClimbingView
{
    const int Frames = 600,
        TurnEvery = 150;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(1080, 2340);
        yield return "The tower of Snakes and Ladders at 1080 × 2340";
        Shell.ClientStart.Load(stage.Host);
        SnakesSamples.ShowFarApart();
        OurWebSocket.Instance!.Object.DestroyNow();
        var glide = stage.Measure(Frames, frame =>
        {
            // The turn is 0 at frame 0, 1 at frame 150, 0 at 300 and 1 at 450.
            if (frame % TurnEvery == 0)
                Change("hs.player_turn", frame / TurnEvery % 2);
        });
        yield return Costs.Line("The view glides: 95 of 100 frames", glide.Longest(0.95), "ms", 16);
        var rest = stage.Measure(Frames);
        yield return Costs.Line("Creatures move: 95 of 100 frames", rest.Longest(0.95), "ms", 16);
    }

    /// <summary>
    /// The path becomes an array of keys: hs.player_turn and 1 give ["change", ["hs",
    /// "player_turn"], 1].
    /// </summary>
    static void Change(string path, JToken value) =>
        GameStore.UpdateKeys([new JArray("change", new JArray(path.Split('.')), value)], silent: false, fromRecording: false);
}
