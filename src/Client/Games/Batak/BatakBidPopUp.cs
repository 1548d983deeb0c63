using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.BatakBidPopUp>("Prefabs/Popups/Games/Batak/BidPopUp")]

namespace Quorzel;

/// <summary>Asks how many tricks to bid, or to pass.</summary>
sealed class BatakBidPopUp : Component, ITemplate
{
    const int Lowest = 5, Highest = 13, Columns = 3;
    const float Gap = Theme.Space.BetweenBlocks, ButtonHeight = 120;

    /// <summary>From the lowest on.</summary>
    public required GenericButton[] bids { get; init; }

    public required GenericButton passButton { get; init; }

    public static SceneObject Build()
    {
        var width = (Theme.TablePopupWidth - 2 * Theme.Space.Inside + Gap) / Columns - Gap;
        var grid = new SceneObject("Bids")
        {
            Components =
            {
                ReadingGrid.Of(Columns, new(width, ButtonHeight), Gap),
            },
        };
        GenericButton[] bids = [.. Enumerable.Range(Lowest, Highest - Lowest + 1).Select(static bid => new GenericButton($"Bid{bid}")
        {
            Type = Theme.Display3,
            Text = bid.ToString(CultureInfo.InvariantCulture),
            Padding = default,
        })];
        foreach (var bid in bids)
            grid.Children.Add(bid);
        var pass = new GenericButton("PassButton") { Surface = Theme.Buttons.Outline, Term = "games.pass", Height = ButtonHeight };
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
