/*
 * Checks how transforms combine along the chain of parents: positions, angles, mirrored scales and
 * anchored sizes. The tests change one object and read the results from another, so values derived
 * from a parent must follow its later changes. Expected numbers are worked out by hand and
 * compared with a small tolerance where rotations bring rounding.
 */
using System.Numerics;

namespace Quorzel.Engine.Tests;

public class TransformTests : IDisposable
{
    readonly TestHost host = new(200, 200);

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Accepts a distance below 0.001 and prints both points otherwise.
    /// </summary>
    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 0.001f, $"{expected} expected, {actual} found");

    [Fact]
    public void A_new_parent_that_is_turned_mirrored_and_scaled_leaves_the_object_in_its_place()
    {
        var parent = Scenes.Place(new SceneObject("parent"));
        parent.Transform.Position = new(3, -2, 0);
        parent.Transform.Angle = 30;
        parent.Transform.LocalScale = new(-2, 2, 1);
        var child = Scenes.Place(
            new SceneObject("child")
            {
                Transform =
                {
                    Size = new(2, 1),
                    Angle = 10,
                    LocalPosition = new(1, 1, 0),
                },
            }
        );
        var corners = new Vector3[4];
        child.Transform.GetWorldCorners(corners);

        // The local values must be recomputed against a parent whose x scale is negative.
        // Comparing the corners in order also catches a child that covers the right place but is
        // flipped.
        child.SetParent(parent);
        var after = new Vector3[4];
        child.Transform.GetWorldCorners(after);
        for (var i = 0; i < 4; i++)
            Near(corners[i], after[i]);
    }

    [Fact]
    public void Anchors_follow_the_parent_and_keep_the_stored_numbers()
    {
        var child = new SceneObject("child")
        {
            Transform =
            {
                AnchorMin = Vector2.Zero,
                AnchorMax = Vector2.One,
                SizeDelta = new(-20, -40),
            },
        };
        var parent = Scenes.Place(new SceneObject("parent") { Transform = { Size = new(100, 200) }, Children = { child } });
        // With anchors stretched over the whole parent, the size is the parent's plus SizeDelta:
        // 100 - 20 = 80 and 200 - 40 = 160.
        Assert.Equal(new(80, 160), child.Transform.Size);

        parent.Transform.Size = new(300, 200);
        Assert.Equal(new(280, 160), child.Transform.Size);
        // Both x anchors now sit at the parent's left edge. The stored SizeDelta is kept instead
        // of being recalculated to preserve the visible size.
        child.Transform.AnchorMax = new(0, 1);
        Assert.Equal(new(-20, -40), child.Transform.SizeDelta);
        // The parent is 300 wide and centred on the origin, so its left edge lies at -150.
        Near(new(-150, 0, 0), child.Transform.Position);
    }

    [Fact]
    public void World_positions_follow_every_parent()
    {
        var leaf = new SceneObject("leaf") { Transform = { LocalPosition = new(1, 0, 0) } };
        var root = Scenes.Place(new SceneObject("root") { Children = { new SceneObject("middle") { Children = { leaf } } } });
        Near(new(1, 0, 0), leaf.Transform.Position);
        root.Transform.Angle = 90;
        // A quarter turn of the root carries (1, 0) to (0, 1).
        Near(new(0, 1, 0), leaf.Transform.Position);
        leaf.Parent!.Transform.LocalPosition = new(0, 5, 0);
        // The middle's offset (0, 5) is turned to (-5, 0), and the leaf's own (0, 1) is added to
        // it.
        Near(new(-5, 1, 0), leaf.Transform.Position);
        leaf.Transform.Position = new(7, 7, 0);
        Near(new(7, 7, 0), leaf.Transform.Position);
    }

    [Theory]
    [InlineData(0, 0, 90)]
    [InlineData(20, 30, 40)]
    [InlineData(0, 180, 350)]
    public void Angles_survive_the_way_through_a_rotation(float x, float y, float z)
    {
        var there = Rotations.FromEuler(new(x, y, z));
        var back = Rotations.FromEuler(Rotations.ToEuler(there));
        // The angles themselves may come back as other numbers for the same rotation, so the
        // quaternions are compared. A quaternion and its negative turn alike, hence the absolute
        // value.
        Assert.True(MathF.Abs(Quaternion.Dot(there, back)) > 0.9999f);
    }
}
