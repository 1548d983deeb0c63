namespace Quorzel;

/// <summary>Opens a screen that is built on lists: it waits until all of them can show rows.</summary>
public abstract class BaseSceneEntry<TAdapter, TParams, TViewsHolder> : Component
    where TAdapter : RecyclingList<TParams, TViewsHolder>
    where TParams : ListParameters, new()
    where TViewsHolder : RowHolder, new()
{
    int _initializedAdapters;

    protected TAdapter[] _Adapters { get; set; } = [];

    protected override void WhenStarted()
    {
        InitAdapters();
        _initializedAdapters = _Adapters.Count(static adapter => adapter.IsInitialized);
        foreach (var adapter in _Adapters.Where(static adapter => !adapter.IsInitialized))
        {
            adapter.Initialized += Count;

            void Count()
            {
                adapter.Initialized -= Count;
                OnAdapterInitialized();
            }
        }
        if (_initializedAdapters == _Adapters.Length)
            OnAllAdaptersInitialized();
    }

    /// <summary>Finds the lists: all active ones, unless the screen knows better.</summary>
    protected virtual void InitAdapters() => _Adapters = [.. Scenes.FindAll<TAdapter>()];

    protected virtual void OnAdapterInitialized()
    {
        if (++_initializedAdapters == _Adapters.Length)
            OnAllAdaptersInitialized();
    }

    /// <summary>The place to load what the lists show.</summary>
    protected virtual void OnAllAdaptersInitialized() { }

    protected virtual void OnAddItemRequested(TAdapter adapter, int index) { }

    protected virtual void OnRemoveItemRequested(TAdapter adapter, int index) { }

    protected virtual void OnItemCountChangeRequested(TAdapter adapter, int count) { }
}
