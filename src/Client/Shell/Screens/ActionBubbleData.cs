namespace Quorzel;

/// <summary>What a speech bubble at a seat says.</summary>
public sealed class ActionBubbleData
{
    /// <summary>The text, or the picture's key.</summary>
    public string content = "";

    /// <summary>The real seat of the speaker.</summary>
    public int player;

    /// <summary>"text", "image", or anything else for a text with a picture.</summary>
    public string type = "text";

    /// <summary>Seconds for which it is fully visible.</summary>
    public float duration;

    /// <summary>The picture's key beside a text; "-1" for none.</summary>
    public string additionalContent = "";
}
