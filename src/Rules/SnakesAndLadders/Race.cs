namespace Quorzel.Rules.SnakesAndLadders;

/// <param name="Affected">The seats that it still concerns. It ends with the next move of the last of them.</param>
public sealed record ActivePowerUp(PowerUpKind Kind, int Owner, List<int> Affected);

/// <param name="Ride">What the walk ended on, if that sent the pawn somewhere.</param>
public readonly record struct Walk(int From, int To, Obstacle? Ride)
{
    public int End => Ride?.To ?? To;
}

/// <summary>Who stands where, who holds which power-ups, and which are in force.</summary>
public sealed class Race
{
    public const int Slots = 2,
        MostInBox = 3;

    static readonly PowerUpKind[] kinds = Enum.GetValues<PowerUpKind>();

    readonly int[] positions;

    public Race(Plan plan, int players, Random random)
    {
        Plan = plan;
        positions = new int[players];
        Held = [.. Enumerable.Range(0, players).Select(_ => new List<PowerUpKind>())];
        Boxes = plan
            .Obstacles.Where(obstacle => obstacle.Kind == ObstacleKind.LootBox)
            .ToDictionary(box => box.From, _ => random.GetItems(kinds, random.Next(1, MostInBox + 1)).Distinct().ToList());
    }

    public Plan Plan { get; }

    public IReadOnlyList<int> Positions => positions;

    public IReadOnlyList<List<PowerUpKind>> Held { get; }

    /// <summary>What is left in the boxes, by their blocks.</summary>
    public IReadOnlyDictionary<int, List<PowerUpKind>> Boxes { get; }

    public List<ActivePowerUp> Active { get; } = [];

    public bool Affects(PowerUpKind kind, int seat) => Active.Exists(power => power.Kind == kind && power.Affected.Contains(seat));

    public bool MayActivate(int seat, PowerUpKind kind) => !Active.Exists(power => power.Kind == kind && power.Owner == seat);

    /// <summary>Where a seat would get; null if it has to pass, as the last block must be reached exactly.</summary>
    /// <param name="isThrown">And not chosen.</param>
    public Walk? Foresee(int seat, int steps, bool isThrown = true)
    {
        var from = positions[seat];
        if (isThrown && Affects(PowerUpKind.DoubleRollValue, seat))
            steps *= 2;
        var to = Affects(PowerUpKind.Reverse, seat) ? from - steps : from + steps;
        if (to < 1 || to > Plan.Count)
            return null;
        var ride =
            Plan.On(to) is { Kind: not ObstacleKind.LootBox } obstacle && !IsSpared(seat, obstacle.Kind) ? obstacle : (Obstacle?)null;
        return new(from, to, ride);
    }

    public void Play(int seat, Walk walk) => positions[seat] = walk.End;

    /// <summary>What a seat may take from the box on which it stands.</summary>
    public IReadOnlyList<PowerUpKind> Offer(int seat) =>
        Held[seat].Count < Slots && Boxes.TryGetValue(positions[seat], out var box) ? box : [];

    public void Take(int seat, int index)
    {
        var box = Boxes[positions[seat]];
        Held[seat].Add(box[index]);
        box.RemoveAt(index);
    }

    public void Activate(int seat, int slot)
    {
        var kind = Held[seat][slot];
        Held[seat].RemoveAt(slot);
        var others = Enumerable.Range(0, positions.Length).Where(other => other != seat).ToList();
        switch (kind)
        {
            case PowerUpKind.SwitchPlayers:
                Switch();
                break;
            case PowerUpKind.DestroyPowerUps:
                foreach (var other in others)
                    Held[other].Clear();
                break;
            case PowerUpKind.FreezeLadders or PowerUpKind.Reverse:
                Active.Add(new(kind, seat, others));
                break;
            default:
                Active.Add(new(kind, seat, [seat]));
                break;
        }
    }

    /// <summary>The power-ups that end with a move of that seat.</summary>
    public IEnumerable<ActivePowerUp> EndingWith(int seat) => Active.Where(power => power.Affected is [var last] && last == seat);

    /// <summary>The seat has moved, or had to pass.</summary>
    public void Expire(int seat)
    {
        foreach (var power in Active)
            power.Affected.Remove(seat);
        Active.RemoveAll(power => power.Affected.Count == 0);
    }

    void Switch()
    {
        var places = positions.Order().ToArray();
        var ranks = Enumerable.Range(0, positions.Length).OrderBy(seat => positions[seat]).ToArray();
        for (var rank = 0; rank < ranks.Length; rank++)
            positions[ranks[rank]] = places[^(rank + 1)];
    }

    bool IsSpared(int seat, ObstacleKind kind) =>
        kind switch
        {
            ObstacleKind.Snake or ObstacleKind.Spike or ObstacleKind.Trap => Affects(PowerUpKind.Shield, seat),
            ObstacleKind.Ladder => Affects(PowerUpKind.FreezeLadders, seat),
            _ => false,
        };
}
