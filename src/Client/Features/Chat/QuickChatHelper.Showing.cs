namespace Quorzel;

/// <summary>What players say at the table with prepared phrases and emotes.</summary>
public static partial class QuickChatHelper
{
    /// <summary>The message was sent at the table on display.</summary>
    public static bool ShouldRenderQuickMessage(long gameID) => GameStore.GameID == gameID;

    public static bool ShouldRenderEmote(long gameID, string emoteName) => ShouldRenderQuickMessage(gameID);
}
