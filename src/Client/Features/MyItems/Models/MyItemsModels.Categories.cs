namespace Quorzel.MyItems;

public static partial class MyItemsModels
{
    public class ItemsCategories
    {
        public ItemCategory[]? categories;
    }

    public class ItemCategory
    {
        public int id;
        public string? name;
        public string? description;
        public string? image;

        /// <summary>The kind of item in it, by which all look it up.</summary>
        public string? applies_on;
        public bool has_new_items;
    }

    public class CategoryItems
    {
        public List<CategoryItem>? my_items;

        /// <summary>The one that was asked for. Set by the client.</summary>
        public ItemCategory? itemCategory;
    }
}
