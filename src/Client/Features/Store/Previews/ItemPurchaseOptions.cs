using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>Below a preview: one button that buys, or one for each time that the item is sold for.</summary>
sealed class ItemPurchaseOptions : Component
{
    public required SceneObject buySection { get; init; }
    public required Label buyText { get; init; }
    public required GenericButton buyButton { get; init; }
    public required SceneObject bundleSection { get; init; }

    public static ItemPurchaseOptions Build()
    {
        var text = Theme.Body2.Label(Theme.Mist);
        var buy = new GenericButton("Buy")
        {
            Surface = Theme.Buttons.Play,
            Icon = "coin",
            Text = "0",
        };
        var options = new ItemPurchaseOptions
        {
            buyText = text,
            buyButton = buy,
            buySection = new Column("BuySection", Theme.Space.BetweenTargets)
            {
                Object = { ActiveSelf = false },
                ExpandsWidth = true,
                Children =
                {
                    new SceneObject("BuyText") { Components = { text } },
                    buy,
                },
            },
            bundleSection = new Row("BundleSection", Theme.Space.BetweenTargets, Alignment.UpperLeft)
            {
                Object = { ActiveSelf = false },
                ExpandsWidth = true,
            },
        };
        _ = new Column("Options")
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Components = { options },
            Children = { options.buySection, options.bundleSection },
        };
        return options;
    }

    /// <summary>Sells an item for tokens.</summary>
    public void Setup(Item item)
    {
        Object.SetActive(true);
        if (item.validity_duration is not { Count: not 1 } durations)
        {
            var price = item.price ?? 0;
            ShowBuyButton("", price.Grouped(), () => ItemsHelpers.BuyItem(item, ItemsHelpers.FirstDuration(item), price));
            return;
        }
        bundleSection.SetActive(true);
        foreach (var duration in durations)
        {
            if (!float.TryParse(duration.ToText(), NumberStyles.Float, CultureInfo.InvariantCulture, out var days))
                continue;
            var cost = ItemsHelpers.GetPriceForDays(item, days);
            bundleSection.Children.Add(new ItemPriceBundle(days, cost, () => ItemsHelpers.BuyItem(item, days, cost)));
        }
    }

    /// <summary>Leaves the sale to an offer.</summary>
    public void Setup(ItemPreviewPopup.OfferPreviewDetails details)
    {
        Object.SetActive(true);
        ShowBuyButton(details.text, details.buttonText, details.onButtonPressed);
        if (!details.IsInTokens)
            buyButton.Picture.Object.SetActive(false);
    }

    void ShowBuyButton(string text, string price, Action buy)
    {
        buySection.SetActive(true);
        buyText.Text = text;
        buyText.Object.SetActive(text != "");
        buyButton.Picture.Object.SetActive(text == "");
        buyButton.Component.SetText(price);
        buyButton.Component.OnClickAction(buy);
    }
}
