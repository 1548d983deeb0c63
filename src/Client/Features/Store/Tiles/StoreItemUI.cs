using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.Store;

/// <summary>An item of the catalogue, sold for tokens.</summary>
sealed class StoreItemUI : Component, IRow<Item>
{
    const float GiftHeight = 36;

    Item? item;

    public required StoreTile Tile { get; init; }
    public required SceneObject transferable { get; init; }

    public static SceneObject Build()
    {
        var tile = new StoreTile("StoreItem");
        var gift = PopupPanel.Line("Transferable", "my_items.item_actions.transferable", Theme.Caption2, Theme.Mint);
        (gift.Transform.AnchorMin, gift.Transform.AnchorMax, gift.Transform.Pivot, gift.Transform.SizeDelta) = (
            default,
            new(1, 0),
            new(0.5f, 0),
            new(0, GiftHeight)
        );
        gift.Components.Add(new LayoutElement { IgnoresLayout = true });
        gift.ActiveSelf = false;
        tile.Preview.Children.Add(gift);
        tile.Components.Add(new StoreItemUI { Tile = tile, transferable = gift });
        return tile;
    }

    public void Show(Item item)
    {
        SetItem(item);
        SetItemPrice(item);
        SetPreview(item);
        SetPurchase(item);
    }

    public void SetItem(Item item)
    {
        this.item = item;
        RunTimeTextFixer.Fix(Tile.Name, ItemsHelpers.TranslateItem(item));
        Tile.Duration.Text = ItemsHelpers.FirstDuration(item) is { } days
            ? ItemsHelpers.GetFormattedItemDuration(days) ?? ""
            : I18n.T("store.item.permanent");
        (Tile.Picture.Sprite, Tile.Picture.Color) = (null, SKColors.Transparent);
        ImageLoader.LoadSprite(IsTable(item) ? ItemsHelpers.GetMediumImageURL(item.avatar ?? "") : item.avatar, sprite =>
        {
            if (this.item == item)
                (Tile.Picture.Sprite, Tile.Picture.Color) = (sprite, SKColors.White);
        });
        transferable.SetActive(IsTable(item) && item.transferable == true);
        ShowWhetherOwned();
    }

    public void SetItemPrice(Item item) => Tile.Buy.Component.SetText(ItemsHelpers.GetItemStorePrice(item).Grouped());

    public void SetPreview(Item item) =>
        Tile.Preview.Component.OnClick(() =>
        {
            Analytics.SendEvent("PreviewItem", Describe(item));
            ItemPreviewPopup.PreviewItem(item, showPriceData: !IsTable(item));
        });

    public void SetPurchase(Item item) =>
        Tile.Buy.Component.OnClick(() =>
        {
            if (item.unlocked_at_level is { } level && level > (SignedIn.User?.level ?? 0))
            {
                ToastMessage.ShowText(I18n.T("store.item.opens_at_level", "LEVEL", level.ToString(CultureInfo.InvariantCulture)));
                return;
            }
            Analytics.SendEvent("ConfirmItemPurchase", Describe(item));
            new SpendingQuestion(
                item.name ?? "",
                "store_item_cost_confirm",
                "store.item_confirmation_cost",
                "TOKENS",
                ItemsHelpers.GetItemStorePrice(item)
            )
            {
                Values = { ["ITEM"] = ItemsHelpers.TranslateItem(item) },
            }.Ask("BuyStoreItem", () => StoreActions.PurchaseItem(item, ItemsHelpers.FirstDuration(item)));
            StoreAnalytics.LogStoreItemClicked(item);
        });

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(this, state => state.GetState<StoreState>().myItems, _ => ShowWhetherOwned());

    void ShowWhetherOwned() =>
        Tile.Owned.SetActive(
            item is not null && UniduxWrapper.State.GetState<StoreState>().myItems?.Exists(owned => owned.item_id == item.id) == true
        );

    static bool IsTable(Item item) => item.applies_on is ItemsHelpers.AppliesOn.GameTable or ItemsHelpers.AppliesOn.ZadezuzaTable;

    static JObject Describe(Item item) =>
        new()
        {
            ["item_id"] = item.id,
            ["item_name"] = item.name,
            ["applies_on"] = item.applies_on,
        };
}
