using System.Numerics;

namespace Quorzel.Engine;
public static class HitTest
{
    public static SceneObject? Top(Vector2 point)
    {
        SceneObject? top = null;
        var world = Camera.ScreenToWorld(point);
        foreach (var g in Scenes.FindAll<Graphic>())
        {
            var p = g.Transform.ToLocal(world);
            if (g.TakesRays && g.Enabled && g.Frame.Contains(new(p.X, p.Y)) && g.Object.GetInParents<Canvas>() is not null) top = g.Object;
        }
        return top;
    }
}
