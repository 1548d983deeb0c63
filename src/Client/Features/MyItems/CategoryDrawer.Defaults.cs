namespace Quorzel.MyItems;

// What everybody has, and the server does not list.
sealed partial class CategoryDrawer
{
    /// <summary>Behind the cue in use, whose place it takes when that is put away.</summary>
    void AddDefaultCue(List<MyItemsModels.CategoryItem> items)
    {
        if (
            items.Count == 0
            || !MyItemsHelper.IsCuePoolItem(Kind)
            || SignedIn.Settings?.default_pool_cue is not { } cue
            || items.Exists(item => item.item_id == cue.id)
        )
            return;
        var inUse = items.Find(static item => item.active == true);
        items.Insert(
            inUse is null ? 0 : 1,
            new()
            {
                name = DefaultCue,
                mini_item = cue,
                item_id = cue.id,
                active = inUse is null,
                ids = inUse?.ids ?? [],
            }
        );
    }

    void AddDefaultMoments(List<MyItemsModels.CategoryItem> items)
    {
        var moments = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.default_special_moments;
        if (Kind != ItemsHelpers.AppliesOn.SpecialMoment || moments is null || SignedIn.Settings is not { can_play_special_moment: true })
            return;
        foreach (var moment in moments.Values.Where(moment => !items.Exists(item => item.item_id == moment.id)).ToList())
            items.Add(
                new()
                {
                    mini_item = moment,
                    item_id = moment.id,
                    name = moment.name,
                    active = false,
                }
            );
    }
}
