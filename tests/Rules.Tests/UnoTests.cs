/*
 * Checks which Uno card may follow another and what the pack holds. Read splits a face into colour
 * and name; a wild card in the hand has an empty colour, while one on the table bears the colour
 * named for it.
 */
using Quorzel.Rules.Uno;

namespace Quorzel.Rules.Tests;

public class UnoTests
{
    /// <summary>
    /// With no penalty standing, colour or kind must match, or the card is wild. With one, only a
    /// draw card passes it on, and a draw_two cannot answer a draw_four even in its colour.
    /// </summary>
    [Theory]
    [InlineData("red 5", "red skip", 0, true)]
    [InlineData("red skip", "green skip", 0, true)]
    [InlineData("red skip", "green draw_two", 0, false)]
    [InlineData("wildcard", "green 3", 0, true)]
    [InlineData("draw_four", "blue wildcard", 0, true)]
    [InlineData("blue 1", "blue draw_four", 0, true)] // the colour that was named
    [InlineData("red draw_two", "blue draw_two", 2, true)] // with a penalty to pass on
    [InlineData("draw_four", "blue draw_two", 2, true)]
    [InlineData("draw_four", "blue draw_four", 6, true)]
    [InlineData("blue draw_two", "blue draw_four", 4, false)]
    [InlineData("wildcard", "blue draw_two", 2, false)]
    [InlineData("blue 1", "blue draw_two", 2, false)]
    public void A_card_follows_its_colour_or_its_kind(string card, string top, int penalty, bool may) =>
        Assert.Equal(may, UnoRules.MayPlay(Read(card), Read(top), penalty));

    [Fact]
    public void The_pack_has_two_of_most_cards()
    {
        Assert.Equal(108, UnoRules.Pack.Count);
        Assert.Equal(
            [1, 2, 2, 4],
            new[] { "red 0", "red 9", "blue skip", "draw_four" }.Select(card => UnoRules.Faces.Count(face => face == Read(card)))
        );
        // Each colour has two of each card from 1 to 9, together 45, and of the action cards,
        // together 60; zeros add nothing. With eight wild cards at 50 that makes 840 + 400 = 1240.
        Assert.Equal((4 * 2 * (45 + 60)) + (8 * 50), UnoRules.Faces.Sum(face => face.Points));
    }

    static Face Read(string card) => card.Split(' ') is [var colour, var name] ? new(colour, name) : new("", card);
}
