using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>An emote for sale, which moves when it is pressed.</summary>
sealed class EmoteItemUI : Component, IRow<Item>
{
    Item? emoteAsset;

    public required StoreTile Tile { get; init; }
    public required EmoteFace Face { get; init; }

    public static SceneObject Build()
    {
        var picture = new EmotePicture(StoreTile.PictureHeight);
        var tile = new StoreTile("Emote", picture);
        tile.Components.Add(new EmoteItemUI { Tile = tile, Face = picture.Component });
        return tile;
    }

    public void Show(Item item) => SetEmote(item);

    public void SetEmote(Item emote)
    {
        emoteAsset = emote;
        RunTimeTextFixer.Fix(Tile.Name, ItemsHelpers.TranslateItem(emote));
        Tile.Duration.Text = I18n.T("store.item.permanent");
        Face.Show(emote);
        Tile.Preview.Component.OnClick(() =>
        {
            StoreAnalytics.LogStoreItemClicked(emote);
            Face.Play();
        });
        SetPurchaseButton();
    }

    protected override void WhenEnabled() => UniduxWrapper.Follow(this, _ => SignedIn.User, _ => SetPurchaseButton());

    void SetPurchaseButton()
    {
        if (emoteAsset is not { } emote)
            return;
        var isOwned = EmotesHelper.MyEmotesNames.Contains(ItemsHelpers.GetAssetName(emote) ?? "");
        Tile.Owned.SetActive(isOwned);
        Tile.Buy.Picture.Object.SetActive(!isOwned);
        Tile.Buy.Surface = isOwned ? Theme.Buttons.SolidGrey : Theme.Buttons.Green;
        Tile.Buy.Component.SetText(isOwned ? I18n.T("store.item.owned") : ItemsHelpers.GetFormattedTokens(emote.price ?? 0));
        Tile.Buy.Component.OnClick(
            isOwned ? () => ToastMessage.ShowText(I18n.T("store.emotes_items.already_bought")) : () => Purchase(emote)
        );
    }

    static void Purchase(Item emote)
    {
        if (emote.price is { } price)
            new SpendingQuestion("emote", "store_item_cost_confirm", "emote_purchase_confirmation", "PRICE", price).Ask("BuyEmote", () =>
                StoreActions.PurchaseItem(emote, duration: null, isEmote: true)
            );
        else
            ToastMessage.ShowText(I18n.T("store.item.not_for_sale"));
    }
}
