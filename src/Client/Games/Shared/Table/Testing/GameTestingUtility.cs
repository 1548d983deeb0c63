using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.GameTestingUtility>("GameTestingUtility")]

namespace Quorzel;

/// <summary>For testers: leads to the tools that fit the game's state.</summary>
sealed class GameTestingUtility : Component, ITemplate
{
    const string Menu = "testing_utility";

    public required Button setResultButton { get; init; }
    public required Button chooseCardsButton { get; init; }
    public required Button moveCardsButton { get; init; }

    public static SceneObject Build()
    {
        var (result, cards, stacks) = (
            Tool("SetResult", "testing.result", OpenSetResultPopUp),
            Tool("ChooseCards", "testing.cards", OpenChooseCardsPopUp),
            Tool("MoveCards", "testing.stacks", OpenStacksPopUp)
        );
        return new PopupPanel("GameTestingUtility", "log")
        {
            Components =
            {
                new GameTestingUtility
                {
                    setResultButton = result.Button,
                    chooseCardsButton = cards.Button,
                    moveCardsButton = stacks.Button,
                },
            },
            Children = { PopupPanel.Header("testing.title"), result, cards, stacks },
        };
    }

    public static void OpenMainMenuPopUp() => PopupsScheduler.Show(new BasePopup(Menu) { TemplatePath = "GameTestingUtility" });

    public static void OpenChooseCardsPopUp() => Open("games_cards_testing", "GamesCardsTesting");

    public static void OpenSetResultPopUp() => Open("game_result_testing", "GameResultTesting");

    public static void OpenStacksPopUp() => Open("select_cards_testing", "SelectCardsPopUp");

    public static void CloseTestingUtility() => PopupsScheduler.Dismiss(Menu);

    protected override void WhenEnabled()
    {
        var isWaiting = GameStore.InState("new_game");
        setResultButton.Interactable = !isWaiting;
        chooseCardsButton.Interactable = isWaiting && GameStore.gameModule is { DealsCards: true };
        moveCardsButton.Interactable = GameStore.Exists("hs.stacks");
    }

    static GenericButton Tool(string name, string term, Action open) =>
        new(name)
        {
            Surface = Theme.Buttons.SolidGrey,
            Term = term,
            Clicked = { open },
        };

    static void Open(string id, string template)
    {
        CloseTestingUtility();
        PopupsScheduler.Show(new BasePopup(id) { TemplatePath = template });
    }
}
