namespace Quorzel;

/// <summary>Talking at the table, which the desktop does not have.</summary>
public static partial class VoiceChatHelper
{
    public static bool PlayingInVoiceChatGame() => false;
}
