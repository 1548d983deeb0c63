namespace Quorzel.Models;

public class QuickChatPhraseModel
{
    public int id;

    /// <summary>The phrase or its translation term.</summary>
    public string? content;
    public string? country;
    public bool zorva_only;

    public QuickChatPhraseModel Clone() => (QuickChatPhraseModel)MemberwiseClone();
}
