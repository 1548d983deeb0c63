namespace Quorzel.Models;

/// <summary>The points at which a level starts, and the tokens gathered up to it.</summary>
public class ExpLevel
{
    public int min_exp;
    public int acc_tokens;
}
