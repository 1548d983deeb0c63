/*
 * Shows the sum of the melds in the hand beside a button whose action the caller of Build
 * supplies. Build makes the labels and the button and hands them to the component, and Change
 * writes the current game's numbers and label into them on each of the listed events.
 */
using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>What the melds in the player's hand add up to, and the button that lays them down.</summary>
public sealed class SumUI : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:hs:stacks"];

    public required Label Total { get; init; }
    public required SceneObject GoDownButton { get; init; }
    public required Label GoDownText { get; init; }

    /// <summary>For the tables of the games that lay melds down.</summary>
    public static SceneObject Build(Action goDown)
    {
        var total = Theme.Headline2.Label(Theme.BrassLight);
        total.Wraps = false;
        var text = Theme.ButtonM.Label(Theme.Ivory);
        var button = new GenericButton("GoDownButton")
        {
            Surface = Theme.Buttons.Green,
            Height = Theme.ButtonHeight.Small,
            Clicked = { goDown },
            Children = { new Words("GoDownText", text) },
        };
        var panel = new Row("Panel", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.BetweenTargets, 8),
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { new Words("Total", total), button },
        };
        // The component sits on the outer object and the panel is its first child. Change hides
        // only that child, reached by its index, so the panel has to stay first.
        return new SceneObject("Sum")
        {
            Components =
            {
                new SumUI
                {
                    Total = total,
                    GoDownButton = button,
                    GoDownText = text,
                },
            },
            Children = { panel },
        };
    }

    public override void Change()
    {
        // Without a game there is nothing to read, and the panel stays as it was.
        if (GameStore.gameModule is not { } game)
            return;
        // Whoever watches may sit down.
        Object.Children[0].SetActive(GameStore.IAmPlaying() && GameStore.InState("in_hand"));
        var sum = game.GetGroupsSum().ToString(CultureInfo.InvariantCulture);
        Total.Text = game is MeldGame { AsksForSum: true } ? string.Create(CultureInfo.InvariantCulture, $"{sum}/{game.SumNeeded()}") : sum;
        var isConcan = game.CanConcan();
        // Where the game has MustConcan set, being able to go down is not enough: CanConcan must
        // hold as well. Elsewhere CanGoDown decides alone.
        GoDownButton.SetActive(game.CanGoDown() && (isConcan || !game.MustConcan));
        // Concan takes precedence over a full hand when both are possible.
        GoDownText.Text = I18n.T(
            isConcan ? "ingame.concan.concan"
            : game.CanHand() ? "in_game.hand.hand"
            : "in_game.hand.go_down"
        );
    }
}
