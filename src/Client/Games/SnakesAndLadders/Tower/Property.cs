using System.Numerics;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>An obstacle as the playback names it.</summary>
/// <param name="Positions">The way on which a pawn follows it; only snakes have one.</param>
sealed record Property(ObstacleKind Type, int Id, int FromPlatform, int ToPlatform, IReadOnlyList<Vector2> Positions);
