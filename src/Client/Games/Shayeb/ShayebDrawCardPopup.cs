/*
 * Shows the hand to draw from as rows of closed cards and sends the draw when one is pressed.
 * Build creates the empty popup; WhenEnabled rebuilds the rows at each opening, since the hand may
 * have changed.
 */
using System.Globalization;
using Quorzel.Interface;

[assembly: Template<Quorzel.ShayebDrawCardPopup>("Prefabs/Popups/Games/Shayeb/DrawCard")]

namespace Quorzel;

/// <summary>The closed hand from which the player has to draw: which of the cards it is, the server decides.</summary>
sealed class ShayebDrawCardPopup : Component, ITemplate
{
    const int InRow = 7;
    const float CardWidth = 108,
        BetweenCards = 68;

    SceneObject cards = null!;
    Label owner = null!;

    public static SceneObject Build()
    {
        var popup = new ShayebDrawCardPopup { owner = Theme.Title1.Label(Theme.Ivory) };
        popup.owner.Wraps = false;
        popup.cards = new Column("Cards", Theme.Space.BetweenTargets, Alignment.UpperCenter);
        return QuestionPopup.Build("DrawCard", "in_game.shayeb.draw_from", popup, new Words("Owner", popup.owner), popup.cards);
    }

    protected override void WhenEnabled()
    {
        // Whoever gets here has reached the second part, so GetCurrentLB of Shayeb stops showing
        // the explanation of the first.
        StorageHelper.ES3_Save(StorageHelper.ShayebDiscardPhaseKey, true);
        // Works on a copy, because destroying rows may alter Children during the loop.
        foreach (var row in cards.Children.ToArray())
            row.DestroyNow();
        // Without a seat to draw from there is nothing to show, so the draw is sent at once.
        if ((int?)GameStore.Read("draw_from") is not { } seat)
        {
            DrawCard();
            return;
        }
        RunTimeTextFixer.Fix(owner, GameStore.GetPlayer(seat)?["login"].ToText() ?? "");
        // Sixteen cards give rows of 7, 7 and 2.
        for (var left = GameStore.GetStack(string.Create(CultureInfo.InvariantCulture, $"stack_p_{seat}")).Count; left > 0; left -= InRow)
            cards.Children.Add(Row(Math.Min(left, InRow)));
    }

    void DrawCard()
    {
        ShayebActions.TakeCard();
        Object.SetActive(false);
    }

    SceneObject Row(int count)
    {
        // The spacing is 68 - 108 = -40, so cards overlap and seven take 108 + 6 * 68 = 516.
        var row = new SceneObject("Row")
        {
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = BetweenCards - CardWidth },
            },
        };
        for (var card = 0; card < count; card++)
            row.Children.Add(new CardButton(CardWidth, CardButton.Closed) { Clicked = { DrawCard } });
        return row;
    }
}
