using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>All collections of one sort. They come page by page, while one scrolls.</summary>
abstract class CollectionPages : Component
{
    protected const int PageSize = 12;

    readonly List list = new();
    ListState state = null!;
    string pageToken = "";
    bool hasNextPage;
    object? request;

    protected SceneObject Build(string name, params ReadOnlySpan<SceneObject> above)
    {
        var view = new ListView("Collections", list) { Empty = new NothingHere("packs", "collectables.filter.none"), Pulled = { Restart } };
        var frame = new ScreenFrame("Panel");
        foreach (var part in above)
            frame.Content.Add(part);
        frame.Content.Add(view);
        list.PastMiddle = () =>
        {
            if (hasNextPage && request is null)
                FetchData();
        };
        state = view.Component;
        var scene = new SceneObject(name) { Components = { this }, Children = { frame } };
        scene.Transform.Fill();
        return scene;
    }

    protected abstract void Ask(string pageToken, Action<List<ItemCollection>, Pagination?> onSuccess, Action onFail);

    protected override void WhenStarted() => Restart();

    // One that was looked at may have a new level.
    protected override void WhenEnabled() => CollectablesReducer.On(this, now =>
        {
            if (
                now.GetState<CollectablesState>().previewItemCollection is { } preview
                && list.Data.ToList().FindIndex(known => known.id == preview.id) is >= 0 and var place
                && list.Data[place] != preview
            )
                list.Data[place] = preview;
        });

    /// <summary>From the first page on, whatever was asked for before.</summary>
    protected void Restart()
    {
        (pageToken, hasNextPage) = ("", false);
        list.Data.Reset([]);
        FetchData();
    }

    void FetchData()
    {
        var mine = request = new();
        state.IsLoading = true;
        Ask(
            pageToken,
            (found, pagination) =>
            {
                if (IsLate())
                    return;
                (pageToken, hasNextPage) = (pagination?.next_page_token ?? "", pagination is { has_next_page: true });
                list.Data.Update([.. list.Data.Concat(found).DistinctBy(static collection => collection.id)], static collection =>
                    collection.id
                );
            },
            () =>
            {
                if (!IsLate())
                    state.IsLoading = false;
            }
        );

        bool IsLate()
        {
            if (this == null || request != mine)
                return true;
            request = null;
            return false;
        }
    }

    sealed class List : RecyclingList<ListParameters, ItemRow<ItemCollectionUI>>
    {
        const double Middle = 0.5;

        public List()
        {
            Data = new(this);
            Parameters.Template = ItemCollectionUI.Build();
        }

        public ListData<ItemCollection> Data { get; }

        public Action? PastMiddle { get; set; }

        protected override void UpdateViewsHolder(ItemRow<ItemCollectionUI> holder) => holder.Row.Show(Data[holder.ItemIndex]);

        protected override void OnScrollPositionChanged(double normalizedPosition)
        {
            if (normalizedPosition < Middle)
                PastMiddle?.Invoke();
        }
    }
}
