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
        var pass = new GenericButton("PassButton")
        {
            Surface = Theme.Buttons.Outline,
            Term = "games.pass",
            Padding = default,
            Components = { new BidPassButton() },
        };
        var mustBid = new SceneObject("MustBid")
        {
            Components = { Theme.Caption1.Label(Theme.Mist), new LocalizedText { Term = "ingame.bid.must" } },
        };
        return QuestionPopup.Build("BidPopUp", "ingame.bid.title", new BiddingPopUp(), bids, InLastCells(pass, right), InLastCells(mustBid, right));
    }

    /// <summary>Lies beside the highest bid, in the cells that it leaves free.</summary>
    static SceneObject InLastCells(SceneObject part, bool right)
    {
        var corner = new System.Numerics.Vector2(right ? 0 : 1, 0);
        (part.Transform.AnchorMin, part.Transform.AnchorMax, part.Transform.Pivot) = (corner, corner, corner);
        part.Transform.AnchoredPosition = new(right ? Theme.Space.Inside : -Theme.Space.Inside, Theme.Space.Inside);
        part.Components.Add(new LayoutElement { IgnoresLayout = true });
        return part;
    }

    void Arrange(int columns)
    {
        var cell = (Width + Gap) / columns - Gap;
        var bids = Object.Find("Bids")!.Get<GridGroup>()!;
        (bids.LimitCount, bids.CellSize) = (columns, new(cell, ButtonHeight));
        var free = columns - (Highest - Lowest + 1) % columns;
        foreach (var name in new[] { "PassButton", "MustBid" })
            Object.Find(name)!.Transform.Size = new(free * (cell + Gap) - Gap, ButtonHeight);
    }
}
