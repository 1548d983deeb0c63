using System.Numerics;
using Quorzel.Interface;

namespace Quorzel.Collectables;

/// <summary>Collections below each other, or large ones two by two.</summary>
sealed class CollectionCards : KitObject
{
    readonly Func<SceneObject> build;

    public CollectionCards(string name, Func<SceneObject> build, bool isFeatured = false)
        : base(name)
    {
        const float gap = Theme.Space.BetweenTargets;
        this.build = build;
        Components.Add(
            isFeatured
                ? ReadingGrid.Of(
                    2,
                    new Vector2((Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin - gap) / 2, CollectionCard.TileHeight),
                    gap
                )
                : new VerticalGroup { ExpandsWidth = true, Spacing = gap }
        );
        Object.ActiveSelf = false;
    }

    /// <summary>Cards that are there show what is in their place now.</summary>
    public void Load(IReadOnlyList<ItemCollection> collections)
    {
        Object.SetActive(collections.Count > 0);
        foreach (var surplus in Children.Skip(collections.Count).ToArray())
            surplus.Destroy();
        while (Children.Count < collections.Count)
            Children.Add(build());
        foreach (var (card, collection) in Children.Zip(collections))
            card.Get<ItemCollectionUI>()!.Init(collection);
    }
}
