using System.Globalization;
using System.Text.RegularExpressions;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Phrases and emoji that older clients send as a code, such as ":quorzel-texts-3:".</summary>
static partial class QuickChatCode
{
    /// <summary>What lists show of a message. Any other than a code is shown as it is.</summary>
    public static string ToText(string message)
    {
        if (Code().Match(message) is not { Success: true } code)
            return message;
        var phrase = code.Groups[1].Value == "texts" && int.TryParse(code.Groups[2].Value, CultureInfo.InvariantCulture, out var number)
            ? LocalConsts.msgs["texts"]!.ElementAtOrDefault(number)
            : null;
        return I18n.T((string?)phrase ?? "chat.sticker", applyRTL: false);
    }

    [GeneratedRegex("^:quorzel-(emojis|texts)-([0-9]+):$")]
    private static partial Regex Code();
}
