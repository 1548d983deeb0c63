using Quorzel.Home;

[assembly: Quorzel.Entry<Quorzel.GiftRoadTile>(order: 10)]

namespace Quorzel;

/// <summary>The road is still to come: only the level is shown at which it opens.</summary>
sealed class GiftRoadTile : HomeTile
{
    public override string Icon => "gifts";

    public override string Term => "home.features.gifts";

    public override bool IsOffered => false;

    public override int? OpensAtLevel =>
        SignedIn.Settings is { show_home_gift_road_icon: true } settings && UniduxWrapper.State.GetState<SocialGiftingState>().giftsRoadDetails is null
            ? settings.features_gift_road_level_unlocked : null;

    public override void Press() => NotYet.Tell("The gift road");

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(this, state => state.GetState<SocialGiftingState>().giftsRoadDetails is null, _ => Refresh());
}
