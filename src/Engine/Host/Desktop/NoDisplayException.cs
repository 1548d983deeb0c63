namespace Quorzel.Engine;

/// <summary>There is no screen to open a window on.</summary>
public sealed class NoDisplayException(string reason) : Exception($"No window can be opened: {reason}");
