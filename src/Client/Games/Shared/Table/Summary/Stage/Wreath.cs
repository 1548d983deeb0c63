using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Two branches that meet below the winners, and the knot that closes them.</summary>
sealed class Wreath : KitObject
{
    const float Opened = 18,
        KnotSize = 84;

    /// <summary>The picture of a branch, the middle of the wreath in it, and the branch's foot, from the upper left.</summary>
    static readonly Vector2 picture = new(380, 660),
        middle = new(372, 318),
        foot = new(323, 598);

    readonly SceneObject[] branches;
    readonly SceneObject knot = new("Knot")
    {
        Transform = { AnchoredPosition = new(0, -330), Size = new(KnotSize) },
        Components = { Picture("knot") },
    };

    public Wreath()
        : base("Wreath")
    {
        branches = [Branch(1), Branch(-1)];
        foreach (var branch in branches)
            Children.Add(branch);
        Children.Add(knot);
    }

    /// <summary>The branches rise about their feet, and then the knot closes them.</summary>
    public void PlayIn(Sequence opening, double at)
    {
        const double rise = 0.35;
        var group = Object.GetOrAdd<TransparencyGroup>();
        group.Alpha = 0;
        opening.Insert(at, group.FadeTo(1, 0.15));
        foreach (var (branch, side) in branches.Zip([1, -1]))
        {
            branch.Transform.Angle = side * Opened;
            opening.Insert(at, branch.Transform.LocalTurnTo(0, rise).Ease(Ease.OutCubic));
        }
        knot.Transform.LocalScale = Vector3.Zero;
        opening.Insert(at + rise, knot.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack));
    }

    static SceneObject Branch(int side)
    {
        var fromMiddle = (foot - middle) * new Vector2(side, -1);
        return new(side > 0 ? "Left" : "Right")
        {
            Transform =
            {
                Pivot = new(foot.X / picture.X, 1 - foot.Y / picture.Y),
                Size = picture,
                AnchoredPosition = fromMiddle,
                LocalScale = new(side, 1, 1),
            },
            Components = { Picture("branch") },
        };
    }

    static Image Picture(string name) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Endings/" + name),
            KeepsProportions = true,
            TakesRays = false,
        };
}
