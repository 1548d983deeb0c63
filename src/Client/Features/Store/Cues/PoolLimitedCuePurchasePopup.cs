/*
 * Sells a cue by the day: Open shows the popup, and Setup puts the cue on the card and adds a
 * price for each offer. Pressing a price closes the popup and buys the cue for that duration,
 * after which the player's things are fetched again.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

[assembly: Template<Quorzel.Store.PoolLimitedCuePurchasePopup>(Quorzel.Store.PoolLimitedCuePurchasePopup.Path)]

namespace Quorzel.Store;

/// <summary>A cue that is sold for some days only, with a price for each.</summary>
sealed class PoolLimitedCuePurchasePopup : Component, ITemplate
{
    internal const string Path = "Store/PoolLimitedCuePurchasePopup";

    const string Id = "pool_limited_cue_purchase_popup";

    public required CueContent Cue { get; init; }
    public required SceneObject contentParent { get; init; }

    public static SceneObject Build()
    {
        // The card goes without actions, since the prices below it are what is pressed.
        var cue = new CueContent("Cue", hasActions: false);
        var prices = new Row("Prices", Theme.Space.BetweenTargets, Alignment.UpperLeft) { ExpandsWidth = true };
        return new PopupPanel("LimitedCue", "timer", Theme.CanvasWidth - 2 * Theme.Space.BetweenTargets)
        {
            Components =
            {
                new PoolLimitedCuePurchasePopup { Cue = cue, contentParent = prices },
            },
            Children = { PopupPanel.Header("cues.for_some_days"), cue, prices },
        };
    }

    /// <summary>
    /// Setup is skipped if Show gives no popup.
    /// </summary>
    public static void Open(Item cue) =>
        PopupsScheduler
            .Show<PoolLimitedCuePurchasePopup>(
                new BasePopup(Id)
                {
                    TemplatePath = Path,
                    BlurBackground = true,
                    OpenAnimation = new(ScaleUp),
                    DismissAnimation = new(ScaleDown),
                }
            )
            .OrNull()
            ?.Setup(cue);

    /// <summary>
    /// To be called once for each popup: the prices are added to the row without clearing it, so a
    /// second call would list them twice.
    /// </summary>
    void Setup(Item cueItem)
    {
        Cue.SetProfile(cueItem, owned: false, null);
        // A cue without offers gets no prices. Each turn of the loop has its own offer, so each
        // button keeps the duration that it shows.
        foreach (var offer in cueItem.purchasable_durations_prices ?? [])
            contentParent.Children.Add(new ItemPriceBundle(offer.duration, offer.price, () =>
                {
                    PopupsScheduler.Dismiss(Id);
                    StoreActions.PurchaseItem(cueItem, offer.duration, customCallback: static () => StoreActions.GetMyItems(null));
                }));
    }
}
