using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.SocialGifting;

/// <summary>The row from which receivers are picked. The deck alone knows who is chosen.</summary>
sealed class PlayerSelector : StateWidget
{
    const int Slots = 5,
        SlotsBesideMembers = 4;

    string context = "";
    List<IPlayer> players = [];

    protected override string[] events { get; } = ["change:gs:players_info"];

    public required SceneObject avatars { get; init; }
    public required GenericButton membersBtn { get; init; }
    public required SceneObject noFriendsSection { get; init; }
    public required GenericButton findFriendsBtn { get; init; }
    public required GiftsSendDeck giftsSendDeck { get; init; }

    bool IsAtTable => GiftsHelper.IsInGame(context) || context == GiftsHelper.GameSummaryContext;

    public void Init(string context)
    {
        this.context = context;
        if (context is GiftsHelper.ClubContext or GiftsHelper.ClubPrivateContext)
            ClubsActions.GetClubMembers();
        Refill();
        if (GiftsHelper.IsInGame(context) && players is [var only])
            giftsSendDeck.SetRecipientInfo(only, selected: true);
    }

    /// <summary>Who may be chosen has changed. Whoever is chosen stays so if he is still there.</summary>
    public void Refill()
    {
        players = Candidates();
        if (IsAtTable)
            giftsSendDeck.KeepRecipients(player => players.Exists(other => other.Id == player.Id));
        Render();
    }

    /// <summary>Draws the ticks anew. Those whom the row has no room for come first once they are chosen.</summary>
    public void Render()
    {
        var room = IsAtTable ? Slots : SlotsBesideMembers;
        List<IPlayer> shown = [.. players.Take(room)];
        foreach (var chosen in giftsSendDeck.Recipients.Where(chosen => !shown.Exists(player => player.Id == chosen.Id)).Reverse())
            shown.Insert(0, chosen);
        for (var i = 0; i < Slots; i++)
        {
            var slot = avatars.Children[i];
            slot.SetActive(i < Math.Min(room, shown.Count));
            if (slot.ActiveSelf)
                slot.Get<AvatarSocialGifting>()!
                    .Show(
                        new(shown[i], giftsSendDeck.IsRecipient(shown[i]), (player, selected) =>
                            giftsSendDeck.SetRecipientInfo(player, selected)
                        )
                    );
        }
        membersBtn.Object.SetActive(!IsAtTable && players.Count > 0);
        noFriendsSection.SetActive(players.Count == 0);
    }

    public override void Change()
    {
        if (GiftsHelper.IsInGame(context))
            Refill();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        membersBtn.Component.OnClick(() =>
        {
            SocialGiftingAnalytics.LogGiftsPlayerSelectorBtnPressed(context);
            GiftsLBHelper.OpenPlayersListPopUp(giftsSendDeck, players);
        });
        findFriendsBtn.Component.OnClick(() =>
        {
            GiftsLBHelper.DismissGiftSendDeck();
            PopupsScheduler.Dismiss("profile");
            SocialViewManager.ToggleSocialView(true, false);
        });
    }

    List<IPlayer> Candidates()
    {
        var me = SignedIn.User?.id;
        switch (context)
        {
            case GiftsHelper.MyProfileContext or GiftsHelper.MyProfileNewGiftsBtnContext:
                IEnumerable<IPlayer> friends = UniduxWrapper
                    .State.GetState<FriendsState>()
                    .Coplayers.Where(player => player.relation == CoplayersHelper.FRIENDS);
                return
                [
                    .. (GiftsHelper.CanShowRecentGiftedPlayers(context) ? GiftsHelper.RecentGiftedPlayers() : [])
                        .Concat(friends)
                        .DistinctBy(player => player.Id),
                ];
            case GiftsHelper.PartyContext:
                return
                [
                    .. (UniduxWrapper.State.GetState<PartyState>().currentParty?.party_users ?? [])
                        .Select(member => member.user)
                        .OfType<MinUser>()
                        .Where(user => user.id != me)
                        .Select(user => new Coplayer(
                            user.id,
                            user.login,
                            user.avatar,
                            0,
                            user.active_custom_items,
                            user.featurebits ?? 0,
                            null
                        )),
                ];
            case GiftsHelper.ClubContext or GiftsHelper.ClubPrivateContext:
                return
                [
                    .. ClubsHelper
                        .GetClubMembers(UniduxWrapper.State.GetState<ClubsState>().currentGroup)
                        .Where(member => member.user?.id != me)
                        .Select(member => new Coplayer(member)),
                ];
            case GiftsHelper.InGameContext or GiftsHelper.InGameFtueContext or GiftsHelper.GameSummaryContext:
                return [.. CoplayersHelper.GetPlayersFromGameStore()];
            default:
                return [];
        }
    }
}
