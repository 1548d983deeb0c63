namespace Quorzel.Models;

/// <summary>The tail of an answer that comes in pages.</summary>
public class Pagination
{
    public string? next_page_token;
    public bool has_next_page;
}
