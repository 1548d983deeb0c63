/*
 * Turns the store's super offers into pages of a PageStrip and hides the whole column when there
 * are none. StartRender filters and sorts them, then either rebuilds the pages through
 * RenderOffers or only refreshes the cards that already stand. The ids in shown and the pages in
 * superOfferUIs are written together in the same order, and that pairing decides which way is
 * taken.
 */
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>The super offers as pages above the categories.</summary>
sealed class OffersRenderer : Component, ITemplate
{
    const float Height = 344;

    readonly List<SuperOfferUI> superOfferUIs = [];
    int[] shown = [];
    Routine? asking;

    public required PageStrip Strip { get; init; }

    public static SceneObject Build()
    {
        var strip = new PageStrip("Strip", Height) { Mask = { Padding = new(0, -Theme.Space.BetweenTargets) } };
        return new Column("Offers", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Components = { new OffersRenderer { Strip = strip } },
            Children = { strip, strip.Dots },
        };
    }

    public void StartRender(StoreItems storeItems)
    {
        // Those that are paid by watching adverts come last.
        List<SuperOffer> offers =
        [
            .. (storeItems.super_offers ?? [])
                .Where(static superOffer => superOffer.offers is { Count: > 0 })
                .OrderBy(static superOffer => superOffer.offers!.TrueForAll(static offer => offer.payment_method == "ads_views")),
        ];
        Object.SetActive(offers.Count > 0);
        // Ids are compared in order, so a changed order also rebuilds. Only when they match does
        // Zip run, which pairs each page with the new data of the same super offer; a page that is
        // over is rebuilt if that data has time left again.
        if (
            !offers.Select(static superOffer => superOffer.id).SequenceEqual(shown)
            || superOfferUIs.Zip(offers).Any(static pair => pair.First.IsOver && pair.Second.GetSecondsLeft() > 0)
        )
            RenderOffers(offers);
        else
            superOfferUIs.ForEach(static block => block.AttachedOffers.ForEach(static card => card.UpdateOfferData()));
    }

    void RenderOffers(List<SuperOffer> offers)
    {
        shown = [.. offers.Select(static superOffer => superOffer.id)];
        foreach (var block in superOfferUIs)
            block.Object.DestroyNow();
        superOfferUIs.Clear();
        foreach (var superOffer in offers)
        {
            var block = new SuperOfferUI(superOffer, AskForNext);
            Strip.Pages.Children.Add(block);
            superOfferUIs.Add(block);
            SuperOffersAnalytics.StoreView(superOffer.id);
        }
        Strip.Dots.Component.Mark();
    }

    /// <summary>Most end together.</summary>
    void AskForNext()
    {
        // One routine at a time serves all pages; its condition turns true once this component is
        // gone or no page is over.
        if (asking is not { IsRunning: true })
            asking = Routines.Start(StoreActions.AwaitNextOffers(() => this == null || !superOfferUIs.Exists(block => block.IsOver)));
    }
}
