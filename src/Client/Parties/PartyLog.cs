namespace Quorzel.Parties.Scripts.Models;

/// <summary>A line of a party's history.</summary>
public class PartyLog
{
    public string? actor;
    public string? target;
    public string? action;
}
