using Quorzel.Home;
using Quorzel.Models;

[assembly: Quorzel.Entry<Quorzel.GiftRoadTile>(order: 10)]

namespace Quorzel;

/// <summary>Leads to the gifts road once the server has told of it. Until then it shows the level at which that opens.</summary>
sealed class GiftRoadTile : HomeTile
{
    public override string Icon => "gifts";

    public override string Term => "home.features.gifts";

    public override bool IsOffered => Road is { } road && road.ownerId == SignedIn.User?.id;

    public override int? OpensAtLevel => SignedIn.Settings is { show_home_gift_road_icon: true } settings && Road is null ? settings.features_gift_road_level_unlocked : null;

    static SocialGiftingModels.GiftsRoadDetails? Road => UniduxWrapper.State.GetState<SocialGiftingState>().giftsRoadDetails;

    public override void Press()
    {
        GiftsLBHelper.OpenGiftRoadHomePopup();
        Analytics.SendEvent("GiftRoadHomeButtonClicked");
    }

    protected override void WhenEnabled() => UniduxWrapper.Follow(this, _ => Road, _ => Refresh());
}
