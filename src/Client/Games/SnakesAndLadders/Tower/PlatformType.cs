using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>Something on a block, and what it does when pawns come by.</summary>
abstract class PlatformType : Component
{
    /// <summary>The block on which it lies.</summary>
    public int platform { get; set; }

    /// <summary>Rests while it is out of view.</summary>
    public SkeletonPlayer? Figure { get; protected init; }

    /// <summary>A walk that passes here is about to begin.</summary>
    /// <param name="toPlatform">Its last block.</param>
    public virtual void BeforeMoving(int toPlatform) { }

    /// <summary>A walk has ended here.</summary>
    public virtual void OnPlayerStanding(Player pawn) { }

    /// <summary>A pawn hops off.</summary>
    public virtual void OnPlayerMoving(Player pawn) { }

    /// <summary>It has come to the next block.</summary>
    public virtual void OnPlayerLeaving(Player pawn) { }

    /// <summary>Concerns the player who is to move.</summary>
    protected static bool IsPowerUpActivated(PowerUpKind kind) => PowerUp.IsPowerUpActivated(kind, GameController.Instance.PlayerTurn);
}
