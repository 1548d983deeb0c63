using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.BatakBidPopUp>("Prefabs/Popups/Games/Batak/BidPopUp")]

namespace Quorzel;

/// <summary>Asks how many tricks to bid, or to pass.</summary>
sealed class BatakBidPopUp : Component, ITemplate
{
    const int Lowest = 5,
        Highest = 13;

    /// <summary>From the lowest on.</summary>
    public required GenericButton[] bids { get; init; }

    public required GenericButton passButton { get; init; }

    public static SceneObject Build()
    {
        // A short table has no room for a line of its own below the bids.
        var (columns, gap, height) = TablePopup.IsTight ? (4, TablePopup.Gap, 112) : (3, TablePopup.Gap, 120);
        var width = (TablePopup.Room + gap) / columns - gap;
        var grid = new SceneObject("Bids") { Components = { ReadingGrid.Of(columns, new(width, height), gap) } };
        GenericButton[] bids =
        [
            .. Enumerable
                .Range(Lowest, Highest - Lowest + 1)
                .Select(static bid => new GenericButton($"Bid{bid}")
                {
                    Type = Theme.Display3,
                    Text = bid.ToString(CultureInfo.InvariantCulture),
                    Padding = default,
                }),
        ];
        foreach (var bid in bids)
            grid.Children.Add(bid);
        var pass = new GenericButton("PassButton")
        {
            Surface = Theme.Buttons.Outline,
            Term = "games.pass",
            Height = height,
        };
        if (TablePopup.IsTight)
        {
            pass.Transform.Size = new((columns - bids.Length % columns) * (width + gap) - gap, height);
            QuestionPopup.InLastCells(pass);
        }
        return QuestionPopup.Build("BidPopUp", "ingame.bid.title", new BatakBidPopUp { bids = bids, passButton = pass }, grid, pass);
    }

    public void Bid(int bid) => Send(new() { ["action"] = "bid", ["bid"] = bid });

    public void Pass() => Send(new() { ["action"] = "pass" });

    protected override void WhenCreated()
    {
        for (var i = 0; i < bids.Length; i++)
        {
            var bid = Lowest + i;
            bids[i].Clicked.AddListener(() => Bid(bid));
        }
        passButton.Clicked.AddListener(Pass);
    }

    protected override void WhenEnabled()
    {
        var highest = (int)GameStore.Read("hs.bid", 0);
        for (var i = 0; i < bids.Length; i++)
        {
            bids[i].Interactable = Lowest + i > highest;
            bids[i].Surface = bids[i].Interactable ? Theme.Buttons.Green : Theme.Buttons.SolidGrey;
        }
    }

    void Send(JObject action)
    {
        GameStore.UpdateGameState(action);
        Object.SetActive(false);
    }
}
