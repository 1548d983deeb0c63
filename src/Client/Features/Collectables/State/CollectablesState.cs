[assembly: BeforeFirstScene<Quorzel.Collectables.CollectablesState>]

namespace Quorzel.Collectables;

public sealed class CollectablesState : Slice<CollectablesState>
{
    public CollectableStore? collectableStore;

    /// <summary>The collection that a popup shows.</summary>
    public ItemCollection? previewItemCollection;
}
