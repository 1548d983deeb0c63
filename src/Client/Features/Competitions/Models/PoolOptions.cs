/*
 * Pairs the address of a picture with the term shown beside it.
 */
namespace Quorzel.Models;

public class PoolOptions
{
    public string? calling_type_url;
    public string? calling_type_term;
}
