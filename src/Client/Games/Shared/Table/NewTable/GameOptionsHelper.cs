using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The options that several screens share.</summary>
public static class GameOptionsHelper
{
    public const string GameOptionsKey = "game_options",
        CloseDoubledCards = "close_doubled_cards",
        DirectMode = "direct_mode",
        FinalScore = "final_score";

    static readonly int[] brazilianScores = [2000, 1000];

    /// <summary>Adds nothing for any other game.</summary>
    public static void SetupBrazilianOptions(
        Action<JToken, string> callback,
        string gameName,
        SceneObject optionContainer,
        int siblingIndex,
        bool useTextMesh
    )
    {
        if (gameName != "Brazilian")
            return;
        SetupBrazilianDirect(callback, optionContainer, siblingIndex, useTextMesh);
        SetupBrazilianFinalScore(callback, optionContainer, siblingIndex, useTextMesh);
    }

    public static GameOption SetupBrazilianDirect(
        Action<JToken, string> callback,
        SceneObject optionContainer,
        int siblingIndex,
        bool useTextMesh
    )
    {
        var option = new GameOption(DirectMode, optionContainer, siblingIndex, useTextMesh: useTextMesh);
        option.SetupSegmented(
            [I18n.T("game_option.direct_mode.direct"), I18n.T("game_option.direct_mode.indirect")],
            static index => index == 0,
            callback,
            save: true,
            startIndex: SignedIn.Settings is { brazilian_default_direct: true } ? 0 : 1
        );
        return option;
    }

    public static GameOption SetupBrazilianFinalScore(
        Action<JToken, string> callback,
        SceneObject optionContainer,
        int siblingIndex,
        bool useTextMesh
    )
    {
        var option = new GameOption(
            FinalScore,
            optionContainer,
            siblingIndex + 1,
            useTextMesh: useTextMesh,
            overrideTerm: "create_game.final_score"
        );
        option.SetupSegmented(
            [.. brazilianScores.Select(score => $"{score}")],
            static index => brazilianScores[index],
            callback,
            save: true,
            startIndex: 1
        );
        return option;
    }

    /// <param name="source">The screen, which says once that the option is new.</param>
    public static GameOption SetupCloseDoubledCards(
        Action<JToken, string> callback,
        SceneObject optionContainer,
        int siblingIndex,
        string source,
        bool useTextMesh
    )
    {
        var option = new GameOption(CloseDoubledCards, optionContainer, siblingIndex, source, useTextMesh);
        option.SetupToggle(save: true, SignedIn.Settings is { trix_close_doubled_cards_by_default: true }, callback);
        return option;
    }
}
