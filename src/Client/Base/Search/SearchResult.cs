namespace Quorzel.Shared.SearchEngine;

/// <summary>An item and the name of it that fits best. The lower the score, the better; 0 is what was typed.</summary>
public sealed class SearchResult(string match, double score, string itemId)
{
    public SearchResult(string itemId)
        : this("", double.MaxValue, itemId) { }

    public string ItemId { get; } = itemId;
    public string Match { get; private set; } = match;
    public double Score { get; private set; } = score;
    public bool HasMatch => Score < double.MaxValue;

    public void TryUpdate(double newScore, string candidate)
    {
        if (newScore < Score)
            (Score, Match) = (newScore, candidate);
    }
}
