namespace Quorzel;

/// <summary>Shows the seats that a table has for as many players, for those who watch, and for those who talk.</summary>
sealed class GamePlayersUI : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:players_info"];

    /// <summary>The player's own seat, and the same as watchers see it.</summary>
    public required SceneObject playerArea { get; init; }
    public required SceneObject player0 { get; init; }

    public SceneObject? playingAreaVoiceChat { get; init; }

    /// <summary>At the sides.</summary>
    public SceneObject? player1 { get; init; }
    public SceneObject? player3 { get; init; }

    public override void Change()
    {
        var (isSeated, isForFour) = (GameStore.IAmPlaying(), (int)GameStore.Read("num_players", 0) == 4);
        player0.SetActive(!isSeated);
        playerArea.SetActive(isSeated);
        player1.OrNull()?.SetActive(isForFour);
        player3.OrNull()?.SetActive(isForFour);
        playingAreaVoiceChat.OrNull()?.SetActive((bool)GameStore.Read("voice_chat", false));
    }
}
