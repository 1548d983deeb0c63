using System.Globalization;
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Collectables.PreviewExchangeDrawer>("Crafting/PreviewExchangeDrawer")]
[assembly: Template<Quorzel.Collectables.CraftingConfirmationPopup>("Crafting/ExchangeConfirmationPopup")]

namespace Quorzel.Collectables;

/// <summary>The third step: what the player gets, and what he gives for it.</summary>
sealed class PreviewExchangeDrawer : PopupRenderer<CraftingPopupParameters>, ITemplate
{
    const int PerLine = 6;
    const float PaidWidth = 122,
        Gap = 20;

    static readonly float wantedWidth = 320;

    readonly CardPicture selectedCard = new(wantedWidth);
    readonly Label rarityText = Theme.Title2.Label(Theme.Ivory);
    readonly SceneObject paid = new("Paid")
    {
        Components = { ReadingGrid.Of(PerLine, new(PaidWidth, PaidWidth * CollectableCardItemView.Proportion), Gap) },
    };
    readonly SwapValue remainingExchangesText = new("collectables.crafting.swaps_left"),
        exchangeCostText = new("collectables.crafting.cost"),
        exchangeCardText = new("collectables.crafting.cards");
    readonly GenericButton exchangeButton = new("Exchange") { Surface = Theme.Buttons.Play, Term = "collectables.crafting.exchange" },
        changeCardButton = new("ChangeCard") { Surface = Theme.Row, Term = "collectables.crafting.change_card" };

    public static SceneObject Build()
    {
        var popup = new PreviewExchangeDrawer();
        var panel = new PopupPanel("Panel", "swap")
        {
            Children =
            {
                PopupPanel.Header("collectables.crafting.preview_title"),
                new SceneObject("Wanted")
                {
                    Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                    Children = { popup.selectedCard },
                },
                new SceneObject("Rarity") { Components = { popup.rarityText } },
                popup.paid,
                popup.exchangeCardText,
                popup.exchangeCostText,
                popup.remainingExchangesText,
                popup.exchangeButton,
                popup.changeCardButton,
            },
        };
        var screen = new SceneObject("CraftingPreview") { Components = { popup }, Children = { panel } };
        screen.Transform.Fill();
        return screen;
    }

    public override void OnPopupLoaded(CraftingPopupParameters parameters)
    {
        var all = CollectablesHelper.GetAllCollectables();
        if (all.Find(card => card.id == parameters.DesiredItemId) is not { } wanted)
            return;
        var (given, cost) = (parameters.ItemIdsToExchange, parameters.SilverTokensCost);
        selectedCard.Show(wanted);
        rarityText.Text = I18n.T("collectables.rarity." + wanted.rarity).ToUpperInvariant();
        rarityText.Color = CollectablesHelper.ToTextColor(wanted.rarity);
        foreach (var card in given.Select(id => all.Find(card => card.id == id)).OfType<Collectable>())
        {
            var picture = new CardPicture(PaidWidth);
            paid.Children.Add(picture);
            picture.Show(card);
        }
        remainingExchangesText.Show(parameters.RemainingExchanges);
        exchangeCardText.Show(string.Create(CultureInfo.InvariantCulture, $"{given.Count}/{given.Count}"));
        exchangeCostText.Show(cost, isMissing: (SignedIn.User?.silver_tokens ?? 0) < cost);
        exchangeButton.Component.OnClick(() =>
            CraftingPopupHelper.ShowCraftingConfirmationPopup(parameters.DesiredItemId, given, cost, parameters.RemainingExchanges)
        );
        changeCardButton.Component.OnClick(() =>
        {
            CraftingPopupHelper.ClosePreviewExchangeDrawer();
            CraftingPopupHelper.ShowCraftingDrawer(parameters.UserItemExchange, null);
        });
    }
}

/// <summary>The last step: whether he really wants to.</summary>
sealed class CraftingConfirmationPopup : PopupRenderer<CraftingPopupParameters>, ITemplate
{
    readonly SwapValue silverTokensCostText = new("collectables.crafting.cost"),
        exchangesLeftText = new("collectables.crafting.left");
    readonly GenericButton confirmButton = new("Confirm") { Surface = Theme.Buttons.Play, Term = "confirm" };

    public static SceneObject Build()
    {
        var popup = new CraftingConfirmationPopup();
        return new PopupPanel("CraftingConfirmation", "swap")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("collectables.crafting.confirm_title"),
                popup.silverTokensCostText,
                popup.exchangesLeftText,
                popup.confirmButton,
            },
        };
    }

    public override void OnPopupLoaded(CraftingPopupParameters parameters)
    {
        silverTokensCostText.Show(parameters.SilverTokensCost);
        exchangesLeftText.Show(parameters.RemainingExchanges - 1);
        confirmButton.Component.OnClick(() => CraftingPopupHelper.ExchangeItems(parameters.DesiredItemId, parameters.ItemIdsToExchange));
    }
}

/// <summary>Something that is counted, with its name before it.</summary>
sealed class SwapValue : KitObject
{
    const float Height = 72;

    readonly Label value = Theme.Title2.Label(Theme.BrassLight);

    public SwapValue(string term)
        : base("Value")
    {
        var name = PopupPanel.Line("Name", term, Theme.Body1, Theme.Ivory);
        Components.Add(
            new RoundedImage
            {
                Color = Theme.Reef,
                Radius = Corners.Pill,
                TakesRays = false,
            }
        );
        Components.Add(new HorizontalGroup { Padding = new(Theme.Space.Inside, 0), Alignment = Alignment.MiddleLeft });
        Components.Add(new ReadingOrder());
        Components.Add(new LayoutElement { Height = Height });
        Children.Add(name);
        Children.Add(new("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } });
        Children.Add(new Words("Number", value));
    }

    public void Show(int number, bool isMissing = false)
    {
        Show(number.Grouped());
        value.Color = isMissing ? DesignConsts.RED_TEXT : Theme.BrassLight;
    }

    public void Show(string text) => value.Text = text;
}
