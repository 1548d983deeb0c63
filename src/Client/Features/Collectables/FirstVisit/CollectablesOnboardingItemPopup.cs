using System.Globalization;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Collectables.CollectablesOnboardingItemPopup>("Prefabs/Popups/Collectables/CollectablesOnboardingItemPopup")]

namespace Quorzel.Collectables;

/// <summary>One collection, as large as there is room. Nothing opens it yet.</summary>
sealed class CollectablesOnboardingItemPopup : Component, ITemplate
{
    public const string Id = "collectables_onboarding_item_popup";

    readonly Label nameText = Theme.Headline1.Label(Theme.BrassLight),
        levelsText = Theme.Title2.Label(Theme.Ivory);
    readonly ItemStage stage = new(UprightCanvas.Between(460, 640));

    public static SceneObject Build()
    {
        var popup = new CollectablesOnboardingItemPopup();
        popup.stage.ShowArrows(0, 1);
        popup.stage.RenderState("");
        return new PopupPanel("CollectablesOnboardingItem", "packs")
        {
            Components = { popup },
            Children =
            {
                new SceneObject("Header")
                {
                    Components =
                    {
                        popup.nameText,
                        new LayoutElement { MinHeight = 70 },
                    },
                },
                popup.stage,
                new SceneObject("Levels") { Components = { popup.levelsText } },
                new GenericButton("Unlock")
                {
                    Surface = Theme.Buttons.Play,
                    Type = Theme.Headline2,
                    Term = "collectables.unlock_label",
                    Clicked = { static () => PopupsScheduler.Dismiss(Id) },
                },
            },
        };
    }

    protected override void WhenEnabled() => CollectablesReducer.On(this, state =>
        {
            if (state.GetState<CollectablesState>().previewItemCollection is { } collection)
                Render(collection);
        });

    public void Render(int itemCollectionId)
    {
        if (UniduxWrapper.State.GetState<CollectablesState>().previewItemCollection is { } known && known.id == itemCollectionId)
            Render(known);
        else
            CollectablesActions.GetItemCollection(itemCollectionId);
    }

    void Render(ItemCollection collection)
    {
        var (reached, count) = (collection.current_level_number, collection.number_of_levels.ToString(CultureInfo.InvariantCulture));
        nameText.Text = I18n.T(collection.name ?? "");
        levelsText.Text =
            reached == 0
                ? I18n.T("collectables.levels_label", "LEVELS", count)
                : I18n.T(
                    "collectables.level_number",
                    new Dictionary<string, string>
                    {
                        ["LEVEL"] = Math.Clamp(reached + 1, 0, collection.number_of_levels).ToString(CultureInfo.InvariantCulture),
                        ["LEVELS"] = count,
                    }
                );
        ItemsHelpers.GetItem(collection.levels?.ElementAtOrDefault(reached)?.item, item =>
        {
            if (this != null && item is not null)
                stage.Render(item);
        });
    }
}
