namespace Quorzel.LocalServer.Tables.SnakesAndLadders;

/// <summary>Decides by dice who plays first. Players who have thrown the same throw again for the places between them.</summary>
sealed class SeatingThrow(int seats, Random random)
{
    public const int Nobody = -1;

    /// <summary>In the order of play. Those in one group are still to be told apart.</summary>
    List<int[]> groups =
    [
        [.. Enumerable.Range(0, seats)],
    ];

    /// <summary>What each seat has thrown last, or −1 if it had its place already.</summary>
    public int[] Dice { get; } = [.. Enumerable.Repeat(Nobody, seats)];

    public bool IsDecided => groups.Count == Dice.Length;

    /// <summary>The seats in the order of play, −1 for places that are still open.</summary>
    public IEnumerable<int> Order => groups.SelectMany(group => group.Length == 1 ? group : Enumerable.Repeat(Nobody, group.Length));

    public void Throw()
    {
        Array.Fill(Dice, Nobody);
        foreach (var seat in groups.Where(group => group.Length > 1).SelectMany(group => group))
            Dice[seat] = random.Next(1, 7);
        groups =
        [
            .. groups.SelectMany(group =>
                group.GroupBy(seat => Dice[seat]).OrderByDescending(thrown => thrown.Key).Select(thrown => thrown.ToArray())
            ),
        ];
    }
}
