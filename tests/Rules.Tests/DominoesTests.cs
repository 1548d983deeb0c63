/*
 * Checks the numbering of the tiles and how a chain turns them to fit.
 */
using Quorzel.Rules.Dominoes;

namespace Quorzel.Rules.Tests;

public class DominoesTests
{
    [Fact]
    public void Tiles_are_numbered_by_their_lower_half()
    {
        Assert.Equal(28, Tile.All.Count);
        Assert.Equal(Enumerable.Range(0, 28), Tile.All.Select(tile => tile.Value));
        // Tiles starting with 0 and 1 take 7 and 6 numbers, so 2-2 is number 13.
        Assert.Equal(new Tile(2, 2), Tile.All[13]);
        Assert.Equal(new Tile(5, 6), Tile.All[26]);
    }

    [Fact]
    public void Tiles_lie_with_equal_numbers_beside_each_other()
    {
        var chain = new Chain();
        Assert.True(chain.Lay(new(3, 5), ChainEnd.Right));
        // The first tile turns round to offer its 3, giving 5-3 and 3-6.
        Assert.True(chain.Lay(new(3, 6), ChainEnd.Right));
        Assert.True(chain.Lay(new(0, 5), ChainEnd.Left));
        Assert.False(chain.Lay(new(1, 2), ChainEnd.Left));
        Assert.Equal([(0, 5), (5, 3), (3, 6)], chain.Tiles);
    }
}
