using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A listener of the voice room, or a member who could speak there. The room's creator may ask either.</summary>
sealed class ClubListenerPanel : Component, IRow<GroupVoiceListeners>, IRow<GroupUser>
{
    const float PictureSize = 108,
        SignSize = 40;

    public required PlayerPicture avatarPanel { get; init; }
    public required PlayerName loginPanel { get; init; }
    public required IconButton invite { get; init; }
    public required SceneObject confirmed { get; init; }
    public required Icon rankIcon { get; init; }
    public required IconButton raisedHandButton { get; init; }

    MinUser? minUser;

    public static SceneObject Build()
    {
        var panel = new ClubListenerPanel
        {
            avatarPanel = new(PictureSize),
            loginPanel = new(Theme.Title3, alignment: Alignment.MiddleLeft),
            rankIcon = new(null, SkiaSharp.SKColors.White, SignSize, "Rank"),
            invite = new("InviteToSpeak", "microphone") { Surface = Theme.Buttons.Green },
            confirmed = new Words("Invited", Theme.Caption1, Theme.Mint, wraps: true) { Term = "inclub.voice.invited" },
            raisedHandButton = new("RaisedHand", "raise-hand") { Surface = new(SkiaSharp.SKColors.Transparent, Theme.Mint) },
        };
        var row = new ListRow("Listener")
        {
            Height = ListRow.TwoLines,
            Start = panel.avatarPanel,
            Texts = { panel.loginPanel, ClubFact.Line(0, panel.rankIcon) },
            End = { panel.raisedHandButton, panel.confirmed, panel.invite },
            Components = { panel },
        };
        row.Clicked.Add(panel.AvatarPopup);
        return row;
    }

    public void Show(GroupUser item) => UpdateListener(item);

    public void Show(GroupVoiceListeners item) => UpdateListener(item);

    public void UpdateListener(GroupUser member)
    {
        var (club, player) = (UniduxWrapper.State.GetState<ClubsState>().currentGroup, SignedIn.User);
        Draw(
            member.user!,
            member.member_type,
            ClubsHelper.IamVoiceCreator(club, player) && club?.group_voice?.GetListener(member.user!.id) is { raised_hand: true }
        );
        avatarPanel.Component.SetUserStatue(member.online);
    }

    public void UpdateListener(GroupVoiceListeners listener) =>
        Draw(
            listener.user!,
            ClubsHelper.GetGroupUser(UniduxWrapper.State.GetState<ClubsState>().currentGroup, listener.user!.id)?.member_type,
            listener.raised_hand
        );

    public void CheckInvited(long userId)
    {
        var club = UniduxWrapper.State.GetState<ClubsState>().currentGroup;
        var (mayAsk, isInvited) = (ClubsHelper.IamVoiceCreator(club, SignedIn.User), club?.group_voice?.GetInviteId(userId) is not null);
        confirmed.SetActive(mayAsk && isInvited);
        invite.Object.SetActive(mayAsk && !isInvited);
        raisedHandButton.Interactable = mayAsk && !isInvited;
    }

    public void AvatarPopup()
    {
        if (minUser is { } player)
            CoplayersHelper.GetUser(player.id);
    }

    public void InviteGuest()
    {
        if (minUser is not { } player || UniduxWrapper.State.GetState<ClubsState>().currentGroup?.group_voice is not { } room)
            return;
        if ((room.users?.speakers?.Count ?? 0) < room.max_speakers)
            ClubsActions.VoiceInvitation(player.id);
        else
            InClubLBHelper.OpenClubVoiceFullSeatsPopUp();
    }

    protected override void WhenCreated()
    {
        invite.Component.OnClick(InviteGuest);
        raisedHandButton.Component.OnClick(InviteGuest);
    }

    void Draw(MinUser player, string? rank, bool raisesHand)
    {
        minUser = player;
        CheckInvited(player.id);
        avatarPanel.Component.SetUser(player);
        loginPanel.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
        rankIcon.Image.Sprite = ClubRoles.PictureOf(rank);
        rankIcon.Object.Parent!.SetActive(rankIcon.Image.Sprite != null);
        raisedHandButton.Object.SetActive(raisesHand);
    }
}
