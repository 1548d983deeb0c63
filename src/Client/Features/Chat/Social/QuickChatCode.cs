using System.Globalization;
using System.Text.RegularExpressions;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Phrases and emoji that older clients send as a code, such as ":quorzel-texts-3:".</summary>
static partial class QuickChatCode
{
    /// <summary>By number. Each has a picture of its own.</summary>
    static readonly string[] emojis = ["😊", "😢", "😆", "😠", "😕"];

    /// <summary>What players read of a message. Any other than a code is shown as it is.</summary>
    public static string ToText(string message)
    {
        if (Code().Match(message) is not { Success: true } code)
            return message;
        var number = int.TryParse(code.Groups[2].Value, CultureInfo.InvariantCulture, out var known) ? known : -1;
        return code.Groups[1].Value == "emojis" && emojis.ElementAtOrDefault(number) is { } emoji
            ? emoji
            : I18n.T(
                (code.Groups[1].Value == "texts" ? (string?)LocalConsts.msgs["texts"]!.ElementAtOrDefault(number) : null) ?? "chat.sticker",
                applyRTL: false
            );
    }

    [GeneratedRegex("^:quorzel-(emojis|texts)-([0-9]+):$")]
    private static partial Regex Code();
}
