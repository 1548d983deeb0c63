namespace Quorzel.LocalServer;

/// <summary>Another server keeps its players in the folder: each of the two would wipe out those of the other.</summary>
public sealed class FolderTakenException(string folder)
    : IOException($"Another game server keeps its players in {folder}. End it first, or choose another folder with --data.");
