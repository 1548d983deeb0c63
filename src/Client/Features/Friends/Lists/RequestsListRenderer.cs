using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Utils;

namespace Quorzel;

/// <summary>Who would like to be a friend, the newest first.</summary>
sealed class RequestsListRenderer : Component
{
    public required ItemList<Coplayer, RequestRow> List { get; init; }

    public static SceneObject Build()
    {
        var list = new ItemList<Coplayer, RequestRow>();
        return new ListView("RequestsList", list)
        {
            Components = { new RequestsListRenderer { List = list } },
            Component = { IsLoading = true },
            Empty = new NothingHere("friends-add", "friends.requests.none"),
        };
    }

    protected override void WhenEnabled()
    {
        UniduxWrapper.Subscribe(
            this,
            [FriendsReducer.name],
            state =>
            {
                if (state.GetState<FriendsState>().coplayersLoaded)
                    List.Data.Update(CoplayersHelper.GetCoPlayersWithRelation(CoplayersHelper.WAITING), player => player.Id);
            },
            useTakeUntilDisable: true
        );
        // On display, they are new no more.
        UniduxWrapper.Follow(this, state => state.GetState<FriendsState>().RequestsCount, _ => NotificationsHelper.SeeRequests());
    }
}

sealed class RequestRow : PlayerRow, IRow<Coplayer>
{
    const int UntilNext = 700;

    public required Label Timer { get; init; }
    public required IconButton AcceptButton { get; init; }
    public required IconButton RejectButton { get; init; }

    public static SceneObject Build()
    {
        var row = new RequestRow
        {
            Timer = Theme.Body2.Label(Theme.Mist),
            AcceptButton = new("AcceptButton", "check") { Surface = Theme.Buttons.Green },
            RejectButton = new("RejectButton", "close") { Surface = Theme.Buttons.SolidGrey },
        };
        row.Timer.Wraps = false;
        var frame = Frame("Request", row);
        frame.Texts.Add(new Words("Timer", row.Timer, atStart: true));
        frame.End.Add(row.RejectButton);
        frame.End.Add(row.AcceptButton);
        return frame;
    }

    public override void Show(Coplayer player)
    {
        base.Show(player);
        Timer.Text = TimeAgo.TimeAgoFrom(TimeAgo.ConvertFromUnixTimestamp(player.created_at));
        AcceptButton.Component.OnClick(() => Answer(CoplayersHelper.AcceptFriend, player.Id));
        RejectButton.Component.OnClick(() => Answer(CoplayersHelper.RemoveCoplayer, player.Id));
    }

    /// <summary>The next request takes this one's place, where an impatient second press would answer it too.</summary>
    static void Answer(Action<long> answer, long id) => UIThrottler.Throttle(typeof(RequestRow), UntilNext, () => answer(id));
}
