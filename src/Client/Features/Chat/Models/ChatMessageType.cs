namespace Quorzel;

/// <summary>What players send. At the table, phrases and emotes are seen but not kept.</summary>
public enum ChatMessageType
{
    TEXT,
    EMOTE,
    QUICK_CHAT,
    GAME_EMOTE,
    IMAGE,
    VOICE,
}
