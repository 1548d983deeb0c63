/*
 * Gives a thousand placed objects a new position and rotation on each frame and reports the update
 * part of what the frames cost.
 */
using System.Numerics;

namespace Quorzel.Bench;

/// <summary>A thousand objects are placed in one frame.</summary>
static class ManyTransforms
{
    const int Count = 1000,
        Frames = 600;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage();
        // ToArray places the objects once, here. A lazy query would place a thousand new ones each
        // time the loop below ran.
        var places = Enumerable.Range(0, Count).Select(_ => Scenes.Place(new SceneObject()).Transform).ToArray();
        var costs = stage.Measure(Frames, frame =>
        {
            foreach (var place in places)
            {
                place.LocalPosition = new Vector3(frame, 1, 0);
                place.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, frame * 0.02f);
            }
        });
        yield return Costs.Line("1,000 transforms set, until layout starts", costs.Update, "ms", 0.5);
    }
}
