/*
 * Checks the contracts of Trix: what a taken card costs, when a contract is over, and which cards
 * may be laid in the layout.
 */
using Quorzel.Rules.Cards;
using Quorzel.Rules.Trix;

namespace Quorzel.Rules.Tests;

public class TrixTests
{
    [Theory]
    [InlineData("King", "♥K", 75)]
    [InlineData("Queens", "♥K", 0)]
    [InlineData("Complex", "♦Q", 35)]
    [InlineData("Ltoosh", "♦Q", 0)]
    public void Each_contract_has_its_costly_cards(string contract, string card, int cost) =>
        Assert.Equal(cost, Contract.All[contract].CostOf(Card.Parse(card)));

    /// <summary>
    /// The same four queens end Queens but not Complex, where other costly cards are still out.
    /// </summary>
    [Theory]
    [InlineData("Queens", "♥Q ♠Q ♦Q ♣Q", true)]
    [InlineData("Queens", "♥Q ♠Q ♦Q ♣K", false)]
    [InlineData("Complex", "♥Q ♠Q ♦Q ♣Q", false)]
    public void A_contract_ends_with_its_last_costly_card(string contract, string taken, bool isOver) =>
        Assert.Equal(isOver, Contract.All[contract].IsOver(Parse(taken)));

    /// <summary>
    /// A jack opens its suit, and any other card needs its neighbour on the jack's side: ♥8 has to
    /// wait for ♥9.
    /// </summary>
    [Theory]
    [InlineData("♠J", "", true)]
    [InlineData("♥9", "♥J ♥T", true)]
    [InlineData("♥8", "♥J ♥T", false)]
    [InlineData("♥Q", "♥J ♥T", true)]
    [InlineData("♠T", "♥J", false)]
    public void Rows_grow_from_the_jacks(string card, string laid, bool expected) =>
        Assert.Equal(expected, Contract.Layout.MayLay(Card.Parse(card), Parse(laid)));

    /// <summary>
    /// Dropping empty entries turns the empty text of a bare table into no cards.
    /// </summary>
    static Card[] Parse(string cards) => [.. cards.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Card.Parse)];
}
