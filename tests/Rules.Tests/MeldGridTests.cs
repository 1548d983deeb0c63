/*
 * Checks how cards join melds on a grid, how loose cards close up to sets and how melds move when
 * a row is full. Rows are read from text and written back, so whole layouts can be compared. A
 * grid operation returns a new grid, or null when the cards do not fit.
 */
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.Rules.Tests;

/// <summary>
/// A second ♥5 dropped into ♥3 to ♥7 splits the run, because both parts then have three cards. ♥3
/// to ♥6 cannot be split that way, so the result is null.
/// </summary>
public sealed class MeldGridTests
{
    // One row of sixteen cells; "." is an empty one, and a card with ' is of the second deck.
    [Theory]
    [InlineData("♥3 ♥4 ♥5 . ♣9 ♦9 ♠9", "♥6", 2, "♥3 ♥4 ♥5 ♥6 . ♣9 ♦9 ♠9")]
    [InlineData("♥3 ♥4 ♥5 . ♣9 ♦9 ♠9", "♥2", 0, "♥2 ♥3 ♥4 ♥5 . ♣9 ♦9 ♠9")]
    [InlineData(". . ♥3 ♥4 ♥5", "♥2", 2, ". ♥2 ♥3 ♥4 ♥5")] // the run stays where it is
    [InlineData("♥2 ♥3", "♥A", 0, "♥A ♥2 ♥3")]
    [InlineData("♥Q ♥K", "♥A", 0, "♥Q ♥K ♥A")]
    [InlineData("♥7 ♥6 ♥5", "♥8", 2, "♥8 ♥7 ♥6 ♥5")]
    [InlineData("♥5 ♥7", "♥6", 0, "♥5 ♥6 ♥7")]
    [InlineData("♥3 ♥4 ♥5 ♥6 ♥7", "♥5'", 1, "♥3 ♥4 ♥5' . ♥5 ♥6 ♥7")]
    [InlineData("♥3 ♥4 ♥5 ♥6", "♥3'", 1, null)]
    [InlineData("♥3 ♥4 . ♥6 ♥7", "♥5", 2, "♥3 ♥4 ♥5 ♥6 ♥7")]
    [InlineData("♣7 ♦7 ♠7", "♣7'", 1, null)]
    [InlineData("♥3 ♥4 ♥5", "♥4'", 1, null)]
    [InlineData("♣7 ♦7 ♠7 ♥7", "♦7'", 1, null)]
    public void A_card_joins_what_lies_where_it_is_let_go(string row, string card, int column, string? joined) =>
        Assert.Equal(joined, Read(row).Join([Card(card)], 0, column) is { } grid ? Write(grid) : null);

    /// <summary>
    /// The single card moves, from either side, but only over one empty cell and only if its suit
    /// is still missing.
    /// </summary>
    [Theory]
    [InlineData("♣7 ♦7 . ♥7 . ♣9", "♣7 ♦7 ♥7 . . ♣9")]
    [InlineData("♥7 . ♣7 ♦7", ". ♥7 ♣7 ♦7")]
    [InlineData("♣7 ♦7 . . ♥7", "♣7 ♦7 . . ♥7")]
    [InlineData("♣7 ♦7 . ♣7'", "♣7 ♦7 . ♣7'")]
    [InlineData("♣7 ♣8 . ♣9", "♣7 ♣8 . ♣9")]
    public void A_card_one_cell_from_a_pair_of_its_rank_joins_it(string row, string closed) =>
        Assert.Equal(closed, Write(Read(row).CloseSets()));

    [Fact]
    public void A_meld_that_outgrows_its_row_moves_and_rows_are_packed_for_a_new_one()
    {
        var full = "♣2 ♣3 ♣4 . ♣6 ♣7 ♣8 . ♦2 ♦3 ♦4 . . ♥3 ♥4 ♥5";
        var grid = new MeldGrid(16, ReadRow(full), []);
        // All 16 cells are in reach, so the double gap shrinks to one to make room for ♥6.
        Assert.Equal("♣2 ♣3 ♣4 . ♣6 ♣7 ♣8 . ♦2 ♦3 ♦4 . ♥3 ♥4 ♥5 ♥6", Write(grid.Join([Card("♥6")], 0, 15)!));
        var moved = grid.Join([Card("♥6")], 0, 15)!.Join([Card("♥7")], 0, 15)!;
        // Now only single gaps are left, so ♥7 takes the whole run of five to the second row.
        Assert.Equal(5, moved.GroupAt(1, 0)!.Cards.Count);
        Assert.Null(new MeldGrid(8, ReadRow("♣2 ♣3 ♣4 . . ♦2 ♦3 ♦4")).Lay([Card("♥3"), Card("♥4"), Card("♥5")]));
        // Pushing the clubs to the left leaves room for a gap and three hearts, seven cells of
        // eight.
        Assert.Equal("♣2 ♣3 ♣4 . ♥3 ♥4 ♥5", Write(new MeldGrid(8, ReadRow(". . . ♣2 ♣3 ♣4")).Lay([Card("♥3"), Card("♥4"), Card("♥5")])!));
    }

    static MeldGrid Read(string row) => new(16, ReadRow(row));

    static IEnumerable<Card?> ReadRow(string row) => row.Split(' ').Select(card => card == "." ? (Card?)null : Card(card));

    /// <summary>
    /// The var pattern matches whatever Parse returns, so only the apostrophe decides. A deck has
    /// 54 values, which makes ♥5' the value of ♥5 plus 54.
    /// </summary>
    static Card Card(string text) => Rules.Cards.Card.Parse(text) is var card && text.EndsWith('\'') ? new(card.Value + 54) : card;

    /// <summary>
    /// Only the first row is written, and empty cells at its end are cut off, so expected texts
    /// leave them out.
    /// </summary>
    static string Write(MeldGrid grid) =>
        string.Join(
                ' ',
                grid.RowAt(0)
                    .Select(card =>
                        card is not { } known ? "."
                        : known.Deck == 0 ? $"{known}"
                        : $"{known}'"
                    )
            )
            .TrimEnd(' ', '.');
}
