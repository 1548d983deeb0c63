/*
 * Opens a popup that shows an item in use, with its title above and the ways to buy it below.
 * PreviewItem finds the template for the item's kind, has the scheduler show the popup and then
 * fills it through ShowItemPreview. The purchase options are set either from the item itself or
 * from details that the caller gives, as for an offer.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

[assembly: Template<Quorzel.ItemPreviewPopup>(Quorzel.ItemPreviewPopup.OfferItemPreviewPopupTemplatePath)]

namespace Quorzel;

/// <summary>An item as it looks in use, and how to buy it.</summary>
sealed class ItemPreviewPopup : Component, ITemplate
{
    public const string LBOfferItemPreviewId = "offer_item_preview_popup",
        OfferItemPreviewPopupTemplatePath = "Items/Popups/ItemPreviewPopup";

    /// <summary>
    /// In seconds: the preview stays hidden for 0.25, then fades in, and is fully visible after
    /// 0.35.
    /// </summary>
    const float FadeTime = 0.1f,
        FadeDelay = 0.25f;

    public required Label title { get; init; }
    public required SceneObject mainContainer { get; init; }
    public required TransparencyGroup canvasGroup { get; init; }
    public required ItemPurchaseOptions options { get; init; }

    /// <param name="text">Empty leaves the price alone, with a coin if it is in tokens.</param>
    public readonly record struct OfferPreviewDetails(string text, string buttonText, Action onButtonPressed, bool IsInTokens = true);

    public static SceneObject Build()
    {
        // Starts transparent; ShowItemPreview fades it in once the preview has been created.
        var content = new TransparencyGroup { Alpha = 0 };
        var (title, options) = (Theme.Headline1.Label(Theme.BrassLight), ItemPurchaseOptions.Build());
        (title.LargestSize, title.SmallestSize) = (Theme.Headline1.Size, Theme.Title3.Size);
        // Its height is fixed to that of the previews, so the popup has its full size before one
        // is loaded into it.
        var place = new SceneObject("Preview")
        {
            Components =
            {
                content,
                new LayoutElement { Height = ItemPreview.Height },
            },
        };
        return new PopupPanel("ItemPreviewPopup", "eye")
        {
            Components =
            {
                new ItemPreviewPopup
                {
                    title = title,
                    mainContainer = place,
                    canvasGroup = content,
                    options = options,
                },
            },
            Children =
            {
                new SceneObject("Title") { Components = { title } },
                place,
                options.Object,
            },
        };
    }

    /// <returns>None for a kind of item that there is nothing to see of, or if a preview is open already.</returns>
    public static ItemPreviewPopup? PreviewItem(Item item, bool showPriceData)
    {
        // Checked before anything is shown, so a kind without a template never opens an empty
        // popup.
        if (StoreModels.GetPreviewTemplatePath(item.applies_on) is not { } path)
            return null;
        var popup = PopupsScheduler.Show<ItemPreviewPopup>(
            new BasePopup(LBOfferItemPreviewId)
            {
                TemplatePath = OfferItemPreviewPopupTemplatePath,
                BlurBackground = true,
                CloseBackground = true,
                OpenAnimation = new(ScaleUp),
                DismissAnimation = new(ScaleDown),
            }
        );
        // The scheduler may give no popup; then nothing is filled and the caller gets that result
        // back.
        popup.OrNull()?.ShowItemPreview(item, path, showPriceData);
        return popup;
    }

    /// <summary>
    /// The item's own price is left out, because the details given here set up the options instead.
    /// If no popup opened, they are dropped.
    /// </summary>
    public static void PreviewItem(Item item, OfferPreviewDetails offerPreviewDetails) =>
        PreviewItem(item, showPriceData: false)?.options.Setup(offerPreviewDetails);

    /// <summary>
    /// Needs a path that leads to a template; PreviewItem has made sure that the item's kind has
    /// one.
    /// </summary>
    void ShowItemPreview(Item item, string path, bool showPriceData)
    {
        title.Text = item.GetName();
        var preview = Resources.Load<Template>(path)!.Create(mainContainer);
        preview.Transform.Fill();
        // Each kind's template brings its own ItemPreview, which knows how to show the item; a
        // template without one is shown as it is.
        preview.GetInChildren<ItemPreview>()?.Show(item);
        // When false, the options are left for the caller to set up.
        if (showPriceData)
            options.Setup(item);
        canvasGroup.FadeTo(1, FadeTime).After(FadeDelay);
    }
}
