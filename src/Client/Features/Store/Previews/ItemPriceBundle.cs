/*
 * Builds a small tile that offers something for a number of days: the duration as text, and below
 * it a green button with the price. The constructor sets everything once, so another price or
 * duration needs a new tile. The buying itself is left to the caller's buyAction.
 */
using Quorzel.Interface;

namespace Quorzel.Store;

/// <summary>Something for so many days, with its price in tokens.</summary>
sealed class ItemPriceBundle : KitObject
{
    public ItemPriceBundle(float duration, int cost, Action buyAction)
        : base("Bundle")
    {
        var price = new GenericButton("Price")
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.ButtonM,
            Icon = "coin",
            IconColor = Theme.BrassLight,
            IconSize = Theme.IconSize.Small,
            Height = Theme.ButtonHeight.Small,
            Padding = new(8, 0),
            Spacing = 8,
        };
        price.Component.SetText(cost.Grouped());
        // A press only runs buyAction; cost is used for the text alone, so the caller must pass an
        // action that matches it.
        price.Component.OnClickAction(buyAction);
        Components.Add(Theme.Row.Image(Theme.Radius.Button));
        Components.Add(
            new VerticalGroup
            {
                Padding = new(Theme.Space.BetweenTargets),
                Spacing = Theme.Space.BetweenTargets,
                ExpandsWidth = true,
            }
        );
        // All alike, however long their texts are.
        Components.Add(new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 });
        Children.Add(
            new SceneObject("Days")
            {
                Components = { Theme.Title3.Label(Theme.Ivory, ItemsHelpers.GetFormattedItemDuration(duration) ?? "") },
            }
        );
        Children.Add(price);
    }
}
