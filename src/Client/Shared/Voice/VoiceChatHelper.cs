namespace Quorzel;

/// <summary>Talking at the table, which the desktop does not have.</summary>
public static partial class VoiceChatHelper
{
    /// <summary>Whatever leads to a table for talking hides while it is not.</summary>
    public static bool IsOffered => false;

    public static bool PlayingInVoiceChatGame() => false;
}
