/*
 * Lays out a row of collections, a board beneath them and a row with their levels beneath that. A
 * shelf starts bare; ShowEmpty puts placeholders in the row, and the first Init with collections
 * clears them and builds the items. Later calls of Init only refresh those items, found by
 * collection id. The profile section and the wall both use it, and IsProfileShelf tells the items
 * which of the two they stand in.
 */
using Quorzel.Interface;

namespace Quorzel.Collectables;

/// <summary>Up to three collections side by side. They are built once, and brought up to date from then on.</summary>
sealed class CollectablesShelf : KitObject
{
    const float BoardHeight = 72,
        EmptyHeight = 120,
        EmptySize = 100;

    readonly List<CollectablesShelfItem> shelfItems = [];
    readonly SceneObject itemsHolder = Row("Items", CollectablesShelfItem.Height),
        levels = Row("Levels", 44);

    public CollectablesShelf()
        : base("Shelf")
    {
        Components.Add(new VerticalGroup { ExpandsWidth = true });
        Children.Add(itemsHolder);
        Children.Add(
            new SceneObject("Board")
            {
                Components =
                {
                    new Image { Sprite = Resources.Load<Sprite>("Collectables/shelf"), TakesRays = false },
                    new LayoutElement { Height = BoardHeight },
                },
            }
        );
        Children.Add(levels);
    }

    /// <summary>Free places tell that nothing has been collected.</summary>
    public void ShowEmpty()
    {
        // Whether the row holds items or placeholders already, it stays as it is, so repeated
        // empty answers do not add more stars.
        if (itemsHolder.ChildCount > 0)
            return;
        itemsHolder.Get<LayoutElement>()!.MinHeight = EmptyHeight;
        levels.SetActive(false);
        for (var i = 0; i < 3; i++)
            itemsHolder.Children.Add(
                new Icon(null, SkiaSharp.SKColors.White, EmptySize) { Image = { Sprite = Resources.Load<Sprite>("Marks/star-empty") } }
            );
    }

    public bool IsProfileShelf { get; private set; }

    public void Init(IReadOnlyList<ItemCollection> itemCollections, long userId, bool profileShelf)
    {
        // Set before any item is filled, since the items read it for their rarity text and for
        // what a press opens.
        IsProfileShelf = profileShelf;
        if (shelfItems.Count > 0)
        {
            UpdateCollectablesData(itemCollections, userId);
            return;
        }
        // The children are copied first, so that destroying them cannot disturb the loop.
        foreach (var place in itemsHolder.Children.ToArray())
            place.Destroy();
        itemsHolder.Get<LayoutElement>()!.MinHeight = CollectablesShelfItem.Height;
        levels.SetActive(true);
        foreach (var collection in itemCollections)
        {
            // Each item goes into the upper row and its Levels into the lower one, in the same
            // order, so that the stars come beneath their own picture.
            var item = new CollectablesShelfItem();
            shelfItems.Add(item);
            itemsHolder.Children.Add(item);
            levels.Children.Add(item.Levels);
            item.Init(collection, this, userId);
        }
    }

    void UpdateCollectablesData(IReadOnlyList<ItemCollection> itemCollections, long userId)
    {
        // Order plays no part here. A collection without an item on this shelf is passed over, and
        // an item whose collection is not in the list keeps what it shows.
        foreach (var collection in itemCollections)
            shelfItems.Find(item => item.CollectionId == collection.id)?.Init(collection, this, userId);
    }

    static SceneObject Row(string name, float height) =>
        new Row(name, alignment: Alignment.LowerCenter) { ExpandsWidth = true, Components = { new LayoutElement { MinHeight = height } } };
}
