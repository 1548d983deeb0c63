using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Shows the dice of a turn beside whoever has thrown them.</summary>
public sealed class LudoUIController : TableUIController
{
    protected override string[] events { get; } =
    ["change:gs", "change:gs:hand_state", "change:gs:state", "change:gs:hs:player_turn", "change:gs:dices"];

    /// <summary>One for each screen seat, and behind them the player's own.</summary>
    internal IReadOnlyList<StackedDicesController> playersDicesStack { get; init; } = [];

    /// <summary>The screen seat that is to move, or -1.</summary>
    public int currentTurnIndex { get; private set; } = -1;

    public override void Change()
    {
        base.Change();
        UpdateStackedDices();
    }

    public void UpdateStackedDices()
    {
        var seat = (int)GameStore.Read("hs.player_turn", -1);
        currentTurnIndex = seat < 0 ? -1 : GameStore.MapIndexToUIIndex(seat);
        var thrown = GameStore.Read("dices") as JArray ?? [];
        var shown =
            thrown.Count == 0 ? -1
            : currentTurnIndex == 0 && GameStore.IAmPlaying() ? playersDicesStack.Count - 1
            : currentTurnIndex;
        for (var stack = 0; stack < playersDicesStack.Count; stack++)
        {
            if (stack == shown)
                playersDicesStack[stack].UpdateDices([.. thrown.Select(die => (int)die)]);
            else
                playersDicesStack[stack].HideAll();
        }
    }
}
