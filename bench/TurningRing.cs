/*
 * Measures the Uno table at two sizes in three passes on the same stage: left alone, with effects
 * on the seats, and with hands dealt. Run loads the client and the sample game, then stills the
 * turn and timeouts so that the first pass shows only what moves by itself. The later passes act
 * from within the stage's frames, through GameStore, the cards' controller or an event.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;

namespace Quorzel.Bench;

/// <summary>The table of Uno, whose ring and arrows never rest: by themselves, then with all that can befall a seat.</summary>
static class TurningRing
{
    const int Frames = 600,
        BetweenEffects = 100;

    /// <summary>
    /// Each run is read to its end, and its stage disposed of, before the next begins.
    /// </summary>
    public static IEnumerable<string> Run() => [.. Run(1), .. Run(2)];

    static IEnumerable<string> Run(int scale)
    {
        using var stage = new Stage(540 * scale, 1170 * scale);
        yield return $"Uno's table at {540 * scale} × {1170 * scale}";
        Shell.ClientStart.Load(stage.Host);
        UnoSamples.All["uno"]();
        OurWebSocket.Instance!.Object.DestroyNow();
        Change("timeouts", new JArray(false, false, false, false));
        Change("hs.player_turn", -1);

        var rest = stage.Measure(Frames);
        yield return Costs.Line("Ring and arrows alone: half of the frames", rest.Longest(0.5), "ms", 4);
        yield return Costs.Line("Ring and arrows alone: 95 of 100 frames", rest.Longest(0.95), "ms", 16);

        var seat = 0;
        var effects = stage.Measure(Frames, frame =>
        {
            if (frame % BetweenEffects != 0)
                return;
            // Goes 1, 2, 3 and back to 1, so seat 0 is never hit. The three hits of the warm-up
            // are one full round.
            seat = seat % 3 + 1;
            // One entry for each of the four seats, null for those not hit: seat 2 gives null,
            // null, "draw_4", null.
            Change("action_on", new JArray(Enumerable.Range(0, 4).Select(other => other == seat ? "draw_4" : null)));
            Change("last_card", new JArray(seat % 2 == 0 ? "green" : "blue", "draw_four"));
            Change("direction", seat % 2 == 0 ? 1 : -1);
            Change("hs.player_turn", seat);
        });
        yield return Costs.Line("Seats are hit: 95 of 100 frames", effects.Longest(0.95), "ms", 16);

        // The stage's frame number goes on from the pass before, so this one begins at 900, again
        // a multiple of 100: cards are reset at 900 and the stacks announced at 902.
        var deal = stage.Measure(Frames, frame =>
        {
            if (frame % BetweenEffects == 0)
                CardsController.ins!.ResetCards();
            else if (frame % BetweenEffects == 2)
                GameEventManager.TriggerEvent("change:gs:hs:stacks");
        });
        yield return Costs.Line("A hand is dealt: 95 of 100 frames", deal.Longest(0.95), "ms", 16);
    }

    /// <summary>
    /// The path becomes an array of its parts: "hs.player_turn" is sent as "hs" and "player_turn".
    /// </summary>
    static void Change(string path, JToken value) =>
        GameStore.UpdateKeys([new JArray("change", new JArray(path.Split('.')), value)], silent: true, fromRecording: false);
}
