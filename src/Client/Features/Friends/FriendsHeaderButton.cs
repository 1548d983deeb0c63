[assembly: Quorzel.Entry<Quorzel.FriendsHeaderButton>(order: 22)]

namespace Quorzel;

/// <summary>Leads to the player's friends, and to those who would like to be.</summary>
sealed class FriendsHeaderButton : HeaderButton
{
    public override string Icon => "friends";

    public override int Count => UniduxWrapper.State.GetState<FriendsState>().RequestsCount;

    public override bool IsOffered => OurSceneManager.GetActiveScene() == "Home";

    public override void Press() => FriendsPopup.Open(Count > 0 ? FriendsPopup.Page.Requests : FriendsPopup.Page.Friends);

    protected override void WhenEnabled() => UniduxWrapper.Follow(this, _ => Count, _ => Refresh());
}
