using Newtonsoft.Json.Linq;
using Quorzel.NewEdge.GameState;

namespace Quorzel;

/// <summary>Shows something as long as a seat is to move.</summary>
sealed class SetActiveOnPlayerTurn : EngineStateBehaviour
{
    /// <summary>The screen seat.</summary>
    public int playerUiIndex;
    public SceneObject? toSetActive;

    [KeyChangeEvent("change:gs:hs:player_turn", ReadKey = "hs.player_turn")]
    public void SetActive(int playerTurn) =>
        toSetActive.OrNull()?.SetActive(GameStore.Exists("num_players") && playerTurn == GameStore.MapIndexToRealIndex(playerUiIndex));

    /// <summary>There may be no turn at all any more.</summary>
    [KeyChangeEvent("change:gs:state")]
    public void SetActive() => SetActive(GameStore.Read("hs.player_turn") is JValue { Type: JTokenType.Integer } seat ? (int)seat : -1);

    protected override void Restore()
    {
        base.Restore();
        SetActive();
    }
}
