namespace Quorzel;

/// <summary>What the player is to pick on the table. All else is dimmed meanwhile.</summary>
sealed class DealChoice
{
    /// <summary>Says what to pick.</summary>
    public required string Term { get; init; }

    /// <summary>The card that is played, by its value.</summary>
    public required int Card { get; init; }

    public Func<DealSet, bool> MayPickSet { get; init; } = static _ => false;

    public Action<DealSet> SetPicked { get; init; } = static _ => { };

    /// <summary>By their real seats.</summary>
    public Func<int, bool> MayPickPlayer { get; init; } = static _ => false;

    /// <summary>Sets show what rent they bring.</summary>
    public bool ShowsRents { get; init; }

    /// <summary>The server does not wait for it: a press beside it puts the card back.</summary>
    public bool CanCancel { get; init; }
}
