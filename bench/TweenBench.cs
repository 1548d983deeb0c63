/*
 * Measures what the engine's update costs while many eased moves run at once, with the window
 * hidden.
 */
using System.Numerics;

namespace Quorzel.Bench;

/// <summary>Two hundred objects on the move, with nothing drawn.</summary>
static class TweenBench
{
    const int Count = 200,
        Frames = 1000;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage();
        for (var i = 0; i < Count; i++)
            Scenes.Place(new SceneObject()).Transform.MoveTo(new Vector3(i, 1, 0), 1000).Ease(Ease.OutBack);
        stage.Window.Raise(new WindowEvent.Hidden());
        // With the warm-up the clock advances 1300 times by 1/60, about 21.7, which the moves must
        // outlast.
        var costs = stage.Measure(Frames);
        yield return $"{Count} tweens: {costs.Update:0.000} ms a frame, {costs.Bytes:0} bytes allocated";
    }
}
