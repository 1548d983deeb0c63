/*
 * Shows one card in a popup, with its rarity, an explanation and the buttons that suit it. Build
 * makes the tree once, with the pool and crafting buttons hidden; OnPopupLoaded later finds the
 * card and fills everything in. A cue shard gets the button to the pool competitions, any other
 * card the one to the tutorial. Crafting is offered in addition when the loaded exchange rules
 * cover the card's rarity.
 */
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Collectables.Popups.CollectablesDetailPopup>("Prefabs/Popups/Collectables/CollectablesDetailPopup")]

namespace Quorzel.Collectables.Popups;

/// <summary>One card, what it is good for, and where one gets more.</summary>
sealed class CollectablesDetailPopup : PopupRenderer<CollectablesDetailPopupParameters>, ITemplate
{
    /// <summary>
    /// Gives the picture a least height of 360 × 1.4 = 504.
    /// </summary>
    const float CardWidth = 360;

    readonly Image collectableImage = new()
    {
        KeepsProportions = true,
        TakesRays = false,
        Color = SkiaSharp.SKColors.Transparent,
    };
    readonly Label itemName = Theme.Headline1.Label(Theme.BrassLight),
        rarityLabel = Theme.Title2.Label(Theme.Ivory);
    readonly LocalizedText label = new() { Term = "collectables.card_label" };
    readonly GenericButton learnMoreButton = new("LearnMore") { Surface = Theme.Row, Term = "collectables.tutorial.learn_more" },
        goToCompButton = new("GoToComp") { Term = "collectables.go_to_pool" },
        craftingButton = new("Crafting") { Term = "collectables.crafting.exchange" };

    /// <summary>
    /// The popup becomes a component of the tree made from its own fields, which is how
    /// OnPopupLoaded reaches the same labels and buttons afterwards.
    /// </summary>
    public static SceneObject Build()
    {
        var popup = new CollectablesDetailPopup();
        // Both stay hidden until a card calls for them. RenderCraftingButton relies on this, as it
        // only ever switches its button on.
        popup.goToCompButton.Object.ActiveSelf = popup.craftingButton.Object.ActiveSelf = false;
        return new PopupPanel("CollectableDetails", icon: null)
        {
            Components = { popup },
            Children =
            {
                new SceneObject("Name")
                {
                    Components =
                    {
                        popup.itemName,
                        new LayoutElement { MinHeight = 70 },
                    },
                },
                new SceneObject("Card")
                {
                    Components =
                    {
                        popup.collectableImage,
                        new LayoutElement { MinHeight = CardWidth * CollectableCardItemView.Proportion },
                    },
                },
                new SceneObject("Rarity") { Components = { popup.rarityLabel } },
                new SceneObject("Label") { Components = { Theme.Body1.Label(Theme.Ivory), popup.label } },
                popup.craftingButton,
                popup.goToCompButton,
                popup.learnMoreButton,
            },
        };
    }

    public override void OnPopupLoaded(CollectablesDetailPopupParameters parameters)
    {
        // Takes the entry with the same id from the full list, and not the object passed in. A
        // missing card has a null id, which equals no card's id, so the popup then stays unfilled.
        if (CollectablesHelper.GetAllCollectables().Find(card => card.id == parameters.Collectable?.id) is not { } item)
            return;
        var isCue = item.collectable_details is { IsCueShard: true };
        itemName.Text = RunTimeTextFixer.Fix(ItemsHelpers.TranslateItem(item));
        rarityLabel.Text = I18n.T("collectables.rarity." + item.rarity).ToUpperInvariant();
        rarityLabel.Color = CollectablesHelper.ToTextColor(item.rarity);
        // Other cards keep the term the label was created with.
        if (item.collectable_details is { IsWildCard: true })
            label.Term = "collectables.wild_card_label";
        // The opposite of the pool button's condition below, so one of the two shows and the other
        // does not.
        learnMoreButton.Object.SetActive(!isCue);
        learnMoreButton.Component.OnClick(static () => CollectablePages.Open("collectables.tutorial.deeplink"));
        goToCompButton.Object.SetActive(isCue);
        goToCompButton.Component.OnClick(static () =>
        {
            // Popups are closed first, so that none is left covering the page the link opens.
            PopupsScheduler.DismissAll();
            DeepLinking.GoTo(QuorzelHandlers.GetDeepLink() + "en/competitions/pool");
        });
        RenderCraftingButton(item, isCue);
        ImageLoader.LoadSprite(item.avatar, sprite =>
        {
            // Sprite and colour are set together, because the image starts out transparent and
            // would stay invisible with the sprite alone.
            if (this != null)
                (collectableImage.Sprite, collectableImage.Color) = (sprite, SkiaSharp.SKColors.White);
        });
    }

    /// <summary>Only the collections' screen knows what may be swapped.</summary>
    void RenderCraftingButton(Collectable item, bool isCue)
    {
        // Returning leaves the button hidden. The null check on rarity has to come before
        // ContainsKey, which throws on a null key. An exchange limit of 0 rules crafting out even
        // where the rarity has a rule.
        if (
            isCue
            || item.rarity is null
            || CollectablesStore.Exchange is not { exchange_limit: > 0, item_exchange.requirements_by_rarity: { } rules } exchange
            || !rules.ContainsKey(item.rarity)
        )
            return;
        craftingButton.Object.SetActive(true);
        // The click uses the exchange read when the popup was loaded, not what the store holds by
        // then.
        craftingButton.Component.OnClick(() =>
        {
            PopupsScheduler.DismissAll();
            CraftingPopupHelper.ShowCraftingDrawer(exchange, item);
        });
    }
}
