using Quorzel.Rules.Boards;

namespace Quorzel.Rules.Dama;

/// <summary>A man going from one square to another. Who takes several pieces makes a step for each.</summary>
public readonly record struct Step(Square From, Square To);
