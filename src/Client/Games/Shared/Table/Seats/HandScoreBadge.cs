namespace Quorzel;

/// <summary>What a seat has gained in this hand so far, coloured by how that goes.</summary>
abstract class HandScoreBadge : StateWidget
{
    protected override string[] events { get; } =
    [
        "change:gs",
        "change:gs:hs",
        "change:gs:hs:estimations",
        "change:gs:hs:num_eaten",
        "change:gs:hs:scores",
        "change:gs:hs:bids",
        "change:gs:eats",
        "change:gs:hs:num_eaten_hearts",
        "change:gs:hs:queen_eater",
        "change:gs:hs:diamonds_10_eater",
        "change:gs:hs:has_eaten",
        "change:gs:state",
        "change:gs:scores",
        "change:gs:hs:stacks",
        "change:gs:score",
        "change:gs:time_score",
    ];

    /// <summary>The screen seat.</summary>
    public int Index { get; set; }

    bool hasShown;

    public override void Change()
    {
        // Nothing is gained meanwhile, and the state no longer says what the pause has interrupted.
        if (hasShown && GameStore.InState("paused"))
            return;
        hasShown = true;
        // The points of a race are those of the whole game.
        var isCounting =
            GameStore.InState(["in_hand", "estimation", "paused"])
            || (GameStore.InState("after_hands") && GameStore.gameModule is { TakesTurns: false });
        var seat = isCounting && GameStore.Exists("num_players") ? GameStore.MapIndexToRealIndex(Index) : -1;
        var score = seat < 0 ? null : GameStore.gameModule?.PlayerHandScore(seat);
        // Before the play, estimates are told as they are made. A pause may have interrupted that.
        if (seat < 0 || (score is null && GameStore.InState(["estimation", "paused"])))
            Show("-", null);
        else
            Show(score?["score"].ToText() ?? "0", score?["state"].ToText() ?? "");
    }

    /// <param name="value">The text.</param>
    /// <param name="state">"winning", "losing" or anything else; none between hands.</param>
    protected abstract void Show(string value, string? state);
}
