/*
 * Offers the token heaps in a popup, between a progress bar and a notice for when there are none.
 * It builds its PopupSheet itself, since Sheet asks for a RecyclingList and the heaps are drawn by
 * a TokenItemRenderer. That renderer gets each catalogue from Render here.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Store.TokensSheet>(Quorzel.Models.StorePopupPath.Tokens)]

namespace Quorzel.Store;

/// <summary>The heaps of tokens as a category of their own.</summary>
sealed class TokensSheet : StoreItemsRenderer, ITemplate
{
    public required TokenItemRenderer tokens { get; init; }
    public required SceneObject noItemsSection { get; init; }
    public required SceneObject VIPProgressBar { get; init; }

    public static SceneObject Build()
    {
        // The notice starts hidden, so it is not seen before the first catalogue has come.
        var (tiles, vip, none) = (
            TokenItemRenderer.Build(),
            VIPTiering.VIPProgressBar.Build(),
            new NothingHere("coin", "store.store_items.none") { Object = { ActiveSelf = false } }
        );
        return new PopupSheet("Tokens")
        {
            Components =
            {
                new TokensSheet
                {
                    tokens = tiles.Get<TokenItemRenderer>()!,
                    noItemsSection = none,
                    VIPProgressBar = vip,
                },
            },
            Frame =
            {
                Title = "store.tokens",
                Back = { static () => PopupsScheduler.Dismiss(StoreGridController.CategoryPopup) },
                Content = { new StoreBalance(), vip, tiles, none },
            },
        };
    }

    protected override void Render(StoreItems catalogue)
    {
        tokens.Render(catalogue);
        // Has to follow tokens.Render, or it would go by the catalogue before.
        noItemsSection.SetActive(!tokens.HasItems);
        VIPProgressBar.SetActive(VIPTiering.VIPProgressBar.IsOfferedInStore);
    }
}
