using Quorzel.Utilities;
using SkiaSharp;

namespace Quorzel.Collectables;

/// <summary>The colours of a bidder.</summary>
static class AuctionHelper
{
    public static SKColor GetBidderStateColor(bool isWinning) => Colors.Parse(isWinning ? "#22CE50" : "#E65058");

    public static GradientUtils.GradientHex GetBidderStateGradient(bool isWinning) =>
        new() { hexColors = isWinning ? ["#E7E7E9", "#48484C"] : ["#FFFAE5", "#917400"], blendLocations = [0, 1] };
}
