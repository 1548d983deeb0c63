using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>Days of premium membership, for tokens or for money.</summary>
sealed class ZorvaItemUI : Component, IRow<InAppProduct>
{
    InAppProduct? product;

    public required StoreTile Tile { get; init; }

    public static SceneObject Build()
    {
        var tile = new StoreTile("Zorva");
        (tile.Picture.Sprite, tile.Picture.Color) = (Resources.Load<Sprite>("Store/premium"), SkiaSharp.SKColors.White);
        tile.Components.Add(new ZorvaItemUI { Tile = tile });
        return tile;
    }

    public void Show(InAppProduct item) => SetItem(item);

    public void SetItem(InAppProduct item)
    {
        product = item;
        Tile.Name.Text = I18n.T("store.store_items.zorva");
        Tile.Duration.Text = TimeAgo.TranslateDays(item.amount);
        var isForTokens = string.IsNullOrEmpty(item.store_identifier);
        Tile.Buy.Picture.Object.SetActive(isForTokens);
        Tile.Buy.Component.OnClick(() =>
        {
            if (isForTokens)
                AskForTokens(item);
            else
                Purchaser.Instance.PurchaseProduct(item.store_identifier!);
            StoreAnalytics.LogStoreZorvaBundleClicked(item, !isForTokens);
        });
        ShowPrice();
    }

    /// <summary>Prices in money come later than the catalogue.</summary>
    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(this, state => state.GetState<StoreState>().productsPrice, _ => ShowPrice());

    void ShowPrice()
    {
        if (product is null)
            return;
        var isForTokens = string.IsNullOrEmpty(product.store_identifier);
        var price = isForTokens
            ? ItemsHelpers.GetFormattedTokens(product.tokens)
            : RunTimeTextFixer.Fix(InAppProductsHelper.GetProductPrice(product) ?? "");
        Tile.Buy.Component.SetText(price);
        Tile.Buy.Component.interactable = price != "";
    }

    static void AskForTokens(InAppProduct product) =>
        new SpendingQuestion("zorva", "confirm_zorva_purchase_popup", "store.store_items.zorva.confirm", "COST", product.tokens)
        {
            Values = { ["AMOUNT"] = ItemsHelpers.GetFormattedTokens(product.amount) },
            Count = product.amount,
        }.Ask("ZorvaStoreItem", () => StoreActions.BecomeZorva(product.duration));
}
