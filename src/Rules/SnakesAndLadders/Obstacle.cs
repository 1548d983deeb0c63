namespace Quorzel.Rules.SnakesAndLadders;

public enum ObstacleKind
{
    None,
    Snake,
    Ladder,
    Spike,
    Trap,
    Bouncer,
    LootBox,
}

/// <param name="From">The block on which it lies.</param>
/// <param name="To">Where it sends whoever comes to stand there.</param>
public readonly record struct Obstacle(ObstacleKind Kind, int Id, int From, int To);
