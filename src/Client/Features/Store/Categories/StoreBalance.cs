/*
 * Lays out a pill with a coin and an amount; the number is left to the TokensRenderer on the
 * label, so no balance is kept here.
 */
using Quorzel.Interface;

namespace Quorzel.Store;

/// <summary>What the player has left to spend, over the tiles of a category.</summary>
sealed class StoreBalance : KitObject
{
    const float Height = 80;

    public StoreBalance()
        : base("Balance")
    {
        var amount = Theme.Title2.Label(Theme.Ivory);
        // The pill's height is fixed, so there is no room for a second line.
        amount.Wraps = false;
        Components.Add(Theme.Pill.Image());
        Components.Add(new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleCenter });
        Components.Add(new ReadingOrder());
        Components.Add(new LayoutElement { Height = Height });
        Children.Add(new Icon("coin", Theme.Brass));
        Children.Add(new Words("Amount", amount) { Components = { new TokensRenderer { text = amount } } });
    }
}
