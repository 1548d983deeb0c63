namespace Quorzel;

/// <summary>A die was to show what no die has.</summary>
sealed class DiceException(string? message = null, Exception? inner = null) : Exception(message, inner);
