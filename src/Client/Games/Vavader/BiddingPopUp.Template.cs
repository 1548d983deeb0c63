using System.Globalization;
using Quorzel.Interface;

[assembly: Template<Quorzel.BiddingPopUp>("Prefabs/Popups/Games/Vavader/BidPopUp")]

namespace Quorzel;

public sealed partial class BiddingPopUp : ITemplate
{
    static float ButtonHeight => TablePopup.IsTight ? 112 : 120;

    public static SceneObject Build()
    {
        var right = I18n.IsCurrentLangRTL();
        var bids = new SceneObject("Bids")
        {
            Components =
            {
                new GridGroup
                {
                    Spacing = new(TablePopup.Gap),
                    Limit = GridLimit.Columns,
                    StartCorner = right ? GridCorner.UpperRight : GridCorner.UpperLeft,
                },
            },
        };
        for (var bid = 0; bid <= Highest; bid++)
        {
            bids.Children.Add(
                new GenericButton("Bid" + bid)
                {
                    Surface = Theme.Buttons.Green,
                    Type = Theme.Display3,
                    Text = bid.ToString(CultureInfo.InvariantCulture),
                    Padding = default,
                    Components = { new BidButton() },
                }
            );
        }
        var pass = new GenericButton("PassButton")
        {
            Surface = Theme.Buttons.Outline,
            Term = "games.pass",
            Padding = default,
            Components = { new BidPassButton() },
        };
        var mustBid = new Words("MustBid", Theme.Caption1, Theme.Mist, wraps: true) { Term = "ingame.bid.must" };
        // The note stands above, since what lies in the last cells keeps to the lower edge.
        return QuestionPopup.Build(
            "BidPopUp",
            "ingame.bid.title",
            new BiddingPopUp(),
            FirstTimeNote.Build("ingame.bid.hint", "BidHint"),
            bids,
            QuestionPopup.InLastCells(pass),
            QuestionPopup.InLastCells(mustBid)
        );
    }

    void Arrange(int columns)
    {
        var gap = TablePopup.Gap;
        var cell = (TablePopup.Room + gap) / columns - gap;
        var bids = Object.Find("Bids")!.Get<GridGroup>()!;
        (bids.LimitCount, bids.CellSize) = (columns, new(cell, ButtonHeight));
        var free = columns - (Highest - Lowest + 1) % columns;
        foreach (var name in new[] { "PassButton", "MustBid" })
            Object.Find(name)!.Transform.Size = new(free * (cell + gap) - gap, ButtonHeight);
    }
}
