/*
 * Measures a full table of melds at five window sizes: while cards are dealt, at rest, and while a
 * card is dragged. Each size gets a stage and a sample state of its own, and Change then sets
 * single values in the game state to choose whose turn it is.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Look;

namespace Quorzel.Bench;

/// <summary>A table with a dozen melds a side: all cards are swept and dealt again and again, then one is dragged over the melds.</summary>
static class MeldsInPlay
{
    const int Frames = 600,
        HandEvery = 100,
        WayAndBack = 120;

    /// <summary>
    /// The spreads run all five sizes to their end before the first line is returned, one stage
    /// after the other.
    /// </summary>
    public static IEnumerable<string> Run() =>
        [.. Run(540, 810), .. Run(1080, 1620), .. Run(1080, 2340), .. Run(1170, 540), .. Run(2340, 1080)];

    static IEnumerable<string> Run(int width, int height)
    {
        using var stage = new Stage(width, height);
        yield return $"A table of melds at {width} × {height}";
        Shell.ClientStart.Load(stage.Host);
        BanakilSamples.All[width > height ? "banakil_full_wide" : "banakil_full"]();
        OurWebSocket.Instance!.Object.DestroyNow();
        Change("timeouts", new JArray(false, false, false, false));

        var deal = stage.Measure(Frames, static frame =>
        {
            if (frame % HandEvery == 0)
                TwoStackerFlushController.ins!.Flush();
        });
        yield return Costs.Line("Swept and dealt: 95 of 100 frames", deal.Longest(0.95), "ms", 16);

        // Somebody else thinks.
        Change("hs.player_turn", 1);
        var rest = stage.Measure(Frames);
        yield return Costs.Line("At rest: layout and drawing", rest.Layout + rest.Drawing, "ms", 0);
        yield return Costs.Line("At rest: allocated", rest.Bytes, "bytes", Costs.StrayBytes);
        Change("hs.player_turn", 0);

        stage.Window.Raise(
            new WindowEvent.MousePressed((int)PointerButton.Left, Screen(Scenes.Find("MyHand")!.GetInChildren<CardController>()!.Object))
        );
        var drag = stage.Measure(Frames, frame =>
        {
            // Goes from 0 to 1 in 120 frames, which moves the pointer from a quarter of the width
            // left of the melds to a quarter right of them. Then it jumps back to the left, at the
            // other melds.
            var way = frame % WayAndBack / (WayAndBack - 1f);
            var melds = Scenes.Find(frame / WayAndBack % 2 == 0 ? "PlayerNzool_0" : "PlayerNzool_1")!;
            stage.Window.Raise(new WindowEvent.MouseMoved(Screen(melds) + new Vector2((way - 0.5f) * width / 2, 0)));
        });
        yield return Costs.Line("A card is dragged: 95 of 100 frames", drag.Longest(0.95), "ms", 16);
        // Without a card in hand the times above would only be those of a moving pointer.
        if (!RaycastInputController.ins!.IsCardSelected)
            yield return "  but no card was held";

        // The window counts y from the other end than the camera does, so it is turned over here.
        Vector2 Screen(SceneObject thing) =>
            Camera.WorldToScreen(thing.Transform.Position) is var place ? new(place.X, height - place.Y) : default;
    }

    /// <summary>
    /// The path is split at its dots: hs.player_turn with 1 becomes ["change", ["hs",
    /// "player_turn"], 1].
    /// </summary>
    static void Change(string path, JToken value) =>
        GameStore.UpdateKeys([new JArray("change", new JArray(path.Split('.')), value)], silent: true, fromRecording: false);
}
