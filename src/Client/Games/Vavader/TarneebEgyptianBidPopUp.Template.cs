/*
 * Builds the popup for bids of a level and a suit: a row of suits, a grid of levels with the pass
 * button, and a row with call and double. The same button objects go to the grids, which show
 * them, and to the component, which listens to them and switches them on and off. The two
 * selectors start out hidden on the first suit and the first level, and the component moves them
 * from there.
 */
using System.Globalization;
using Quorzel.Interface;

[assembly: Template<Quorzel.TarneebEgyptianBidPopUp>("Prefabs/Popups/Games/TarneebEgyptian/BidPopUp")]

namespace Quorzel;

sealed partial class TarneebEgyptianBidPopUp : ITemplate
{
    const float Gap = Theme.Space.BetweenTargets,
        SuitGap = 8,
        RimWidth = 6;

    public static SceneObject Build()
    {
        // Must keep the order of suits, because the component takes a button's index as the place
        // of its suit.
        GenericButton[] suitButtons = [.. suits.Select(static suit => new SuitButton(suit, Theme.IconSize.Large))];
        // Level n lies at index n - 1, and the component counts on it both for clicks and for
        // marking.
        GenericButton[] levels =
        [
            .. Enumerable
                .Range(1, HighestLevel)
                .Select(static level => new GenericButton("Level" + level.ToString(CultureInfo.InvariantCulture))
                {
                    Type = Theme.Display3,
                    Text = level.ToString(CultureInfo.InvariantCulture),
                    Padding = default,
                }),
        ];
        var pass = new GenericButton("PassButton")
        {
            Surface = Theme.Buttons.Outline,
            Type = Theme.ButtonM,
            Term = "games.pass",
            Padding = default,
        };
        var call = new GenericButton("CallButton")
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.ButtonM,
            Term = "games.bid.call",
            Padding = new(8, 0),
        };
        var twice = new GenericButton("DoubleButton")
        {
            Surface = Theme.Buttons.Red,
            Text = "x2",
            Padding = default,
        };
        var popup = new TarneebEgyptianBidPopUp
        {
            bidSelector = Selector(),
            suitSelector = Selector(),
            callButton = call,
            doubleButton = twice,
            passButton = pass,
            suitsButtons = suitButtons,
            bidsButtons = levels,
        };
        levels[0].Children.Add(popup.bidSelector);
        suitButtons[0].Children.Add(popup.suitSelector);
        // Seven levels and the pass button fill two rows of four.
        return QuestionPopup.Build(
            "BidPopUp",
            "games.bid.title",
            popup,
            Grid("Suits", suits.Length, SuitGap, suitButtons),
            Grid("Levels", 4, Gap, [.. levels, pass]),
            Grid("Answers", 2, Gap, [call, twice])
        );
    }

    /// <summary>Lies round the button that is chosen.</summary>
    static SceneObject Selector()
    {
        // Fills its button without being part of the button's layout, and takes no rays, so that
        // clicks still reach the button beneath.
        var rim = new SceneObject("Selector")
        {
            ActiveSelf = false,
            Components =
            {
                new RoundedImage
                {
                    IsHollow = true,
                    Radius = Theme.Radius.Button,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = RimWidth,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
        };
        rim.Transform.Fill();
        return rim;
    }

    static SceneObject Grid(string name, int columns, float gap, GenericButton[] buttons)
    {
        // The cells and the gaps between them fill the room exactly. With a room of 400, a gap of
        // 8 and 4 columns, a cell is 408 / 4 - 8 = 94 wide, and 4 * 94 + 3 * 8 = 400.
        var grid = new SceneObject(name)
        {
            Components = { ReadingGrid.Of(columns, new((TablePopup.Room + gap) / columns - gap, Theme.ButtonHeight.Medium), gap) },
        };
        foreach (var button in buttons)
            grid.Children.Add(button);
        return grid;
    }
}
