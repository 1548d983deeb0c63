using Quorzel.Rules.Cards;
using Quorzel.Rules.Zadezuza;

namespace Quorzel.Rules.Tests;

public sealed class ZadezuzaTests
{
    // Marbles by id; seat 0 has 0 to 3 and starts on 0, seat 1 has 4 to 7 and starts on 19. "-" waits in its base.
    [Theory]
    [InlineData("♥A", "- 20 79 80", "0 down; 1 moves 1; 1 moves 11")]
    [InlineData("♥K", "0 20", "0 moves 13; 1 moves 13")] // none comes down on its own
    [InlineData("♥Q", "60 - - - 72", "0 moves 12")]
    [InlineData("♥T", "70", "")] // past the end of the lane
    [InlineData("♥6", "70", "0 moves 6")] // turns into the lane
    [InlineData("♥8", "70 78", "")] // in the lane marbles stay in line
    [InlineData("♥3", "16 - - - 19", "")] // on its start a marble is neither taken
    [InlineData("♥6", "16 - - - 19", "")] // nor passed
    [InlineData("♥4", "2 79", "0 moves -4")] // none leaves its lane
    [InlineData("♥5", "30 - - - 33 19", "0 moves 5; 4 moves 5")] // anyone's, but not from its start
    [InlineData("♥J", "30 77 - - 33 19", "0 changes with 4")]
    [InlineData("♥7", "70 77", "0 moves 4 then 1 3; 1 moves 2 then 0 5; 1 moves 3 then 0 4")]
    public void A_card_allows(string card, string marbles, string moves) =>
        Assert.Equal(
            moves,
            string.Join("; ", new ZadezuzaRules(isComplex: false).MovesOf(Read(marbles), 0, Card.Parse(card)).Select(Write))
        );

    [Theory]
    [InlineData(false, "33 - - - 26")]
    [InlineData(true, "33")]
    public void A_king_takes_what_it_lands_on_and_in_the_complex_game_all_on_its_way(bool isComplex, string after) =>
        Assert.Equal(
            Read(after).Cells,
            new ZadezuzaRules(isComplex).Play(Read("20 - - - 26 - 33"), 0, Card.Parse("♥K"), new(0, Deed.Move, 13)).Cells
        );

    static MarblePosition Read(string marbles)
    {
        var cells = marbles.Split(' ');
        return MarblePosition.Of(
            Enumerable
                .Range(0, 16)
                .Select(marble => marble < cells.Length && cells[marble] != "-" ? int.Parse(cells[marble]) : MarbleBoard.BaseOf(marble))
        );
    }

    static string Write(MarbleMove move) =>
        move switch
        {
            { Deed: Deed.ComeDown } => $"{move.Marble} down",
            { Deed: Deed.Change } => $"{move.Marble} changes with {move.Other}",
            { Other: { } other } => $"{move.Marble} moves {move.Steps} then {other} {move.Rest}",
            _ => $"{move.Marble} moves {move.Steps}",
        };
}
