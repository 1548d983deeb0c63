namespace Quorzel.Rules.Dominoes;

public enum ChainEnd
{
    Left,
    Right,
}

/// <summary>The line of tiles on the table, each with its numbers as they lie from left to right.</summary>
public sealed class Chain
{
    readonly LinkedList<(int Left, int Right)> tiles = [];

    public IEnumerable<(int Left, int Right)> Tiles => tiles;

    public bool IsEmpty => tiles.Count == 0;

    /// <summary>The open number of an end.</summary>
    public int this[ChainEnd end] => end == ChainEnd.Left ? tiles.First!.Value.Left : tiles.Last!.Value.Right;

    public bool Takes(Tile tile) => IsEmpty || tile.Has(this[ChainEnd.Left]) || tile.Has(this[ChainEnd.Right]);

    /// <returns>Whether it fits there.</returns>
    public bool Lay(Tile tile, ChainEnd end)
    {
        if (IsEmpty)
        {
            tiles.AddFirst((tile.High, tile.Low));
            return true;
        }
        var open = this[end];
        if (!tile.Has(open))
            return false;
        if (end == ChainEnd.Left)
            tiles.AddFirst((tile.Beside(open), open));
        else
            tiles.AddLast((open, tile.Beside(open)));
        return true;
    }

    public void Clear() => tiles.Clear();
}
