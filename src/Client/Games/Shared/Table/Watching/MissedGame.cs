namespace Quorzel;

/// <summary>Tells whoever comes too late to his game in a competition why he only watches it.</summary>
sealed class MissedGame : StateWidget
{
    const string Popup = "competition_game_missed";

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:players_info"];

    /// <summary>The last game of which the player knows how it began.</summary>
    long? known;

    public override void Change()
    {
        if (known == GameStore.GameID || !GameStore.IsTableOnScreen())
            return;
        // Whoever leaves it himself needs no explanation.
        if (GameStore.IAmPlaying())
            known = GameStore.GameID;
        if (!GameStore.IsMissingGame())
            return;
        known = GameStore.GameID;
        Confirmation.Ask(
            Popup,
            "competition.game.missed.title",
            "competition.game.missed",
            ("competition.game.missed.back", GamesHelper.LeaveGame),
            ("competition.game.missed.watch", null)
        );
    }
}
