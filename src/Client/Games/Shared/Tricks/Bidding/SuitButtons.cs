/*
 * Lays out four suit buttons in two columns and reports the chosen one through a callback. Paper
 * is the surface that each SuitButton takes.
 */
using Quorzel.Interface;

namespace Quorzel;

/// <summary>The four suits, for popups that ask for one.</summary>
static class SuitButtons
{
    const int Columns = 2;
    const float ButtonHeight = 152,
        SuitSize = 92;

    public static readonly Surface Paper = new(Theme.CardPaper, Theme.Ink) { Shadow = Theme.Rest };

    /// <param name="choose">Gets a suit as the state counts them.</param>
    public static SceneObject Build(Action<int> choose)
    {
        // Two cells and the gap between them fill the popup's room exactly.
        var width = (TablePopup.Room - TablePopup.Gap) / Columns;
        var suits = new SceneObject("Suits")
        {
            Components =
            {
                new GridGroup
                {
                    CellSize = new(width, ButtonHeight),
                    Spacing = new(TablePopup.Gap),
                    Limit = GridLimit.Columns,
                    LimitCount = Columns,
                },
            },
        };
        for (var suit = 0; suit < 4; suit++)
        {
            // The loop has one variable for all rounds; without this copy each button would pass
            // 4.
            var chosen = suit;
            suits.Children.Add(new SuitButton(suit, SuitSize) { Clicked = { () => choose(chosen) } });
        }
        return suits;
    }
}
