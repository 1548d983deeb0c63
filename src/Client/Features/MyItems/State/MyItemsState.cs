[assembly: BeforeFirstScene<Quorzel.MyItems.MyItemsState>]

namespace Quorzel.MyItems;

/// <summary>What the player owns, as far as it has been looked at.</summary>
public sealed class MyItemsState : Slice<MyItemsState>
{
    public List<MyItemsModels.CategoryItems> myItems = [];
}
