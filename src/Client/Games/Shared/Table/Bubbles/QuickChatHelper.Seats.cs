namespace Quorzel;

public static partial class QuickChatHelper
{
    /// <summary>The tag of the place where a player is seen.</summary>
    /// <param name="playerIndex">A real seat.</param>
    public static string ResolveSeatReference(int playerIndex)
    {
        if (GameStore.InState("after_hands"))
            return $"SummaryPlayer{playerIndex}";
        return GameStore.IAmPlaying() && playerIndex == GameStore.GetMyIndex()
            ? "Player0Playing"
            : $"Player{GameStore.MapIndexToUIIndex(playerIndex)}";
    }
}
