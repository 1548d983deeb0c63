namespace Quorzel.Models;

public static partial class StoreModels
{
    public class StoreCategories
    {
        public StoreCategory[]? categories;
    }

    public class StoreCategory
    {
        /// <summary>As shown.</summary>
        public string? name;
        public string? image;

        /// <summary>Takes the place of the image.</summary>
        [Newtonsoft.Json.JsonIgnore]
        public Sprite? sprite;

        /// <summary>The kind of category, which says what opens.</summary>
        public string? type;
    }
}
