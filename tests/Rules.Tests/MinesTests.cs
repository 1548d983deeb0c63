/*
 * Plays twenty seeded mine fields to their end, opening only what Deduction calls safe, to show
 * that no field needs a guess.
 */
using Quorzel.Rules.Mines;

namespace Quorzel.Rules.Tests;

public class MinesTests
{
    [Fact]
    public void A_field_can_be_cleared_without_a_guess()
    {
        for (var seed = 0; seed < 20; seed++)
        {
            var field = MineField.Create(new Random(seed));
            Assert.Contains(MineField.All, cell => field[cell.Line, cell.Place] == 0);
            while (!field.IsCleared)
            {
                // Deduced anew each round from what is open by now; an empty answer would mean a
                // guess is needed.
                var safe = new Deduction(field).Safe;
                Assert.NotEmpty(safe);
                Assert.All(safe, cell => Assert.True(field.Open(cell) >= 0));
            }
            Assert.Equal(MineField.Mines, MineField.All.Count(cell => field[cell.Line, cell.Place] == Cell.Hidden));
        }
    }
}
