/*
 * Shows one collection as a picture with stars and a rarity. Init works out the level reached,
 * asks for that level's item, then sets stars and rarity, and last loads the picture, which fades
 * in. Both steps answer later, so a running number tells whether an answer still belongs to the
 * latest Init. Press uses what the last accepted answer stored. Levels is made here but has to be
 * placed by whoever holds the item.
 */
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>A collection as it stands on a shelf: the item of the level reached, with a star for each level.</summary>
sealed class CollectablesShelfItem : KitObject
{
    public const float Height = 262;

    const float Width = 176,
        FromScale = 0.8f,
        StarSize = 36;

    readonly Image itemImage = new()
    {
        KeepsProportions = true,
        TakesRays = false,
        Enabled = false,
    };
    readonly Label itemRarity = Theme.Caption2.Label(Theme.Mist);
    readonly SceneObject picture,
        cardStackHolder;
    readonly List<Image> loadedStars = [];
    /// <summary>
    /// Goes up by one with each Init. An answer that carries an older number is dropped, so a slow
    /// one cannot overwrite newer data.
    /// </summary>
    int requests;
    ItemCollection? shown;
    CollectablesShelf? shelf;
    long owner;

    public CollectablesShelfItem()
        : base("Collection")
    {
        itemRarity.IsBold = true;
        picture = new("Picture") { Components = { itemImage, new Upright() } };
        cardStackHolder = new("CardStack") { ActiveSelf = false, Components = { new Upright() } };
        // Three cards in a fan: angles 12, 0 and -12 with offsets -24, 0 and 24, the middle one
        // upright. They get their sprite only once a card back is loaded.
        for (var i = 0; i < 3; i++)
            cardStackHolder.Children.Add(
                new("Card")
                {
                    Transform =
                    {
                        Size = new(Width * 0.62f, Height * 0.7f),
                        Angle = 12 * (1 - i),
                        AnchoredPosition = new(24 * (i - 1), 0),
                    },
                    Components =
                    {
                        new Image { KeepsProportions = true, TakesRays = false },
                    },
                }
            );
        picture.Transform.Fill();
        cardStackHolder.Transform.Size = new(Height);
        Components.Add(
            new LayoutElement
            {
                MinWidth = 0,
                PreferredWidth = Width,
                PreferredHeight = Height,
            }
        );
        // The pictures take no rays, so this unseen image gives the button an area that can be
        // pressed.
        Components.Add(new Image { Color = SkiaSharp.SKColors.Transparent });
        Components.Add(new Button { Clicked = { Press } });
        Children.Add(picture);
        Children.Add(cardStackHolder);
        Levels = new Column("Levels", 2, Alignment.UpperCenter) { Children = { Stars, new Words("Rarity", itemRarity) } };
    }

    /// <summary>Stands below the shelf's board.</summary>
    public SceneObject Levels { get; }

    public int CollectionId { get; private set; }

    SceneObject Stars { get; } = new Row("Stars", 8, Alignment.MiddleCenter);

    /// <param name="shelf">None where it stands alone.</param>
    public void Init(ItemCollection collection, CollectablesShelf? shelf, long userId)
    {
        // Set at once, not with the answer, so that the shelf can find this item by id while its
        // data is still loading.
        CollectionId = collection.id;
        var request = ++requests;
        // A level still in progress counts as one less: 3 of 5 gives 2, while 5 of 5 stays 5. The
        // index made from it is held at 0 or more, so a collection just begun shows its first
        // level.
        var level = collection.current_level_number - (collection.current_level_number < collection.number_of_levels ? 1 : 0);
        var index = Math.Max(0, CollectablesHelper.GetCurrentLevelIndex(level, collection.number_of_levels));
        ItemsHelpers.GetItem(collection.levels?.ElementAtOrDefault(index)?.item, item =>
        {
            // Nothing changes if no item came, if this object is gone or if another Init has begun
            // since. What stood here before then remains.
            if (item is null || !Object.IsAlive || request != requests)
                return;
            itemRarity.Text = I18n.T("collectables.rarity." + item.rarity).ToUpperInvariant();
            itemRarity.Color = CollectablesHelper.ToTextColor(item.rarity);
            itemRarity.Object.SetActive(shelf is not { IsProfileShelf: true });
            LoadItemLevels(item, index, collection.number_of_levels);
            (shown, owner, this.shelf) = (collection, userId, shelf);
            LoadItemImage(item);
        });
    }

    void LoadItemLevels(Item item, int reached, int count)
    {
        // Only missing stars are added, so a repeated Init does not double them. The index counts
        // from 0, hence i <= reached: with 2 reached out of 5, three stars are full and two empty.
        while (loadedStars.Count < count)
        {
            var star = new Image { TakesRays = false };
            loadedStars.Add(star);
            Stars.Children.Add(new Artwork("Level", star, StarSize));
        }
        for (var i = 0; i < loadedStars.Count; i++)
            loadedStars[i].Sprite = Resources.Load<Sprite>(i <= reached ? "Marks/star-full" : "Marks/star-empty");
    }

    void Press()
    {
        // Until the first item has come there is nothing to open. After that, a profile shelf
        // leads to its owner's wall; elsewhere the player's own collection opens its full popup,
        // though not in a landscape scene, and all other cases get the preview.
        if (shown is not { } collection)
            return;
        if (shelf is { IsProfileShelf: true })
            PlayerProfileHelper.ShowCollectableWallPopup(owner);
        else if (owner == SignedIn.User?.id && !OurSceneManager.InLandScapeScene())
            CollectablesPopupsHelper.ShowItemCollectionPopup(collection);
        else
            PlayerProfileHelper.ShowCollectablePreviewPopup(collection);
    }

    void LoadItemImage(Item item)
    {
        // Takes the current number without raising it, so the picture stays tied to the Init that
        // asked for it.
        var request = requests;
        ImageLoader.LoadSprite(ItemsHelpers.GetItemImageUrl(item), sprite =>
        {
            if (Object.IsAlive && request == requests)
                RenderItemImage(item, sprite);
        });
    }

    /// <summary>What is broad gets no more than its part of the shelf, and is lower then.</summary>
    void StandOnBoard(float proportion)
    {
        // Undoes the anchors that an earlier broad picture may have left. A sprite of 300 by 150
        // has the proportion 2 and counts as broad: its width decides the height, and it is
        // anchored to the bottom edge so that it still stands on the board. A square one, at
        // exactly 1, fills the place.
        picture.Transform.Fill();
        var (fitter, isBroad) = (picture.GetOrAdd<AspectFitter>(), proportion > 1);
        (fitter.Mode, fitter.Ratio) = (isBroad ? AspectMode.WidthDecides : AspectMode.None, proportion);
        if (isBroad)
            (picture.Transform.AnchorMax, picture.Transform.Pivot) = (new(1, 0), new(0.5f, 0));
    }

    void RenderItemImage(Item item, Sprite sprite)
    {
        var isCard = item.applies_on == ItemsHelpers.AppliesOn.CardBack;
        StandOnBoard(sprite.Size.X / sprite.Size.Y);
        cardStackHolder.SetActive(isCard);
        itemImage.Enabled = !isCard;
        // A card back is drawn on all three cards, anything else on the single picture. The other
        // holder is switched off, as an item may change its kind from one level to the next.
        List<Image> images = isCard ? [.. cardStackHolder.Children.Select(card => card.Get<Image>()!)] : [itemImage];
        for (var i = 0; i < images.Count; i++)
        {
            var image = images[i];
            image.Sprite = sprite;
            image.Color = image.Color.WithAlpha(0);
            // Cards appear one after another, with delays of 0.05, 0.15 and 0.25 seconds; a single
            // picture starts at once.
            image.FadeTo(1, isCard ? 0.1 : 0.2).Ease(Ease.OutSine).After(isCard ? 0.05 + 0.1 * i : 0);
        }
        Transform.LocalScale = new(FromScale);
        Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack);
    }
}
