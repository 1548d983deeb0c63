using Newtonsoft.Json.Linq;
using Quorzel.Rules.Deal;

namespace Quorzel;

/// <summary>The cards of a bank or of sets, in groups of a kind.</summary>
static class DealGroups
{
    const int InRow = 6;

    /// <summary>Cheap groups first, and properties after all else. Those of a set go by its colour.</summary>
    /// <param name="cards">Entries of the state.</param>
    public static List<IGrouping<string, JToken>> Of(IEnumerable<JToken> cards) =>
        [
            .. cards
                .OrderBy(card => Rank(Face(card)))
                .ThenBy(card => Face(card).Price)
                .GroupBy(card => card["color"] is { Type: not JTokenType.Null } color ? color.ToText() : Face(card).Picture)
                .OrderBy(group => Face(group.First()).Price)
                .OrderBy(group => Face(group.First()).IsProperty),
        ];

    /// <summary>Adds a card, or a free place before the first one of a group that does not begin a row.</summary>
    public static void Add(SceneObject grid, SceneObject cell, bool isFirst)
    {
        if (isFirst && grid.ChildCount % InRow != 0)
            grid.Children.Add(new SceneObject("Empty"));
        grid.Children.Add(cell);
    }

    /// <summary>At once: a popup may be filled again in the same frame.</summary>
    public static void Clear(SceneObject grid)
    {
        grid.DestroyChildrenNow();
    }

    static DealCard Face(JToken card) => DealHand.FaceOf(card)!;

    static int Rank(DealCard face) =>
        face switch
        {
            { Type: "money" } => 0,
            { IsAction: true } => 1,
            _ => 2,
        };
}
