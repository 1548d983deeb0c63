using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The rows in which forms offer what a game lets its players choose.</summary>
public static class GameOptionsHelper
{
    /// <param name="callback">Told each value with its key, the first at once.</param>
    /// <param name="siblingIndex">Of the first row.</param>
    /// <param name="source">The form, which says once that a choice is new.</param>
    public static void Offer(
        IEnumerable<TableChoice> choices,
        Action<JToken, string> callback,
        SceneObject optionContainer,
        int siblingIndex,
        string source
    )
    {
        foreach (var choice in choices)
            Offer(choice, callback, optionContainer, siblingIndex++, source);
    }

    static void Offer(TableChoice choice, Action<JToken, string> callback, SceneObject optionContainer, int siblingIndex, string source)
    {
        var row = new GameOption(choice.Key, optionContainer, siblingIndex, choice.IsNew ? source : null, overrideTerm: choice.Term);
        if (choice.IsSwitch)
            row.SetupToggle(choice.IsRemembered, (bool)choice.Usual, callback);
        else
            row.SetupSegmented(
                [.. choice.Values.Select(choice.TextOf)],
                index => choice.Values[index],
                callback,
                choice.IsRemembered,
                choice.UsualIndex
            );
    }
}
