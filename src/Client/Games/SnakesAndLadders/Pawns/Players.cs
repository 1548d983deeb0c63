using System.Numerics;

namespace Quorzel.Tower;

/// <summary>The pawns of all seats.</summary>
sealed class Players(IReadOnlyList<Player> list)
{
    /// <summary>How far pawns that share a block stand aside, by how many there are.</summary>
    static readonly float[][] aside =
    [
        [],
        [0],
        [0.1f, -0.1f],
        [0.1f, 0, -0.1f],
        [-0.2f, -0.1f, 0.1f, 0.2f],
    ];

    public IReadOnlyList<Player> List => list;

    public static float GetPositionInSamePlace(int count, int index) => count < aside.Length ? aside[count][index] : 0;

    /// <summary>Spreads those that rest, and lets the snakes look at them.</summary>
    public void Settle()
    {
        HandlePositions();
        GameController.Instance.Snakes.HandleAnimations(list);
        GameController.Instance.Snakes.HandleMusic(list);
    }

    public void HandlePositions()
    {
        foreach (var block in list.Where(pawn => pawn.CurrentPlatform > 0 && pawn.Movement.IsResting).GroupBy(pawn => pawn.CurrentPlatform))
        {
            var (there, count, index) = (GameController.Instance.Platforms.GetMovementPosition(block.Key), block.Count(), 0);
            foreach (var pawn in block)
                pawn.Transform.AnchoredPosition = there + new Vector2(GetPositionInSamePlace(count, index++), 0);
        }
    }
}
