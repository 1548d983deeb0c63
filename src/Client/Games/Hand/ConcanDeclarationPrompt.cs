using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.ConcanDeclarationPrompt>("Prefabs/Popups/Games/Concan/ConcanDeclarationPrompt")]

namespace Quorzel;

/// <summary>Asks the player, on the first turn of the last round, whether to try for a concan. The hand stays in sight.</summary>
sealed class ConcanDeclarationPrompt : Component, ITemplate
{
    public static SceneObject Build()
    {
        // A table that teaches the game offers only one way.
        var isLesson = GamesHelper.IsHandgameFtue();
        var prompt = new ConcanDeclarationPrompt();
        var yes = new GenericButton("Yes")
        {
            Surface = Theme.Buttons.Green,
            Term = isLesson ? "FTUE.activate_concan_button" : "games.concan.declare.yes",
            Clicked = { prompt.Declare },
        };
        var no = new GenericButton("No")
        {
            Term = "games.concan.declare.no",
            Object = { ActiveSelf = !isLesson },
            Clicked = { prompt.Pass },
        };
        return QuestionPopup.Build(
            nameof(ConcanDeclarationPrompt),
            isLesson ? "FTUE.activate_concan_header" : "games.concan.declare",
            prompt,
            TablePopup.Text("games.concan.declare.meaning"),
            yes,
            no
        );
    }

    void Declare() => Answer("concan_declaration");

    void Pass() => Answer("concan_pass");

    void Answer(string action)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = action });
        Object.SetActive(false);
    }
}
