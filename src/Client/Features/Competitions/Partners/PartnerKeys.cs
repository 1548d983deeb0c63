namespace Quorzel;

public static partial class StorageHelper
{
    /// <summary>How a computer partner is to bid.</summary>
    public static string AiCharacterData(string login) => $"ai_char_{login}_data";
}
