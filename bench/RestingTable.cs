/*
 * Measures a table on which a single card moves, and then the same table with nothing changing.
 * The second part relies on the first: the counter is read right after the last movement, so that
 * the pictures of a still table can be told apart.
 */
using System.Numerics;

namespace Quorzel.Bench;

/// <summary>One card moves over a table at rest; then nothing does.</summary>
static class RestingTable
{
    const int Frames = 1000;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage();
        var card = CardTable.Lay()[^1].Transform;
        var moving = stage.Measure(Frames, frame =>
            card.LocalPosition = new Vector3(4 * MathF.Sin(frame * 0.02f), 8 * MathF.Cos(frame * 0.013f), 0)
        );
        yield return Costs.Line("One card over a resting table, drawing", moving.Drawing, "ms", 0.3);

        var presented = stage.Window.Presented;
        var still = stage.Measure(Frames);
        yield return Costs.Line("Unchanged frame, layout and drawing", still.Layout + still.Drawing, "ms", 0);
        // One picture is allowed for the last movement to appear. Three new pictures give 2, while
        // none would give -1, which Max raises to 0.
        yield return Costs.Line("Unchanged frame, pictures after it settled", Math.Max(0, stage.Window.Presented - presented - 1), "", 0);
        yield return Costs.Line("Unchanged frame, allocated", still.Bytes, "bytes", 0);
    }
}
