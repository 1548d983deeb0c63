/*
 * Refers to items by id or by name; ItemsProvider goes by the name when there is one.
 */
namespace Quorzel.Models;

/// <summary>Points at an item of the catalogue.</summary>
public class MiniItem
{
    public int id;
    /// <summary>
    /// The lowest version that will do: a known version 5 satisfies 3.
    /// </summary>
    public int item_version;
    public string? name;

    public MiniItem Clone() =>
        new()
        {
            id = id,
            item_version = item_version,
            name = name,
        };
}

public class CompetitionTicket : MiniItem
{
    public int count;

    /// <summary>
    /// Hides the base method, so a call through a MiniItem variable returns a plain MiniItem
    /// without the count.
    /// </summary>
    public new CompetitionTicket Clone() =>
        new()
        {
            id = id,
            item_version = item_version,
            count = count,
        };
}

public class MiniEmote
{
    public string? name;
    public int item_version;
}
