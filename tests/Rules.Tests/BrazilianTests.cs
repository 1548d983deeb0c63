/*
 * Checks what a meld is worth and what premium its length brings, each case with fresh rules and
 * the cards in the order written.
 */
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.Rules.Tests;

public sealed class BrazilianTests
{
    /// <summary>
    /// A worth of 0 means the cards are no meld.
    /// </summary>
    [Theory]
    [InlineData("♥2 ♥3 ♥4", 20)]
    [InlineData("♥A ♥2 ♥3", 30)]
    [InlineData("♥Q ♥K ♥A", 35)]
    [InlineData("♥K ♥A ♥2", 0)]
    [InlineData("♥4 ♠2 ♥6", 20)]
    [InlineData("♥4 ♥5 ♠6", 0)]
    [InlineData("♥A ♥3 ♠2", 0)] // the order counts
    [InlineData("♥2 ♠2 ♦2", 30)]
    [InlineData("♥5 ♠5 ♦2", 20)]
    [InlineData("♥5 ♠5 ♦2 ♣2", 0)]
    public void Cards_are_worth(string cards, int worth) =>
        Assert.Equal(worth, new BrazilianRules().WorthOf([.. cards.Split(' ').Select(Card.Parse)]));

    /// <summary>
    /// Premiums start at seven cards: 200 for a pure run, but 100 when ♠2 stands in for ♥5.
    /// </summary>
    [Theory]
    [InlineData("♥3 ♥4 ♥5 ♥6 ♥7 ♥8", 0)]
    [InlineData("♥2 ♥3 ♥4 ♥5 ♥6 ♥7 ♥8", 200)]
    [InlineData("♥3 ♥4 ♠2 ♥6 ♥7 ♥8 ♥9", 100)]
    [InlineData("♥2 ♥3 ♥4 ♥5 ♥6 ♥7 ♥8 ♥9 ♥T ♥J ♥Q ♥K ♥A", 2000)]
    public void Long_melds_bring(string cards, int premium) =>
        Assert.Equal(premium, new BrazilianRules().PremiumOf([.. cards.Split(' ').Select(Card.Parse)]));
}
