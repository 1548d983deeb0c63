namespace Quorzel.Models;

/// <summary>A way in which an artificial partner can play.</summary>
public class AiCharacterOption
{
    public string? value;

    /// <summary>The translation term of its name.</summary>
    public string? term;

    /// <summary>The key that the value is sent under.</summary>
    public string? type;
    public bool is_default;
}
