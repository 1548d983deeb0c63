/*
 * Gives a pile of closed cards the player's card back and turns presses into clicks. WhenCreated
 * starts the loading, which passes through Load to Show; subclasses supply the cards and the
 * action.
 */
using Quorzel.Models;

namespace Quorzel;

/// <summary>Closed cards beside the others, which answer a click.</summary>
public abstract class DrawPile : StateWidget, IWorldPressHandler
{
    const double BetweenClicks = 0.25;
    const float Pressed = 0.87f,
        PressLasts = 0.1f;

    /// <summary>
    /// So low that the first press passes the waiting time.
    /// </summary>
    double clickedAt = double.MinValue;

    /// <summary>They get the back that the player wears.</summary>
    protected abstract IReadOnlyList<SpriteRenderer> Closed { get; }

    protected abstract void Click();

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (GamesHelper.ShouldUseTheNewCircleStacker())
            ItemsHelpers.GetActiveItem(ItemsHelpers.AppliesOn.CardBack, worn => Load(worn ?? SignedIn.User?.default_card_back));
    }

    void Load(Item? item)
    {
        if (item?.asset_name is { Length: > 0 } name)
            AddressableHelper.LoadAfterGameLoaded(name, ItemsHelpers.AppliesOn.CardBack, back => Show(name, back)).Forget();
    }

    void Show(string name, Template? back)
    {
        // Loading may finish after the pile is gone.
        if (IsDestroyed)
            return;
        foreach (var card in Closed)
        {
            var place = new SceneObject(name)
            {
                Transform = { LocalScale = new(card.Size.X / CardDesign.Current.Size.X) },
                Components =
                {
                    new SortingGroup { SortingLayer = card.SortingLayer, SortingOrder = card.SortingOrder },
                },
            };
            card.Object.Children.Add(place);
            // The plain sprite is switched off only if the back could be made; on null it stays
            // visible.
            card.Enabled = AddressableHelper.Instantiate(name, ItemsHelpers.AppliesOn.CardBack, back, place) is null;
        }
    }

    void IWorldPressHandler.OnWorldPress()
    {
        if (!FinishGameButton.IsRacing || Time.SinceStart - clickedAt < BetweenClicks || !RaycastInputController.CanRaycast(""))
            return;
        // Set only for accepted presses, so ignored ones do not prolong the wait. The shrinking
        // and growing take 0.2 seconds together and end before the next click can count at 0.25.
        clickedAt = Time.SinceStart;
        Tweens.Sequence().Append(Transform.ScaleTo(Pressed, PressLasts)).Append(Transform.ScaleTo(1, PressLasts));
        Click();
    }
}
