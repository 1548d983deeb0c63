using System.Globalization;

namespace Quorzel;

/// <summary>Makes a bid in the popup around it.</summary>
public sealed class BidButton : Component
{
    public int bid { get; set; }

    public void UpdateBid(int bid)
    {
        this.bid = bid;
        Object.GetInChildren<Label>(includeInactive: true)!.Text = bid.ToString(CultureInfo.InvariantCulture);
    }

    protected override void WhenStarted() =>
        Object.Get<Button>()!.Clicked.AddListener(() => Object.Parent!.Parent!.Get<BiddingPopUp>()!.Bid(bid));
}

/// <summary>Passes in the popup around it.</summary>
public sealed class BidPassButton : Component
{
    protected override void WhenStarted() => Object.Get<Button>()!.Clicked.AddListener(() => Object.Parent!.Get<BiddingPopUp>()!.Pass());
}
