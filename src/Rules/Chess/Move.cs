using Quorzel.Rules.Boards;

namespace Quorzel.Rules.Chess;

/// <param name="Promotion">What a pawn becomes in the last row.</param>
public readonly record struct Move(Square From, Square To, PieceKind Promotion = PieceKind.None);
