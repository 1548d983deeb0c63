using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.BlockedList>("Settings/BlockedList")]

namespace Quorzel;

/// <summary>Whom the player has blocked.</summary>
sealed class BlockedList : Component, ITemplate
{
    public required ItemList<Coplayer, BlockedListItem> List { get; init; }

    public static SceneObject Build()
    {
        var list = new ItemList<Coplayer, BlockedListItem>();
        return new PopupSheet("BlockedList")
        {
            Components = { new BlockedList { List = list } },
            Frame =
            {
                Title = "settings.blocked",
                Back = { () => PopupsScheduler.Dismiss("blocked_list") },
                Content =
                {
                    new ListView("Players", list)
                    {
                        Component = { IsLoading = true },
                        Empty = new NothingHere("blocked", "friends.blocked_none"),
                    },
                },
            },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(
            this,
            [FriendsReducer.name],
            state =>
            {
                if (state.GetState<FriendsState>().coplayersLoaded)
                    List.Data.Update(
                        state.GetState<FriendsState>().Coplayers.FindAll(player => player.relation == CoplayersHelper.BLOCKED),
                        player => player.Id
                    );
            },
            useTakeUntilDisable: true
        );
}

sealed class BlockedListItem : PlayerRow, IRow<Coplayer>
{
    public required GenericButton Unblock { get; init; }

    public static SceneObject Build()
    {
        var row = new BlockedListItem
        {
            Unblock = new("Unblock")
            {
                Term = "profile.actions.unblock",
                Type = Theme.ButtonS,
                Height = Theme.ButtonHeight.Small,
            },
        };
        var frame = Frame("Blocked", row);
        frame.End.Add(row.Unblock);
        return frame;
    }

    public override void Show(Coplayer player)
    {
        base.Show(player);
        Unblock.Component.OnClick(() =>
            CoplayersHelper.UnblockCoplayer(player.Id, "unblock_user_from_list", "List_UnblockUser_button_clicked")
        );
    }
}
