using System.Text;

namespace Quorzel;

public static class EmojisHandler
{
    /// <summary>Puts pictures in place of emoji, for a rich label.</summary>
    public static string RenderEmojis(string content)
    {
        var shown = new StringBuilder(content.Length);
        for (var i = 0; i < content.Length; )
        {
            if (EmojiEngine.TryFindNextEmojiInText(content, i, out var emoji))
            {
                shown.Append(emoji.richText);
                i += emoji.text.Length;
            }
            else
            {
                shown.Append(content[i++]);
            }
        }
        return shown.ToString();
    }
}
