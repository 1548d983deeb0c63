namespace Quorzel;

/// <summary>How many tokens may be sent: the sender pays a share of them besides.</summary>
/// <param name="Commission">0.1 for ten per cent.</param>
readonly record struct TransferLimits(double Commission, int Balance, int LeastAllowed)
{
    const int Step = 10;

    /// <summary>What costs less than a token is not sent.</summary>
    int Unit => Commission > 0 ? (int)Math.Ceiling(1 / Commission) : 1;

    public int Least => Math.Max(Unit, LeastAllowed);

    /// <summary>Less than the least if the balance does not reach for that.</summary>
    public int Most => (int)(Unit * Math.Floor(Balance / (1 + Commission) / Unit));

    public bool Allow(int amount) => amount >= Least && amount <= Most;

    public int CostOf(int amount) => (int)Math.Round(amount * Commission);

    /// <summary>The nearest amount that may be sent, in round numbers if that is possible.</summary>
    public int Fit(int amount)
    {
        var fitting = Math.Clamp(amount, Least, Math.Max(Least, Most));
        var round = fitting / Step * Step;
        return Allow(round) ? round : fitting;
    }
}
