using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>Cards that a player sells to whoever bids most.</summary>
public class AuctionLot
{
    public int id;

    /// <summary>In universal time, like the beginning.</summary>
    public DateTime ends_at;
    public DateTime created_at;
    public int starting_price;
    public int highest_bid;

    /// <summary>The seller.</summary>
    public MinUser? user;
    public List<Item>? items;

    /// <summary>The player's own highest; none before he bids.</summary>
    public int? my_bid;

    public bool ImBidder() => my_bid is not null;

    public bool ImWinning() => my_bid is { } mine && mine == highest_bid;

    public bool ImCreator() => user is { } seller && seller.id == SignedIn.User?.id;

    public bool ImViewer() => !ImBidder() && !ImCreator();
}
