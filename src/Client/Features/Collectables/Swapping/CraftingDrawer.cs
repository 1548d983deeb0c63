using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Collectables.CraftingDrawer>("Crafting/CraftingCardsDrawer")]

namespace Quorzel.Collectables;

/// <summary>Cards to choose from, by rarity, and a button that goes on.</summary>
abstract class CardsDrawer : PopupRenderer<CraftingPopupParameters>
{
    const int Columns = 4;
    const float CardWidth = 226,
        Gap = 32;

    readonly SceneObject collectablesHolder = new("Grid")
    {
        Components = { ReadingGrid.Of(Columns, new(CardWidth, CollectableCardItemView.HeightOf(CardWidth)), Gap) },
    };
    readonly CollectedCardsRarityFilter collectedCardsRarityFilter = new();
    readonly Dictionary<Collectable, CollectableCardItemView> items = [];

    protected GenericButton continueBtn { get; } =
        new("Continue")
        {
            Surface = Theme.Buttons.Play,
            Term = "continue",
            Interactable = false,
        };

    protected UserItemExchange? userItemExchange { get; private set; }

    protected IReadOnlyDictionary<Collectable, CollectableCardItemView> Items => items;

    protected static int Owned(Collectable card) => SignedIn.User?.collectables?.GetValueOrDefault(card.id) ?? 0;

    protected static Dictionary<string, RarityExchangeRequirements> RulesOf(UserItemExchange exchange) =>
        exchange.item_exchange?.requirements_by_rarity ?? [];

    public override void OnPopupLoaded(CraftingPopupParameters parameters)
    {
        userItemExchange = parameters.UserItemExchange;
        if (userItemExchange is null)
            return;
        foreach (var card in Choose(parameters).ToList())
        {
            var view = new CollectableCardItemView(CardWidth);
            collectablesHolder.Children.Add(view);
            view.Render(card, () => OnCraftingItemSelected(card));
            view.SetCount(Owned(card));
            items[card] = view;
        }
        collectedCardsRarityFilter.OnFilterValueChanged = UpdateItems;
        collectedCardsRarityFilter.Render(
            CollectablesHelper.GetAllRarities().Where(rarity => items.Keys.Any(card => card.collectable_details?.rarity == rarity)),
            renderPoolShards: false
        );
    }

    /// <summary>The cards to be seen.</summary>
    protected abstract IEnumerable<Collectable> Choose(CraftingPopupParameters parameters);

    protected abstract void OnCraftingItemSelected(Collectable card);

    protected SceneObject Build(string name, string title, Action back, SceneObject above)
    {
        var sheet = new PopupSheet("Sheet")
        {
            Frame =
            {
                Title = title,
                Back = { back },
                Content =
                {
                    above,
                    collectedCardsRarityFilter,
                    new ScrollingColumn("Cards") { Blocks = { collectablesHolder } },
                    continueBtn,
                },
            },
        };
        var drawer = new SceneObject(name) { Components = { this }, Children = { sheet } };
        drawer.Transform.Fill();
        return drawer;
    }

    void UpdateItems()
    {
        var shown = collectedCardsRarityFilter.FilterCollectableItems(items.Keys);
        foreach (var (card, view) in items)
            view.Object.SetActive(shown.Contains(card));
    }
}

/// <summary>The first step: which card the player wants.</summary>
sealed class CraftingDrawer : CardsDrawer, ITemplate
{
    readonly CardPicture previewCard = new(UprightCanvas.Between(190, 260));
    Collectable? selectedCard;

    public static SceneObject Build()
    {
        var drawer = new CraftingDrawer();
        drawer.continueBtn.Clicked.Add(drawer.Continue);
        return drawer.Build(
            "CraftingCards",
            "collectables.crafting.choose_card_title",
            CraftingPopupHelper.CloseCraftingDrawer,
            drawer.previewCard
        );
    }

    public override void OnPopupLoaded(CraftingPopupParameters parameters)
    {
        base.OnPopupLoaded(parameters);
        previewCard.Show(null);
        if (Items.Keys.FirstOrDefault(card => card.id == parameters.SelectedCard?.id) is { } wanted)
            OnCraftingItemSelected(wanted);
    }

    protected override IEnumerable<Collectable> Choose(CraftingPopupParameters parameters) =>
        CollectablesHelper
            .GetAllCollectables()
            .Where(card => card.name is { } name && RulesOf(parameters.UserItemExchange!).ContainsKey(name));

    protected override void OnCraftingItemSelected(Collectable card)
    {
        selectedCard = selectedCard == card ? null : card;
        foreach (var (other, view) in Items)
            view.IsMarked = other == selectedCard;
        continueBtn.Interactable = selectedCard is not null;
        previewCard.Show(selectedCard);
    }

    void Continue()
    {
        if (selectedCard is not { } card)
            return;
        CraftingPopupHelper.CloseCraftingDrawer();
        CraftingPopupHelper.ShowCardsExchangeDrawer(userItemExchange, card);
    }
}
