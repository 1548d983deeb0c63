using System.Diagnostics.CodeAnalysis;

namespace Quorzel;

/// <param name="name">Of its picture.</param>
/// <param name="text">What is typed for it.</param>
public sealed record EmojiData(string name, string text)
{
    public string richText => $"<sprite name=\"{name}\">";
}

/// <summary>Finds the emoji that have pictures of our own. All others are drawn as the font has them.</summary>
public static class EmojiEngine
{
    const string List = "TextSprites/Emojis";

    static readonly PerRun<List<EmojiData>> emojis = new(Read);

    /// <summary>The longest one that begins there, with the character behind it that only chooses its style.</summary>
    public static bool TryFindNextEmojiInText(string text, int startIndex, [NotNullWhen(true)] out EmojiData? emoji)
    {
        emoji = emojis.Value.Find(known => string.CompareOrdinal(text, startIndex, known.text, 0, known.text.Length) == 0);
        if (emoji is null)
            return false;
        var end = startIndex + emoji.text.Length;
        if (end < text.Length && text[end] is >= '\uFE00' and <= '\uFE0F')
            emoji = emoji with { text = emoji.text + text[end] };
        return true;
    }

    static List<EmojiData> Read()
    {
        var names = Resources.Load<TextFile>(List) is { } file ? Json.Read<Dictionary<string, string>>(file.Text) : null;
        return [.. (names ?? []).Select(entry => new EmojiData(entry.Key, entry.Value)).OrderByDescending(emoji => emoji.text.Length)];
    }
}
