/*
 * Draws a grid of the token products for which a price is found. Render remembers what it drew and
 * builds the tiles again only when products or prices differ. HasItems speaks of that last
 * drawing, so it is to be read after Render.
 */
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>The heaps of tokens that the platform's shop has a price for.</summary>
sealed class TokenItemRenderer : Component, ITemplate
{
    /// <summary>Leaves room for the ribbons on the tiles' upper edges.</summary>
    const float Gap = 28;

    const float RowWidth = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin;

    static readonly Vector2 usualTile =
            new((RowWidth - (StoreTile.Columns - 1) * Theme.Space.BetweenTargets) / StoreTile.Columns, TokenItemUI.Height),
        newerTile = new(300, 416);

    (InAppProduct Product, string Price)[] shown = [];

    /// <summary>There is something for sale.</summary>
    public bool HasItems => shown.Length > 0;

    public static SceneObject Build() =>
        new("TokenItems") { Components = { ReadingGrid.Of(StoreTile.Columns, usualTile, Gap), new TokenItemRenderer() } };

    public void Render(StoreItems? catalogue)
    {
        (InAppProduct, string)[] priced =
        [
            .. (catalogue?.tokens ?? [])
                .Select(static product => (product, InAppProductsHelper.GetProductPrice(product) ?? ""))
                .Where(static entry => entry.Item2 != ""),
        ];
        if (priced.SequenceEqual(shown))
            return;
        shown = priced;
        // The columns share the width that the tiles leave over; for the usual tile that comes to
        // BetweenTargets again.
        var (grid, size) = (Object.Get<GridGroup>()!, SignedIn.Settings is { new_tokens_bundle_design: true } ? newerTile : usualTile);
        (grid.CellSize, grid.Spacing) = (size, new((RowWidth - StoreTile.Columns * size.X) / (StoreTile.Columns - 1), Gap));
        Object.DestroyChildrenNow();
        foreach (var (product, _) in priced)
        {
            var heap = TokenItemUI.Build(size.Y);
            Object.Children.Add(heap);
            // The index counts in the whole catalogue, not among the priced: if the first product
            // has no price, the second is still passed as 1. The catalogue cannot be null here, as
            // there would be nothing to loop over.
            heap.Get<TokenItemUI>()!.SetItem(product, Array.IndexOf(catalogue!.tokens!, product));
        }
    }
}
