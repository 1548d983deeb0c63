namespace Quorzel.Models;

/// <summary>One line of the user's token history.</summary>
public class TokensLog
{
    public string? identifier;
    public int amount;

    /// <summary>The user or club that the tokens came from or went to.</summary>
    public long owner_id;
    public string? owner_desc;
    public string? date;

    public TokensLog Clone() => (TokensLog)MemberwiseClone();
}
