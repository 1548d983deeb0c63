using Quorzel.Interface;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <summary>The kinds of gifts, of which one is open, or none while the bag is.</summary>
sealed class GiftsCategories : Component
{
    readonly List<GiftCategoryUI> loadedCategories = [];

    public required SceneObject categoriesTabContainer { get; init; }

    /// <summary>Opens the first one, but not for those who learn what the bag is.</summary>
    /// <param name="onClick">Is given the id of the category.</param>
    public void RenderGiftCategories(string context, Action<int> onClick) => GiftsActions.GetGiftsCategories(context, (_, categories) =>
        {
            if (this == null || categories is not { Count: > 0 })
                return;
            foreach (var category in categories)
            {
                var tab = new GiftCategoryUI(category);
                tab.Clicked.Add(() => Press(tab, onClick));
                loadedCategories.Add(tab);
                categoriesTabContainer.Children.Add(tab);
            }
            if (context != GiftsHelper.InGameFtueContext)
                Press(loadedCategories[0], onClick);
        });

    /// <returns>False when there is no such category.</returns>
    public bool AutoSelectCategory(int categoryId)
    {
        DeselectAll();
        if (loadedCategories.Find(tab => tab.Category.id == categoryId) is not { } found)
            return false;
        Press(found, null);
        return true;
    }

    public void DeselectAll() => loadedCategories.ForEach(tab => tab.UpdateSelection(false));

    void Press(GiftCategoryUI pressed, Action<int>? onClick)
    {
        DeselectAll();
        pressed.UpdateSelection(true);
        SocialGiftingAnalytics.LogGiftsCategoryBtnPressed(pressed.Category.name);
        onClick?.Invoke(pressed.Category.id);
    }
}

/// <summary>The tab of one category.</summary>
sealed class GiftCategoryUI : GenericButton
{
    static readonly Surface selectedBackground = new(Theme.Brass, Theme.Ink),
        defaultBackground = Theme.Panel;

    public GiftCategoryUI(GiftCategory category)
        : base("Category")
    {
        Category = category;
        (Type, Height, Radius, Text) = (Theme.ButtonS, Theme.ButtonHeight.Small, Corners.Pill, RunTimeTextFixer.Fix(category.name ?? ""));
        UpdateSelection(false);
    }

    public GiftCategory Category { get; }

    public void UpdateSelection(bool state) => Surface = state ? selectedBackground : defaultBackground;
}
