using Quorzel.Interface;

[assembly: Template<Quorzel.GamesCardsTesting>("GamesCardsTesting")]

namespace Quorzel;

sealed partial class GamesCardsTesting : ITemplate
{
    public required SceneObject grid { get; init; }
    public required Label playerText { get; init; }
    public required Label cardsText { get; init; }
    public required Button startButton { get; init; }
    public required Button lastButton { get; init; }

    public static SceneObject Build()
    {
        var (cards, player, count) = (new CardGrid(), Theme.Title1.Label(Theme.Ivory), Theme.Body2.Label(Theme.Mist));
        var (next, start, last) = (
            Action("Next", Theme.Buttons.Blue, "testing.next"),
            Action("Start", Theme.Buttons.Green, "testing.deal"),
            Action("Last", Theme.Buttons.SolidGrey, "testing.deal_last")
        );
        var chooser = new GamesCardsTesting
        {
            grid = cards.Cards,
            playerText = player,
            cardsText = count,
            startButton = start.Button,
            lastButton = last.Button,
        };
        next.Clicked.Add(chooser.NextPlayer);
        start.Clicked.Add(chooser.Send);
        last.Clicked.Add(chooser.Send);
        return new PopupPanel("GamesCardsTesting", "log")
        {
            Components = { chooser },
            Children = { new Words("Player", player), new Words("Count", count), cards, PopupPanel.Buttons(next, start), last },
        };
    }

    static GenericButton Action(string name, Surface surface, string term) => new(name) { Surface = surface, Term = term };
}
