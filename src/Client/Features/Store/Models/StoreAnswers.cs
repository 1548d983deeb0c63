/*
 * Wraps lists that arrive under a single named field, null when absent.
 */
namespace Quorzel.Models;

public class TokensLogApi
{
    public TokensLog[]? tokens_log;
}

public class ItemsbyAppliesOnAPI
{
    public List<MiniItem>? items;
}
