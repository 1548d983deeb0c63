namespace Quorzel.Models;

/// <summary>An artificial player.</summary>
public class QuorzelAIUser
{
    public long id;
    public string? avatar;
    public string? login;
}
