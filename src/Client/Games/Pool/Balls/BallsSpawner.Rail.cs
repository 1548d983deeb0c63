namespace Quorzel.Games.Pool;

// Potted balls wait for each other before they roll into the rack.
sealed partial class BallsSpawner
{
    const float RAIL_QUEUE_DELAY_S = 1,
        RAIL_QUEUE_DELAY_S_MOD = 0.1f;

    static readonly PerRun<Random> random = new(Randomness.Generator);

    /// <summary>In the order in which they were potted.</summary>
    readonly List<int> railQueueBallNumbers = [];

    int waiting;

    void SendToRail(int number)
    {
        var rank = railQueueBallNumbers.Count;
        railQueueBallNumbers.Add(number);
        waiting++;
        var delay = RAIL_QUEUE_DELAY_S * waiting * (1 + RAIL_QUEUE_DELAY_S_MOD * (2 * random.Value.NextSingle() - 1));
        StartRoutine(RollLater(number, rank, delay));
    }

    IEnumerator<Wait> RollLater(int number, int rank, double delay)
    {
        yield return Wait.Seconds(delay);
        waiting--;
        // It may have been taken back, or put there already.
        if (
            railQueueBallNumbers.Count > rank
            && railQueueBallNumbers[rank] == number
            && ballsControllers.TryGetValue(number, out var ball)
            && !ball.IsOnTable
        )
            ball.SetOnRail(rank, atOnce: false);
    }

    /// <summary>Shows the balls in the rack that the state has there.</summary>
    void SyncRail(IEnumerable<int> potted)
    {
        int[] numbers = [.. potted.Where(ball => ball != 0)];
        if (numbers.ToHashSet().SetEquals(railQueueBallNumbers))
            return;
        railQueueBallNumbers.Clear();
        foreach (var number in numbers)
        {
            Take(number).SetOnRail(railQueueBallNumbers.Count, atOnce: true);
            railQueueBallNumbers.Add(number);
        }
    }
}
