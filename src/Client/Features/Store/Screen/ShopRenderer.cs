using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>The ways to the categories, in two rows of the same width: membership takes the place that is left over.</summary>
sealed class ShopRenderer : Component, ITemplate
{
    const int Rows = 2;

    public static SceneObject Build() =>
        new Column("Shop", Theme.Space.BetweenTargets) { ExpandsWidth = true, Components = { new ShopRenderer() } };

    public void Render(IReadOnlyList<StoreModels.StoreCategory> categories, Action<string> open)
    {
        Object.DestroyChildrenNow();
        var columns = (categories.Count + Rows - 1) / Rows;
        var width = (Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin - (columns - 1) * Theme.Space.BetweenTargets) / columns;
        var isUneven = categories.Count % Rows != 0;
        foreach (var part in categories.Chunk(columns))
        {
            var row = new Row("Row", Theme.Space.BetweenTargets, Alignment.UpperLeft);
            foreach (var category in part)
            {
                var isWide = isUneven && category.type == "zorva";
                row.Children.Add(
                    new StoreCategoryButton(category, isWide ? 2 * width + Theme.Space.BetweenTargets : width, isWide, () =>
                        open(category.type!)
                    )
                );
            }
            Object.Children.Add(row);
        }
    }
}
