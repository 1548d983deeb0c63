using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Friends: who is online first, and those who have not answered yet at the end.</summary>
sealed class FriendsListRenderer : Component
{
    public required ItemList<Coplayer, FriendRow> List { get; init; }

    public static SceneObject Build()
    {
        var list = new ItemList<Coplayer, FriendRow>();
        return new ListView("FriendsList", list)
        {
            Components = { new FriendsListRenderer { List = list } },
            Component = { IsLoading = true },
            Empty = new NothingHere("friends", "friends.none") { Hint = "friends.none_hint" },
        };
    }

    protected override void WhenEnabled() => UniduxWrapper.Subscribe(this, [FriendsReducer.name], Render, useTakeUntilDisable: true);

    void Render(State state)
    {
        if (!state.GetState<FriendsState>().coplayersLoaded)
            return;
        var friends = state.GetState<FriendsState>().Coplayers.Where(player => player.IsFriendOrPending());
        List.Data.Update(
            [.. friends.OrderBy(player => player.relation == CoplayersHelper.PENDING).ThenByDescending(player => player.online)],
            player => player.Id
        );
    }
}

sealed class FriendRow : PlayerRow, IRow<Coplayer>
{
    public required SceneObject Pending { get; init; }

    public static SceneObject Build()
    {
        var row = new FriendRow { Pending = PopupPanel.Line("Pending", "profile.actions.pending", Theme.Body2, Theme.Mist) };
        var frame = Frame("Friend", row);
        frame.End.Add(row.Pending);
        return frame;
    }

    public override void Show(Coplayer player)
    {
        base.Show(player);
        Pending.SetActive(player.relation == CoplayersHelper.PENDING);
    }
}
