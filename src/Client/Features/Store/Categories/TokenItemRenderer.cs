using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>The heaps of tokens that the platform's shop has a price for.</summary>
sealed class TokenItemRenderer : Component, ITemplate
{
    /// <summary>Leaves room for the ribbons on the tiles' upper edges.</summary>
    const float Gap = 28;

    static readonly float tileWidth = (Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin - (StoreTile.Columns - 1) * Theme.Space.BetweenTargets) / StoreTile.Columns;

    (InAppProduct Product, string Price)[] shown = [];

    /// <summary>There is something for sale.</summary>
    public bool HasItems => shown.Length > 0;

    public static SceneObject Build()
    {
        var grid = ReadingGrid.Of(StoreTile.Columns, new(tileWidth, TokenItemUI.Height), Theme.Space.BetweenTargets);
        grid.Spacing = grid.Spacing with { Y = Gap };
        return new("TokenItems") { Components = { grid, new TokenItemRenderer() } };
    }

    public void Render(StoreItems? catalogue)
    {
        (InAppProduct, string)[] priced = [.. (catalogue?.tokens ?? []).Select(static product => (product, InAppProductsHelper.GetProductPrice(product) ?? "")).Where(static entry => entry.Item2 != "")];
        if (priced.SequenceEqual(shown))
            return;
        shown = priced;
        foreach (var tile in Object.Children.ToList())
            tile.DestroyNow();
        foreach (var (product, _) in priced)
        {
            var tile = TokenItemUI.Build();
            Object.Children.Add(tile);
            tile.Get<TokenItemUI>()!.SetItem(product, Array.IndexOf(catalogue!.tokens!, product));
        }
    }
}
