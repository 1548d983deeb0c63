/*
 * Measures one card table in four phases: dealing, playing tricks, resting, and a running turn.
 * All phases of a size share one stage and one store, so their order matters: the clocks are
 * stopped before the first phase and started again only for the last. The public Run goes through
 * three window sizes and collects all lines before it returns.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;

namespace Quorzel.Bench;

/// <summary>The whole table of Vavader: again and again a hand is dealt, then tricks are played and taken, then it rests.</summary>
static class PlayedHand
{
    /// <summary>
    /// This gives six deals in the first phase and 20 card steps in the second, which are four
    /// tricks of five steps each.
    /// </summary>
    const int Frames = 600,
        HandEvery = 100,
        CardEvery = 30;

    static readonly int[] trick = [23, 24, 25, 15];

    public static IEnumerable<string> Run() => [.. Run(540, 810), .. Run(1080, 1620), .. Run(1080, 2340)];

    static IEnumerable<string> Run(int width, int height)
    {
        using var stage = new Stage(width, height);
        yield return $"A table of tricks at {width} × {height}";
        Shell.ClientStart.Load(stage.Host);
        VavaderSamples.ShowTrick();
        OurWebSocket.Instance!.Object.DestroyNow();
        Change("timeouts", new JArray(false, false, false, false));
        Change("hs.player_turn", -1);

        var deal = stage.Measure(Frames, frame =>
        {
            // The reset and the event that announces the stacks lie two frames apart, for example
            // at frames 100 and 102, so the table is drawn without its cards in between.
            if (frame % HandEvery == 0)
                CardsController.ins!.ResetCards();
            else if (frame % HandEvery == 2)
                GameEventManager.TriggerEvent("change:gs:hs:stacks");
        });
        yield return Costs.Line("A hand is dealt: 95 of 100 frames", deal.Longest(0.95), "ms", 16);

        var play = stage.Measure(Frames, frame =>
        {
            if (frame % CardEvery == 0)
                Change("hs.stacks.sane_table", new JObject { ["contains_new"] = Trick(frame / CardEvery % 5) });
        });
        yield return Costs.Line("Tricks are played: 95 of 100 frames", play.Longest(0.95), "ms", 16);

        var rest = stage.Measure(Frames);
        yield return Costs.Line("A table at rest: layout and drawing", rest.Layout + rest.Drawing, "ms", 0);
        yield return Costs.Line("A table at rest: allocated", rest.Bytes, "bytes", Costs.StrayBytes);

        // Only the first seat gets a time, which sets its clock going; the other three stay at
        // false.
        Change("timeouts", new JArray(30, false, false, false));
        var turn = stage.Measure(Frames);
        yield return Costs.Line("A turn runs: 95 of 100 frames", turn.Longest(0.95), "ms", 1);
    }

    /// <summary>With so many cards; the fourth one takes it.</summary>
    static JArray Trick(int cards) =>
        [
            new JObject
            {
                // The list has four places whatever the count. Trick(2) gives the values 23 and 24
                // followed by two nulls, Trick(0) gives four nulls and so clears the table, and
                // only Trick(4) names a taker.
                ["cards"] = new JArray(trick.Select((value, i) => i < cards ? new JObject { ["id"] = i, ["val"] = value } : null)),
                ["flush_to"] = cards == 4 ? 2 : null,
            },
        ];

    static void Change(string path, JToken value) =>
        GameStore.UpdateKeys([new JArray("change", new JArray(path.Split('.')), value)], silent: true, fromRecording: false);
}
