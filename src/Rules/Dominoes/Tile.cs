namespace Quorzel.Rules.Dominoes;

/// <summary>A tile by its two numbers of pips, the lower first. Messages count them from 0-0, 0-1 on to 6-6.</summary>
public readonly record struct Tile(int Low, int High)
{
    public const int MostPips = 6;

    public static IReadOnlyList<Tile> All { get; } =
    [.. Enumerable.Range(0, MostPips + 1).SelectMany(low => Enumerable.Range(low, MostPips + 1 - low).Select(high => new Tile(low, high)))];

    public int Value => Low * (2 * MostPips + 3 - Low) / 2 + High - Low;

    public int Pips => Low + High;

    public bool IsDouble => Low == High;

    public bool Has(int pips) => Low == pips || High == pips;

    /// <summary>The number at the other end.</summary>
    public int Beside(int pips) => Low == pips ? High : Low;
}
