using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Cards;

/// <summary>Cards that lie together, under the name that clients know them by.</summary>
/// <param name="owner">The seat that sees them while they are closed; -1 for none.</param>
sealed class Pile(string name, int owner, bool isOpen)
{
    public string Name { get; } = name;

    public List<DealtCard> Dealt { get; } = [];

    public IReadOnlyList<Card> Cards => [.. Dealt.Select(dealt => dealt.Card)];

    public int Count => Dealt.Count;

    /// <summary>Picks out closed cards that everybody sees all the same.</summary>
    public Func<Card, bool> IsShown { get; set; } = _ => false;

    /// <summary>It is sorted for its owner. Others get its cards in another order, for the place of a closed one would tell them something.</summary>
    public bool IsSorted { get; set; }

    public DealtCard? Find(Card card) => Dealt.Find(dealt => dealt.Card == card);

    /// <summary>Moves a card that lies here onto another pile.</summary>
    public void Move(DealtCard card, Pile to)
    {
        Dealt.Remove(card);
        to.Dealt.Add(card);
    }

    public void MoveAll(Pile to)
    {
        to.Dealt.AddRange(Dealt);
        Dealt.Clear();
    }

    /// <param name="withValues">Adds a plain list of the values, as some games read it.</param>
    public JObject Describe(Viewer viewer, bool withValues)
    {
        bool IsSeen(DealtCard card) => isOpen || viewer.SeesCardsOf(owner) || IsShown(card.Card);
        IEnumerable<DealtCard> cards = IsSorted && !viewer.SeesCardsOf(owner) ? Dealt.OrderBy(card => card.Id) : Dealt;
        var pile = new JObject { ["contains_new"] = new JArray(cards.Select(card => card.Describe(IsSeen(card)))) };
        if (withValues || viewer.IsTester)
            pile["contains"] = new JArray(cards.Select(card => card.ValueFor(IsSeen(card) || viewer.IsTester)));
        return pile;
    }
}
