namespace Quorzel.Core.DynamicTabController;

/// <summary>The bar that tabs are chosen on.</summary>
public interface IDynamicTabSelector
{
    void ConfigureSelectorOptions(DynamicTabControllerOptions options);

    /// <summary>Adds a chip for the tab. True for the first, which gets the mark of the open one.</summary>
    bool AddTabSelector(UITab tab, Action<string> onSelectorClicked);

    void AnimateTabSelectorText(IText text, bool selected);

    void UpdateSelectorToggle(Transform parent);

    void DeSelect();
}
