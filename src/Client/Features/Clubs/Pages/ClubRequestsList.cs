using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Utils;
using Quorzel.Shared.UI.Popups;

namespace Quorzel;

/// <summary>Those who would like to join the open club, for members who may let them in, and for staff.</summary>
sealed class ClubRequestsList : Component
{
    const int MostRows = 2;
    const float RowHeight = ListRow.TwoLines + Theme.Space.BetweenTargets;

    public required ItemList<GroupJoinRequest, ClubRequest> List { get; init; }
    public required SceneObject Part { get; init; }
    public required Label Count { get; init; }
    public required LayoutElement Room { get; init; }

    public static SceneObject Build()
    {
        var (list, room, heading) = (
            new ItemList<GroupJoinRequest, ClubRequest>(),
            new LayoutElement { LayoutPriority = 2, FlexibleHeight = 0 },
            new SectionHeader("Asking") { Term = "inclub.requests" }
        );
        var part = new Column("Requests")
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Children =
            {
                heading,
                new ListView("Requests", list) { Components = { room } },
            },
        };
        return new Column("RequestsPart")
        {
            ExpandsWidth = true,
            Components =
            {
                new ClubRequestsList
                {
                    List = list,
                    Part = part,
                    Count = heading.Count,
                    Room = room,
                },
            },
            Children = { part },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(
            this,
            [ClubsReducer.name],
            state =>
            {
                var club = state.GetState<ClubsState>().currentGroup;
                var requests = ClubPages.MayOpen("requests") ? ClubsHelper.GetJoinRequests(club) : [];
                Part.SetActive(requests.Count > 0);
                Count.Text = $"{requests.Count}";
                Room.Height = Math.Min(requests.Count, MostRows) * RowHeight;
                List.Data.Update(requests, request => request.user_id);
            },
            useTakeUntilDisable: true
        );
}

/// <summary>A player who asks to join.</summary>
sealed class ClubRequest : Component, IRow<GroupJoinRequest>
{
    const float PictureSize = 108;

    /// <summary>The next request takes this one's place, where an impatient second press would answer it too.</summary>
    const int UntilNext = 700;

    public required PlayerName userName { get; init; }
    public required PlayerPicture avatar { get; init; }
    public required IconButton acceptButton { get; init; }
    public required IconButton rejectButton { get; init; }

    GroupJoinRequest? gu;

    public static SceneObject Build()
    {
        var request = new ClubRequest
        {
            userName = new(Theme.Title3, alignment: Alignment.MiddleLeft),
            avatar = new(PictureSize),
            acceptButton = new("Accept", "check") { Surface = Theme.Buttons.Green },
            rejectButton = new("Reject", "close") { Surface = Theme.Buttons.SolidGrey },
        };
        var row = new ListRow("Request")
        {
            Height = ListRow.TwoLines,
            Start = request.avatar,
            Texts = { request.userName },
            End = { request.rejectButton, request.acceptButton },
            Components = { request },
        };
        row.Clicked.Add(request.OpenProfile);
        return row;
    }

    public void Show(GroupJoinRequest request)
    {
        gu = request;
        userName.Component.SetUser(request.user!, ItemsHelpers.DARK_BACKGROUND);
        avatar.Component.SetUser(request.user!);
    }

    protected override void WhenCreated()
    {
        acceptButton.Component.OnClick(() => Answer(ClubsActions.AcceptMemberRequest));
        rejectButton.Component.OnClick(() => Answer(request => ClubsActions.RejectMemberRequest(request.user_id)));
    }

    void Answer(Action<GroupJoinRequest> answer)
    {
        if (ClubsHelper.Can(ClubsHelper.ACCEPT_MEMBER))
            UIThrottler.Throttle(typeof(ClubRequest), UntilNext, () => answer(gu!));
        else
            CommonPopupsHelper.ShowNoPermissionsPopup();
    }

    void OpenProfile() => CoplayersHelper.GetUser(gu!.user_id);
}
