/*
 * Checks where colliders are, what points and rays hit, and who gets a press when pieces overlap.
 * The first two tests run no frame, so colliders must follow their object's transform at once. The
 * last one sends a press, a drag and a release through the host.
 */
using System.Numerics;

namespace Quorzel.Engine.Tests;

public class ColliderTests : IDisposable
{
    readonly TestHost host = new(400, 400);

    public void Dispose() => host.Dispose();

    static SceneObject Placed(Collider collider, Vector2 at = default, int layer = 0)
    {
        var item = Scenes.Place(new SceneObject { Layer = layer, Components = { collider } });
        item.Transform.Position = new(at, 0);
        return item;
    }

    [Fact]
    public void Bounds_and_hits_follow_a_card_in_the_same_call()
    {
        var box = new BoxCollider { Size = new(2, 3) };
        var card = Placed(box);
        card.Transform.Position = new(10, 5, 0);
        card.Transform.LocalScale = new(2, 2, 0);
        // A box of 2 by 3 at twice the scale is 4 by 6. Around (10, 5) it runs from 8 to 12 and
        // from 2 to 8, so the point below is just inside its corner.
        Assert.Equal(new Rect(8, 2, 4, 6), box.Bounds);
        Assert.Single(Colliders.At(new(11.9f, 7.9f)));
        Assert.Empty(Colliders.At(new(0, 0)));

        card.Transform.Angle = 90;
        // Turned by 90 degrees the box is 6 wide and reaches x = 13, where it ended at 12 before.
        Assert.True(box.Contains(new(12.9f, 5)));
        // Scaled to nothing, it is not hit even at its own middle.
        card.Transform.LocalScale = Vector3.Zero;
        Assert.Empty(Colliders.At(new(10, 5)));
    }

    [Fact]
    public void Rays_find_what_lies_on_their_layers_nearest_first()
    {
        Vector2[] triangle = [new(-1, -1), new(0, 1), new(1, -1)];
        var far = Placed(new PolygonCollider { Corners = triangle }, new(9, 0), layer: 3);
        var near = Placed(new CircleCollider { Radius = 1 }, new(5, 0), layer: 3);
        Placed(new BoxCollider(), new(2, 0), layer: 4);

        // The mask 1 << 3 lets just layer 3 through, so the box on layer 4 is passed over though
        // it is nearest.
        var hits = Colliders.Along(Vector2.Zero, new(1, 0), 20, 1 << 3);
        Assert.Equal([near, far], hits.Select(hit => hit.Object));
        Assert.Equal(4, hits[0].Distance, 4);
        // At y = 0 the triangle's left side is half a unit from its middle, and 9 - 0.5 = 8.5. The
        // circle begins at 5 - 1 = 4, so the ray of 3.9 below falls short.
        Assert.Equal(8.5f, hits[1].Point.X, 4);
        Assert.Empty(Colliders.Along(Vector2.Zero, new(1, 0), 3.9f, 1 << 3));
        // A ray without direction acts as a point and finds the circle it starts in.
        Assert.Equal(near, Colliders.Along(new(5, 0.5f), Vector2.Zero, 100).Single().Object);
    }

    sealed class Piece : Component, IWorldPressHandler
    {
        public List<string> Diary = [];

        public void OnWorldPress() => Diary.Add("press");

        public void OnWorldDrag() => Diary.Add("drag");

        public void OnWorldRelease() => Diary.Add("release");
    }

    [Fact]
    public void The_piece_on_top_takes_the_press_until_the_release()
    {
        var (below, above) = (new Piece(), new Piece());
        // The upper piece is placed first, so its sorting order of 2 must decide and not its age.
        foreach (var (piece, order) in new[] { (above, 2), (below, 1) })
        {
            var item = Placed(new BoxCollider());
            item.Add(piece);
            item.Add(new SpriteRenderer { SortingOrder = order });
        }

        host.Press(above.Object);
        host.DragBy(150, 0);
        host.Release();
        Assert.Equal("press", above.Diary[0]);
        Assert.Equal("release", above.Diary[^1]);
        // The number of drag calls is left open; nothing else may come between press and release.
        Assert.All(above.Diary[1..^1], line => Assert.Equal("drag", line));
        Assert.Empty(below.Diary);
    }
}
