/*
 * Measures frames of a trading table at three sizes, first while cards change hands and then at
 * rest. Each run loads the client and a sample game into a fresh stage, and from then on drives
 * the table only through changes to GameStore. Those are made inside the stage's frames, so their
 * cost is part of what is measured.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;

namespace Quorzel.Bench;

/// <summary>Four players with eight sets each, of which cards fly from one to the next.</summary>
static class TradedProperty
{
    const int Frames = 600,
        Players = 4,
        CardEvery = 20;

    /// <summary>
    /// The runs are iterators that are read to the end one after another, so each stage is disposed
    /// of before the next is made.
    /// </summary>
    public static IEnumerable<string> Run() => [.. Run(540, 810), .. Run(1080, 1620), .. Run(1080, 2340)];

    static IEnumerable<string> Run(int width, int height)
    {
        using var stage = new Stage(width, height);
        yield return $"Traded property at {width} × {height}";
        Shell.ClientStart.Load(stage.Host);
        TradingSamples.All["trading_many"]();
        OurWebSocket.Instance!.Object.DestroyNow();
        Change(("hs.player_turn", -1));
        stage.Measure(200);

        var trade = stage.Measure(Frames, frame =>
        {
            if (frame % CardEvery > 0)
                return;
            // The seats take turns: frame 0 moves a card from 0 to 1, frame 20 from 1 to 2, and
            // frame 60 from 3 back to 0.
            var (from, to) = (frame / CardEvery % Players, (frame / CardEvery + 1) % Players);
            var (given, taken) = (Properties(from), Properties(to));
            var card = given[0];
            // Json.NET copies a token that still has a parent when it is added elsewhere, so the
            // card is taken out first.
            card.Remove();
            taken.Add(card);
            // Both stacks and the turn go in one update, so the card is never missing or there
            // twice in between.
            Change(($"hs.stacks.prop_{from}", Stack(given)), ($"hs.stacks.prop_{to}", Stack(taken)), ("hs.player_turn", to));
        });
        yield return Costs.Line("Cards fly between 32 sets: 95 of 100 frames", trade.Longest(0.95), "ms", 16);
        // Measuring without a change also ends the trading. These 700 frames, warm-up included,
        // let the last cards land.
        stage.Measure(400);
        var rest = stage.Measure(Frames);
        yield return Costs.Line("32 sets at rest: layout and drawing", rest.Layout + rest.Drawing, "ms", 0);
    }

    /// <summary>
    /// A copy, so that the store's own stack stays as it is until the update.
    /// </summary>
    static JArray Properties(int seat) => (JArray)GameStore.GetStack($"prop_{seat}").DeepClone();

    static JObject Stack(JArray cards) => new() { ["contains_new"] = cards };

    static void Change(params (string Path, JToken Value)[] changes) =>
        GameStore.UpdateKeys(
            [.. changes.Select(change => new JArray("change", new JArray(change.Path.Split('.')), change.Value))],
            silent: true,
            fromRecording: false
        );
}
