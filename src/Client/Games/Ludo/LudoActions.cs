using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>What a player may ask for.</summary>
static class LudoActions
{
    public static void RollDice() => Send(new() { ["action"] = "roll" });

    public static void MovePawn(int pawn_id, int dice_val) =>
        Send(
            new()
            {
                ["action"] = "move_pawn",
                ["id"] = pawn_id,
                ["dice_value"] = dice_val,
            }
        );

    static void Send(JObject action) => GameStore.UpdateGameState(action);
}
