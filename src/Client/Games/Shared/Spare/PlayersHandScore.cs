namespace Quorzel;

/// <summary>Shows what players have scored in a hand, only while it is played.</summary>
public sealed class PlayersHandScore : StateWidget
{
    static readonly PerRun<PlayersHandScore?> current = new(() => null);

    protected override string[] events { get; } = ["change:gs", "change:gs:state"];

    [ReturnsAlive]
    public static PlayersHandScore? ins => current.Value.OrNull();

    /// <summary>Of the bottom seat, as a watcher and as its player sees it.</summary>
    public SceneObject? player0Score { get; set; }

    public SceneObject? player0ScorePlaying { get; set; }

    /// <summary>By place; the first is set to that of the bottom seat.</summary>
    public SceneObject?[] otherPlayersScores { get; set; } = [];

    public override void Change() => EnableScores();

    public void EnableScores()
    {
        foreach (var score in otherPlayersScores)
            SetActive(score, GameStore.InState("in_hand"));
    }

    public static void SetActive(SceneObject? widget, bool active) => widget.OrNull()?.SetActive(active);

    protected override void WhenCreated() => current.Value = this;

    protected override void WhenEnabled()
    {
        if (otherPlayersScores.Length > 0)
            otherPlayersScores[0] = GameStore.IAmPlaying() ? player0ScorePlaying : player0Score;
        base.WhenEnabled();
    }
}
