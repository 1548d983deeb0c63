using Quorzel.NewEdge.GameState;

namespace Quorzel;

/// <summary>Shows something as long as a seat is to move.</summary>
sealed class SetActiveOnPlayerTurn : EngineStateBehaviour
{
    /// <summary>The screen seat.</summary>
    public int playerUiIndex;
    public SceneObject? toSetActive;

    /// <summary>There may be no turn at all any more, or several seats may be asked at once.</summary>
    [KeyChangeEvent("change:gs:hs:player_turn", "change:gs:state")]
    public void SetActive() =>
        toSetActive
            .OrNull()
            ?.SetActive(
                GameStore.Exists(["num_players", "hs.player_turn"])
                    && !GameStore.IsFinished()
                    && !GameStore.InState("paused")
                    && GameStore.GetCurrentPlayerTurnIndex == GameStore.MapIndexToRealIndex(playerUiIndex)
            );

    protected override void Restore()
    {
        base.Restore();
        SetActive();
    }
}
