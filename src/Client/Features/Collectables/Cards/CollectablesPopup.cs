/*
 * A screen with the rarity filter on top and the player's cards scrolling beneath it. Being
 * enabled or hearing of a change in the collectables runs Render, which rebuilds the filter and
 * then the cards; picking a filter redraws the cards alone. The cards are filtered, then sorted,
 * then handed to the view with the user's counts.
 */
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Collectables.Popups.CollectablesPopup>("Prefabs/Popups/Collectables/CollectablesPopup")]

namespace Quorzel.Collectables.Popups;

/// <summary>All cards of the player's.</summary>
sealed class CollectablesPopup : Component, ITemplate
{
    readonly CollectedCardsRarityFilter collectedCardsRarityFilter = new();
    readonly CollectableCardsView collectableCardsView = new();

    public static SceneObject Build()
    {
        var popup = new CollectablesPopup();
        var sheet = new PopupSheet("Sheet")
        {
            Frame =
            {
                Title = "collectables.cards.title",
                Back = { static () => PopupsScheduler.Dismiss("collectables") },
                Content =
                {
                    popup.collectedCardsRarityFilter,
                    new ScrollingColumn("Page") { Blocks = { popup.collectableCardsView } },
                },
            },
        };
        var screen = new SceneObject("Collectables") { Components = { popup }, Children = { sheet } };
        screen.Transform.Fill();
        return screen;
    }

    /// <summary>
    /// Bound to UpdateItems and not to Render, which would reset the choice just made.
    /// </summary>
    protected override void WhenCreated() => collectedCardsRarityFilter.OnFilterValueChanged = UpdateItems;

    protected override void WhenEnabled()
    {
        CollectablesReducer.On(this, _ => Render());
        Render();
    }

    void Render()
    {
        // Goes first because it sets the filter back to "all", and UpdateItems reads that value.
        collectedCardsRarityFilter.Render();
        UpdateItems();
    }

    /// <summary>
    /// With nobody signed in the counts are empty, so the view leaves out every card and shows its
    /// notice.
    /// </summary>
    void UpdateItems() =>
        collectableCardsView.Render(
            CollectablesHelper.SortCollectablesBySortIndex(
                collectedCardsRarityFilter.FilterCollectableItems(CollectablesHelper.GetAllCollectables())
            ),
            SignedIn.User?.collectables ?? []
        );
}
