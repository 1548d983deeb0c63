using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.EstimationBidPopUp>("Prefabs/Popups/Games/Estimation/EstimationBidPopUp")]
[assembly: Template<Quorzel.EstimationConfirmationBidPopUp>("Prefabs/Popups/Games/Estimation/EstimationConfirmationBidPopUp")]

namespace Quorzel;

/// <summary>Asks for a bid: a number of tricks, and the trump.</summary>
class EstimationBidPopUp : Component, ITemplate
{
    protected const int Lowest = 4,
        Highest = 13;

    public required Choices Bids { get; init; }
    public required Choices Suits { get; init; }
    public required GenericButton callButton { get; init; }
    public required GenericButton passButton { get; init; }

    protected static int HighestBid => (int)GameStore.Read("hs.bid", 0);

    protected static int HighestSuit => (int)GameStore.Read("hs.bid_suit", 0);

    public static SceneObject Build()
    {
        var pass = new GenericButton("PassButton")
        {
            Surface = Theme.Buttons.Outline,
            Type = Theme.ButtonM,
            Term = "games.pass",
        };
        return Build(
            "estimation.call.title",
            new EstimationBidPopUp
            {
                Bids = Choices.Numbers(Lowest, Highest, pass),
                Suits = Choices.Suits(),
                callButton = CallButton(),
                passButton = pass,
            }
        );
    }

    public void Bid() =>
        Send(
            new()
            {
                ["action"] = "bid",
                ["bid"] = Bids.Chosen?.ToString(CultureInfo.InvariantCulture),
                ["suit"] = Suits.Chosen?.ToString(CultureInfo.InvariantCulture),
            }
        );

    public void Pass() => Send(new() { ["action"] = "pass" });

    protected static GenericButton CallButton() =>
        new("Call")
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.ButtonM,
            Term = "estimation.call",
        };

    protected static SceneObject Build(string title, EstimationBidPopUp popup) =>
        QuestionPopup.Build("EstimationBidPopUp", title, popup, popup.Suits, popup.Bids, popup.callButton);

    /// <summary>No trump can only be beaten by a higher number.</summary>
    protected virtual int GetMinBid() => Math.Max(Lowest, HighestBid + (HighestSuit == -1 ? 1 : 0));

    protected virtual bool IsAllowed(int suit, int bid) => bid != HighestBid || Choices.PowerOf(suit) > Choices.PowerOf(HighestSuit);

    /// <summary>What is chosen before the player touches anything.</summary>
    protected virtual (int Bid, int? Suit) Proposal => (GetMinBid(), null);

    protected override void WhenCreated()
    {
        Bids.Picked = RenderSuits;
        Suits.Picked = _ => ShowWhetherComplete();
        callButton.Clicked.AddListener(Bid);
        passButton.Clicked.AddListener(Pass);
    }

    protected override void WhenEnabled()
    {
        var lowest = GetMinBid();
        if (lowest > Highest)
        {
            Pass();
            return;
        }
        var (bid, suit) = Proposal;
        Bids.Offer(number => number >= lowest);
        Bids.Choose(bid);
        Suits.Choose(suit);
        RenderSuits(bid);
        Suits.ChooseAny();
        ShowWhetherComplete();
    }

    void RenderSuits(int bid)
    {
        Suits.Offer(suit => IsAllowed(suit, bid));
        ShowWhetherComplete();
    }

    /// <summary>The button says what is called.</summary>
    void ShowWhetherComplete()
    {
        callButton.Interactable = Bids.Chosen is not null && Suits.Chosen is not null;
        callButton.Picture.Object.SetActive(callButton.Interactable);
        if (!callButton.Interactable)
            return;
        callButton.Text = I18n.T("estimation.call_this", "BID", Bids.Chosen!.Value.ToString(CultureInfo.InvariantCulture));
        HandPictures.Show(callButton.Picture.Image, Suits.Chosen!.Value.ToString(CultureInfo.InvariantCulture));
        callButton.IconColor = Theme.Ivory;
    }

    void Send(JObject action)
    {
        GameStore.UpdateGameState(action);
        Object.SetActive(false);
    }
}

/// <summary>The others have passed: the highest bidder keeps the bid or raises it.</summary>
sealed class EstimationConfirmationBidPopUp : EstimationBidPopUp, ITemplate
{
    protected override (int Bid, int? Suit) Proposal => (GetMinBid(), HighestSuit);

    public static new SceneObject Build()
    {
        // There is nothing to pass.
        var pass = new GenericButton("PassButton") { Object = { ActiveSelf = false } };
        return Build(
            "estimation.confirm.title",
            new EstimationConfirmationBidPopUp
            {
                Bids = Choices.Numbers(Lowest, Highest, pass),
                Suits = Choices.Suits(),
                callButton = CallButton(),
                passButton = pass,
            }
        );
    }

    protected override int GetMinBid() => Math.Max(Lowest, HighestBid);

    protected override bool IsAllowed(int suit, int bid) => bid != HighestBid || Choices.PowerOf(suit) >= Choices.PowerOf(HighestSuit);
}
