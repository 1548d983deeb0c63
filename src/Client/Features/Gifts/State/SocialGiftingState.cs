using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.SocialGiftingState>]

namespace Quorzel;

public sealed class SocialGiftingState : Slice<SocialGiftingState>
{
    public SocialGiftingModels.TopUsersLeaderboards? sentLeaderboards;
    public SocialGiftingModels.TopUsersLeaderboards? receivedLeaderboards;
    public SocialGiftingModels.GiftsRoadDetails? giftsRoadDetails;

    /// <summary>Of the profile being viewed, as the details.</summary>
    public List<SocialGiftingModels.GiftReceived>? receivedGifts;
    public SocialGiftingModels.ReceivedGiftDetails? receivedGiftDetails;
}
