/*
 * Builds the popup for joining a game: a title above buttons for a casual game, a quick one and a
 * new table. One Build serves two template paths, which differ only in the case of a letter.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.PlayNowPopUp>("Games/PlayNowPopUp")]
[assembly: Template<Quorzel.PlayNowPopUp>("Games/PlayNowPopup")]

namespace Quorzel;

public sealed partial class PlayNowPopUp : ITemplate
{
    public static SceneObject Build()
    {
        var casual = new GenericButton("Casual") { Surface = Theme.Buttons.Green, Icon = "play", Term = "play_now.normal" };
        var quick = new GenericButton("Quick") { Surface = Theme.Buttons.Blue, Icon = "timer", Term = "One Round" };
        var create = new GenericButton("Create") { Surface = Theme.Buttons.Outline, Icon = "plus", Term = "home.create_game" };
        var title = PopupPanel.Line("Game", "games.game", Theme.Display3, Theme.BrassLight);
        return new PopupPanel("PlayNowPopUp", "games")
        {
            Components =
            {
                new PlayNowPopUp
                {
                    // WhenStarted needs these to add its listeners. It also replaces the terms
                    // given above to the title and the quick button by those for the chosen game.
                    casualGameButton = casual.Component,
                    quickGameButton = quick.Component,
                    createGameButton = create.Component,
                    buttonText = quick.Object.GetInChildren<LocalizedText>()!,
                    gameName = title.Get<LocalizedText>()!,
                },
            },
            Children = { title, casual, quick, create },
        };
    }
}
