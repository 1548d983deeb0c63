using System.Globalization;
using Quorzel.Interface;

[assembly: Template<Quorzel.BiddingPopUp>("Prefabs/Popups/Games/Vavader/BidPopUp")]

namespace Quorzel;

public sealed partial class BiddingPopUp : ITemplate
{
    const float Gap = Theme.Space.BetweenBlocks, ButtonHeight = 120;

    static float Width => Theme.TablePopupWidth - 2 * Theme.Space.Inside;

    public static SceneObject Build()
    {
        var right = I18n.IsCurrentLangRTL();
        var bids = new SceneObject("Bids")
        {
            Components = { new GridGroup { Spacing = new(Gap), Limit = GridLimit.Columns, StartCorner = right ? GridCorner.UpperRight : GridCorner.UpperLeft } },
        };
        for (var bid = 0; bid <= Highest; bid++)
        {
            bids.Children.Add(new GenericButton("Bid" + bid)
            {
                Surface = Theme.Buttons.Green,
                Type = Theme.Display3,
                Text = bid.ToString(CultureInfo.InvariantCulture),
                Padding = default,
                Components = { new BidButton() },
            });
        }
        return QuestionPopup.Build("BidPopUp", "ingame.bid.title", new BiddingPopUp(), bids, PassButton(right));
    }

    /// <summary>Lies beside the highest bid, in the cells that it leaves free.</summary>
    static SceneObject PassButton(bool right)
    {
        var corner = new System.Numerics.Vector2(right ? 0 : 1, 0);
        return new GenericButton("PassButton")
        {
            Surface = Theme.Buttons.Outline,
            Term = "games.pass",
            Padding = default,
            Transform =
            {
                AnchorMin = corner,
                AnchorMax = corner,
                Pivot = corner,
                AnchoredPosition = new(right ? Theme.Space.Inside : -Theme.Space.Inside, Theme.Space.Inside),
                Size = new(0, ButtonHeight),
            },
            Components = { new LayoutElement { IgnoresLayout = true }, new BidPassButton() },
        };
    }

    void Arrange(int columns)
    {
        var cell = (Width + Gap) / columns - Gap;
        var bids = Object.Find("Bids")!.Get<GridGroup>()!;
        (bids.LimitCount, bids.CellSize) = (columns, new(cell, ButtonHeight));
        var free = columns - (Highest - Lowest + 1) % columns;
        Object.Find("PassButton")!.Transform.Size = new(free * (cell + Gap) - Gap, ButtonHeight);
    }
}
