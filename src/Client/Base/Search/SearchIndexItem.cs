namespace Quorzel.Shared.SearchEngine;

/// <summary>What can be found, with all the names that people know it by, the commonest first.</summary>
public sealed record SearchIndexItem(string Id, IReadOnlyList<string> Aliases);
