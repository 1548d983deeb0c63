using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Store;

/// <summary>A heap of tokens, sold for money.</summary>
sealed class TokenItemUI : Component
{
    public const float Height = 352;

    const float RibbonHeight = 48;

    static readonly PerRun<TokenItemUI?> attempted = new(() => null);

    public required Image tokensImage { get; init; }
    public required Label nameText { get; init; }
    public required Label amountNumberText { get; init; }
    public required RoundedImage labelPanelImage { get; init; }
    public required Label labelPanelText { get; init; }
    public required GenericButton button { get; init; }

    /// <summary>The one whose purchase was begun last: from there the tokens fly to the balance.</summary>
    public static TokenItemUI? AttemptedPurchaseTokenItem
    {
        get => attempted.Value.OrNull();
        set => attempted.Value = value;
    }

    /// <summary>Its place in the store's list.</summary>
    public int storeItemIndex { get; private set; }

    public static SceneObject Build(float height = Height)
    {
        var tile = new StoreTile("Tokens", height: height);
        var (ribbon, word) = (new RoundedImage { Radius = Corners.Pill, TakesRays = false }, Theme.Caption2.Label(Theme.Ink));
        word.IsBold = true;
        word.Wraps = false;
        tile.Buy.Picture.Object.ActiveSelf = false;
        tile.Duration.Color = Theme.BrassLight;
        (tile.Duration.FontSize, tile.Duration.IsBold) = (Theme.Title2.Size, true);
        tile.Components.Add(
            new TokenItemUI
            {
                tokensImage = tile.Picture,
                nameText = tile.Name,
                amountNumberText = tile.Duration,
                labelPanelImage = ribbon,
                labelPanelText = word,
                button = tile.Buy,
            }
        );
        tile.Children.Add(
            new("Label")
            {
                ActiveSelf = false,
                Transform =
                {
                    AnchorMin = new(0.5f, 1),
                    AnchorMax = new(0.5f, 1),
                    Size = new(0, RibbonHeight),
                },
                Components =
                {
                    ribbon,
                    new LayoutElement { IgnoresLayout = true },
                    new HorizontalGroup { Padding = new(Theme.Space.BetweenBlocks, 0), Alignment = Alignment.MiddleCenter },
                    new ContentFitter { Width = Fit.Preferred },
                },
                Children = { new Words("Word", word) },
            }
        );
        return tile;
    }

    /// <param name="itemIndex">Its place in the store's list.</param>
    public void SetItem(InAppProduct item, int itemIndex)
    {
        storeItemIndex = itemIndex;
        Show(item, InAppProductsHelper.GetProductPrice(item) ?? "", isInstant: false);
    }

    /// <summary>For those who lack tokens for something else.</summary>
    public void SetInstantTokenItem(InAppProduct item, JProduct product) =>
        Show(item, InAppProductsHelper.GetProductPrice(product), isInstant: true);

    void Show(InAppProduct item, string price, bool isInstant)
    {
        RunTimeTextFixer.Fix(nameText, item.data?.GetTranslation() ?? "");
        amountNumberText.Text = item.amount.Grouped();
        button.Component.SetText(RunTimeTextFixer.Fix(price));
        ImageLoader.LoadSpriteToTarget(item.image, tokensImage);
        ShowLabel(isInstant ? null : item.data?.label);
        button.Component.OnClick(() =>
        {
            AttemptedPurchaseTokenItem = this;
            PopupsScheduler.Dismiss(PopupsScheduler.GetPopupAround(Object)?.ID ?? "");
            Purchaser.Instance.PurchaseProduct(
                item.store_identifier ?? "",
                onPurchaseSuccess: static () => { },
                instantTokensPurchase: isInstant
            );
            StoreAnalytics.LogStoreTokensBundleClicked(item);
        });
    }

    void ShowLabel(ItemLabel? label)
    {
        var isShown = !string.IsNullOrEmpty(label?.en);
        labelPanelImage.Object.SetActive(isShown);
        if (!isShown)
            return;
        var isGolden = !string.IsNullOrEmpty(label!.color);
        labelPanelImage.Color = isGolden ? Theme.Brass : Theme.Buttons.Purple.Top;
        labelPanelText.Color = isGolden ? Theme.Ink : Theme.Ivory;
        RunTimeTextFixer.Fix(labelPanelText, (I18n.CurrentFamilyLanguage() == "en" ? label.en : label.ar) ?? "");
    }
}
