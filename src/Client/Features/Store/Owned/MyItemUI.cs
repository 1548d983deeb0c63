/*
 * Shows one owned item as a store tile, with buttons to use it, send it or read about it. Show
 * fills in what the UserItem itself tells and asks ItemsHelpers for the Item behind it; Render
 * then adds name, picture and button handlers. Both answers come through callbacks, so each checks
 * that the tile still exists and still shows the same item. The handlers work on userItem and
 * item, which Show and Render set. The actions panel and the duration share one place, and a press
 * on the preview swaps them.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

namespace Quorzel.Store;

/// <summary>Something that the player owns. A press uses it, or shows what else can be done with it.</summary>
sealed class MyItemUI : Component, IRow<UserItem>
{
    UserItem? userItem;
    /// <summary>
    /// Null from Show until the lookup has answered with a known item.
    /// </summary>
    Item? item;

    public required StoreTile Tile { get; init; }
    public required SceneObject actionsPanel { get; init; }
    public required GenericButton sendButton { get; init; }
    public required GenericButton infoButton { get; init; }

    public static SceneObject Build()
    {
        var tile = new StoreTile("MyItem");
        tile.Buy.Picture.Object.ActiveSelf = false;
        var (send, info) = (Action("SendItem", "gifts"), Action("ItemInfo", "info"));
        var actions = new Row("Actions", 8, Alignment.UpperLeft)
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Children = { send, info },
        };
        tile.Components.Add(
            new MyItemUI
            {
                Tile = tile,
                actionsPanel = actions,
                sendButton = send,
                infoButton = info,
            }
        );
        // In the place of how long it lasts.
        actions.Object.SetParent(tile.Duration.Object.Parent!);
        // Read after the panel was moved under the same parent, since a sibling index only counts
        // among the children of one parent.
        actions.Object.SiblingIndex = tile.Duration.Object.SiblingIndex;
        return tile;
    }

    public void Show(UserItem owned)
    {
        userItem = owned;
        // A tile can be given another item, so what the last one left is cleared first: its Item,
        // the open panel and the picture.
        item = null;
        actionsPanel.SetActive(false);
        (Tile.Picture.Sprite, Tile.Picture.Color) = (null, SKColors.Transparent);
        Tile.Duration.Text = SayTime(owned);
        Tile.Duration.Object.SetActive(true);
        Tile.Owned.SetActive(owned.active);
        ItemsHelpers.GetItem(owned.mini_item, known =>
        {
            // The answer may come after the tile is gone or was given another item; without this
            // test it would show the wrong name and picture.
            if (this != null && userItem == owned && known is not null)
                Render(owned, known);
        });
    }

    void Render(UserItem owned, Item known)
    {
        item = known;
        RunTimeTextFixer.Fix(Tile.Name, ItemsHelpers.TranslateItem(known));
        // Items for the game table show a thumbnail made from their avatar address, others the
        // avatar itself.
        var picture =
            known.applies_on == ItemsHelpers.AppliesOn.GameTable ? ItemsHelpers.GetThumnailImageURL(known.avatar ?? "") : known.avatar;
        ImageLoader.LoadSprite(picture, sprite =>
        {
            if (this != null && userItem == owned)
                (Tile.Picture.Sprite, Tile.Picture.Color) = (sprite, SKColors.White);
        });
        Tile.Buy.Object.SetActive(ItemsHelpers.CanActivate(known));
        Tile.Buy.Component.SetText(I18n.T(owned.active ? "store.my_items.deactivate" : "store.my_items.activate"));
        Tile.Buy.Surface = owned.active ? Theme.Buttons.SolidGrey : Theme.Buttons.Green;
        Tile.Buy.Component.OnClick(Use);
        Tile.Preview.Component.OnClick(ItemClick);
        sendButton.Component.OnClick(Send);
        infoButton.Component.OnClick(TellMore);
    }

    void ItemClick()
    {
        // A transferable that is null counts as not transferable.
        var (isTransferable, hasInfo) = (userItem!.transferable == true, ItemsHelpers.ContainsInfo(item!));
        if (!isTransferable && !hasInfo)
        {
            // With nothing to send and nothing to tell, the panel would be empty, so the press
            // uses the item directly if it can be activated.
            if (ItemsHelpers.CanActivate(item!))
                Use();
            return;
        }
        sendButton.Object.SetActive(isTransferable);
        infoButton.Object.SetActive(hasInfo);
        actionsPanel.SetActive(!actionsPanel.ActiveSelf);
        // Reads the panel's state after it was toggled, so exactly one of the two is visible.
        Tile.Duration.Object.SetActive(!actionsPanel.ActiveSelf);
    }

    void Use()
    {
        StoreActions.ActivateItem(userItem!);
        StoreActions.ActivateItems(Scenes.Find("Store")?.Transform);
    }

    void Send()
    {
        // Kept in a local because the friend is chosen later, when userItem may already be another
        // item.
        var given = userItem!;
        if (SignedIn.User is { check_fraud: true })
            PopupsScheduler.Show(new BasePopup("send_item_fraud") { Message = I18n.T("store.my_items.cannot_send") });
        else
            CommonPopupsHelper.ShowSharePopup(
                I18n.T("store.popups.send_item"),
                ids => StoreActions.SendItem(given, ids[0]),
                onSharePress: null,
                onlyOne: true,
                clubEventTicket: item!.applies_on == ItemsHelpers.AppliesOn.ClubEvent
            );
    }

    void TellMore()
    {
        // Competition tickets also need the game module, which the callbacks in INFO_CALLBACKS do
        // not receive. Kinds without a callback do nothing.
        if (item!.applies_on == ItemsHelpers.AppliesOn.Competition)
            ItemsHelpers.CompetitionTicketInfo(userItem!, item.game_module);
        else if (ItemsHelpers.INFO_CALLBACKS.TryGetValue(item.applies_on ?? "", out var tell))
            tell(userItem!);
    }

    /// <summary>What is left of it, or until when it lasts.</summary>
    static string SayTime(UserItem owned)
    {
        // A positive duration in seconds comes first. Otherwise an unused item tells its
        // duration_days: with 7 days and an expiry, the text is the formatted 7 days, the dot and
        // the date. A used item without seconds left shows the expiry alone.
        var left =
            owned.duration is > 0 and var seconds ? SayLeft(seconds)
            : owned.used_at is null && owned.duration_days is { } days ? ItemsHelpers.GetFormattedItemDuration(days)
            : null;
        var end = owned.expiry?.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        // OfType drops the nulls, so no lone dot appears, and with neither part the text is empty.
        return string.Join(" · ", new[] { left, end }.OfType<string>());
    }

    static string SayLeft(double seconds)
    {
        // Expects the unit and a whole number, parted by a comma: "days,3" becomes
        // TranslateTime(3, TimeAgo.DAY). Units other than days and hours are taken as minutes.
        var parts = TimeAgo.SecondsToDaysOrHoursOrMinutes(seconds).Split(',');
        return TimeAgo.TranslateTime(
            long.Parse(parts[1], CultureInfo.InvariantCulture),
            parts[0] switch
            {
                "days" => TimeAgo.DAY,
                "hours" => TimeAgo.HOUR,
                _ => TimeAgo.MINUTE,
            }
        );
    }

    static GenericButton Action(string name, string icon) =>
        new(name)
        {
            Surface = Theme.Row,
            Icon = icon,
            IconSize = 32,
            Height = 48,
            Padding = default,
        };
}
