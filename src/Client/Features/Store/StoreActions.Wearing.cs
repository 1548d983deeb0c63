using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.MyItems;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// The older inventory: the store's tab of the player's own items.
public static partial class StoreActions
{
    static readonly string[] neverSent = ["emote", "kobra_flip"];

    /// <summary>Wears an item here. The server learns of it through <see cref="ActivateItems"/>.</summary>
    public static void ActivateItem(UserItem userItem) => UniduxWrapper.Dispatch(StoreReducer.ActionCreator.ActivateItem(userItem));

    public static void ResetActiveItemsToOrigin() => UniduxWrapper.Dispatch(StoreReducer.ActionCreator.ResetActiveItemsToOrigin());

    /// <summary>Tells the server what the player wears now: one thing of each kind.</summary>
    /// <param name="parent">Where a hint is shown.</param>
    public static void ActivateItems(Transform? parent)
    {
        var worn = new JObject();
        foreach (var item in UniduxWrapper.State.GetState<StoreState>().myItems ?? [])
        {
            if (item is { active: true, applies_on: { } kind } && !neverSent.Contains(kind))
                worn[kind] = item.id;
        }
        QuorzelAPI.Ask(
            "post",
            "items/activate_items",
            worn,
            answer =>
            {
                if (parent != null && worn.ContainsKey("username"))
                    ToastMessage.ShowText(I18n.T("items.username_item_activate"), parent, duration: 4);
                UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetMyItems(Json.Read<List<UserItem>>(answer["my_items"])));
                if (SignedIn.User?.Clone() is not { } user)
                    return;
                user.active_custom_items = answer["new_active_items"].ToText();
                UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUser(user));
            },
            onFailure: ResetActiveItemsToOrigin
        );
    }

    /// <param name="to">The player who gets it.</param>
    public static void SendItem(UserItem userItem, long to) =>
        QuorzelAPI.Ask("post", "items/send_item", new() { ["id"] = userItem.id, ["to"] = to }, answer =>
        {
            UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetMyItems(Json.Read<List<UserItem>>(answer["my_items"])));
            PopupsScheduler.Dismiss(MyItemsHelper.PlayerSelector);
            Thank("item_transfer_success", "done", I18n.T("store.popups.send_item.success"), null);
        });
}
