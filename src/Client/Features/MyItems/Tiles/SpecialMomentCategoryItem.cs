using Quorzel.Models;

namespace Quorzel.MyItems;

/// <summary>
/// A moment among the player's items. One of each type is in use: one of his own, or else that of the house, which is
/// chosen by putting his own away.
/// </summary>
sealed class SpecialMomentCategoryItem : CategoryItem
{
    bool IsDefaultItem => Data.ids is null;

    string? Type => LoadedItem?.special_moment_item_detail?.moment_type;

    IEnumerable<SpecialMomentCategoryItem> Others =>
        Object.Parent!.GetAllInChildren<SpecialMomentCategoryItem>().Where(tile => tile != this);

    /// <summary>Another one for the same card, in use if there is such a one.</summary>
    [ReturnsAlive]
    SpecialMomentCategoryItem? ItemOfType => Others.Where(tile => tile.Type == Type).MaxBy(static tile => tile.Data.active == true);

    protected override void OnItemLoaded(Item loadedItem)
    {
        base.OnItemLoaded(loadedItem);
        // Several have the same name.
        Details.Tile.Duration.Text = I18n.T("special_moments." + Type);
        // Which one is in use shows once all are known.
        if (Others.All(static tile => tile.LoadedItem is not null))
        {
            foreach (var tile in Others.Append(this))
                tile.TryActivate();
        }
    }

    protected override void InitItemActions()
    {
        if (LoadedItem is null)
            return;
        var isInUse = Data.active == true;
        Actions.InitActivateAction(OnActivateClicked, activeState && !isInUse);
        Actions.InitSendAction(OnSendClicked, activeState && Data.transferable);
        Actions.InitRemoveAction(OnRemoveClicked, activeState && isInUse && !IsDefaultItem);
    }

    protected override void OnActivateConfirmed()
    {
        if (!IsDefaultItem)
            base.OnActivateConfirmed();
        else if (ItemOfType is { Data.ids: [var own, ..] })
            ActivateItems(null, [own]);
    }

    protected override void OnRemoveClicked()
    {
        if (!IsDefaultItem)
            base.OnRemoveClicked();
    }

    void TryActivate()
    {
        if (!IsDefaultItem || ItemOfType is { Data.active: true })
            return;
        Data.active = true;
        Details.SetItemBackground(Data);
    }
}
