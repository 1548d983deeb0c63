/*
 * Plain data for a rematch: a user tag and nested options with prize and fee.
 */
namespace Quorzel.Models;

/// <summary>The offer of a revenge.</summary>
public class RematchInfo
{
    public string? user_tag;
    public RevengeCompetitionOptions? competition_options;
}

public class RevengeCompetitionOptions
{
    public int prize;
    public int entry_fee;
}
