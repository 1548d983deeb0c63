using System.Numerics;

namespace Quorzel;

/// <summary>Once melds lie here, those of the seats around it move closer together.</summary>
sealed class ExtraMeldsRoom : Component
{
    bool isUsed;

    public required SceneObject[] Neighbours { get; init; }

    protected override void LateStep()
    {
        if (isUsed == (isUsed = Object.ChildCount > 0))
            return;
        var given = new Vector2(0, Object.Get<BoxCollider>()!.Size.Y * (isUsed ? 1 : -1));
        foreach (var room in Neighbours)
        {
            room.Get<BoxCollider>()!.Size -= given;
            room.Transform.LocalPosition -= new Vector3(given / 2, 0);
        }
    }
}
