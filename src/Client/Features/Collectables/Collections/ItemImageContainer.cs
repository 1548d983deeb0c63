/*
 * Shows an item as a loaded picture, as an emote that plays, as instantiated content or as a fan
 * of cards. Render chooses one of these by the item's kind, and Begin first clears what the
 * previous item left. Pictures and content arrive later, and each loader compares its own item
 * with the field shown before it touches the screen. Beginning something else is therefore enough
 * to cancel a load. Anything put under center is remembered in currentAddressable, so that the
 * next Begin can destroy it.
 */
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.Collectables;

/// <summary>An item as large as there is room: a picture, content that moves, or a card back on a few cards.</summary>
sealed class ItemImageContainer : KitObject
{
    /// <summary>
    /// Appended to a card back's address to load another asset than the one the bare address names.
    /// </summary>
    const string BackInInterface = "_ui";
    const int Cards = 3;
    const float EmoteSize = 380,
        CardShare = 0.78f,
        Fan = 11,
        Apart = 0.16f;

    readonly Image centerImage = new()
    {
        KeepsProportions = true,
        TakesRays = false,
        Color = SKColors.Transparent,
    };
    readonly bool isStill;
    readonly SceneObject center,
        cards = new("Cards") { ActiveSelf = false };
    /// <summary>
    /// What is on display or on its way; null after Clear, which makes each pending load drop its
    /// result.
    /// </summary>
    Item? shown;
    SceneObject? currentAddressable;

    /// <param name="isStill">Only a picture: nothing that moves, and that would be downloaded for each item of a list.</param>
    public ItemImageContainer(string name = "Item", bool isStill = false)
        : base(name)
    {
        this.isStill = isStill;
        center = new("Picture") { Components = { centerImage } };
        center.Transform.Fill();
        // A square as high as there is room, in which each card has its place.
        cards.Transform.Fill();
        // The square keeps the anchors of the cards, which are fractions, in the same proportion
        // on a stage of any shape.
        cards.Components.Add(new AspectFitter { Mode = AspectMode.FitParent, Ratio = 1 });
        for (var i = 0; i < Cards; i++)
        {
            // Spreads the cards around the middle one: for i = 0, 1, 2 the shift is -0.16, 0 and
            // 0.16 of the square and the angle 11, 0 and -11. The margin is (1 - 0.78) / 2 = 0.11
            // above and below.
            var (across, margin) = (Apart * (i - 1), (1 - CardShare) / 2);
            cards.Children.Add(
                new("Card")
                {
                    Transform =
                    {
                        AnchorMin = new(across, margin),
                        AnchorMax = new(1 + across, 1 - margin),
                        SizeDelta = default,
                        Angle = -Fan * (i - 1),
                    },
                    Components =
                    {
                        new Image { KeepsProportions = true, TakesRays = false },
                    },
                }
            );
        }
        Components.Add(new Upright());
        Children.Add(center);
        Children.Add(cards);
    }

    /// <summary>What comes late for another item is dropped.</summary>
    public void Render(Item item)
    {
        // Drawing the same item again would restart an emote and load the content anew, so it is
        // skipped.
        if (shown == item)
            return;
        Begin(item);
        var address = ItemsHelpers.GetAssetName(item);
        // The order matters. A still container must branch off before emotes and content, so that
        // nothing moving is made. An empty address must be caught before the card backs, or the
        // suffix alone would be loaded as an address.
        if (item.applies_on == ItemsHelpers.AppliesOn.ZadezuzaTable)
            LoadPicture(item, item.supplementary_avatar);
        else if (isStill)
            LoadPicture(
                item,
                item.applies_on == ItemsHelpers.AppliesOn.Emote ? item.supplementary_avatar : ItemsHelpers.GetItemImageUrl(item)
            );
        else if (item.applies_on == ItemsHelpers.AppliesOn.Emote)
            Play(item);
        else if (string.IsNullOrEmpty(address))
            LoadPicture(item, ItemsHelpers.GetMediumImageURL(item.avatar ?? ""));
        else if (item.applies_on == ItemsHelpers.AppliesOn.CardBack)
            LoadContent(item, address + BackInInterface).Forget();
        else
            LoadContent(item, address).Forget();
    }

    /// <summary>Something that is no item.</summary>
    public void Render(string? picture)
    {
        // A new item serves as the marker for this request, since LoadPicture compares items and
        // not addresses.
        var item = new Item();
        Begin(item);
        LoadPicture(item, picture);
    }

    public void Clear() => Begin(null);

    void Begin(Item? item)
    {
        shown = item;
        // The field keeps its reference after the object is destroyed, so it goes through OrNull
        // before it is used again.
        currentAddressable.OrNull()?.Destroy();
        (centerImage.Sprite, centerImage.Color) = (null, SKColors.Transparent);
        cards.SetActive(false);
    }

    /// <summary>Once, and again with each press.</summary>
    void Play(Item emote)
    {
        // The transparent image gives the button a surface that can be pressed.
        var picture = new EmotePicture(EmoteSize) { Components = { new Image { Color = SKColors.Transparent } } };
        picture.Components.Add(new Button { Clicked = { picture.Component.Play } });
        center.Children.Add(currentAddressable = picture);
        picture.Component.Show(emote);
        picture.Component.Play();
    }

    void LoadPicture(Item item, string? url) => ImageLoader.LoadSprite(url, sprite =>
        {
            // The sprite may come after another Render or Clear, or after the container itself is
            // gone.
            if (shown != item || !Object.IsAlive)
                return;
            if (item.applies_on == ItemsHelpers.AppliesOn.CardBack)
                LayOut(sprite);
            else
                (centerImage.Sprite, centerImage.Color) = (sprite, SKColors.White);
        });

    async Task LoadContent(Item item, string address)
    {
        var template = await AddressableHelper.Load(address, item.applies_on);
        // Checked after the wait and before anything is instantiated, so an outdated load adds
        // nothing to the tree.
        if (shown != item || !Object.IsAlive)
            return;
        if (AddressableHelper.Instantiate(address, item.applies_on, template, center) is not { } content)
        {
            // Without content the item's plain avatar takes its place; LoadPicture lays it out as
            // cards if the item is a card back.
            LoadPicture(item, item.avatar);
            return;
        }
        // Remembered before the kinds part ways, so that Begin also destroys the hidden content of
        // a card back.
        currentAddressable = content;
        if (item.applies_on != ItemsHelpers.AppliesOn.CardBack)
        {
            content.Transform.Fill();
            return;
        }
        // The content only lends its picture.
        content.SetActive(false);
        // The content has just been made inactive, so the search has to include inactive objects
        // to find its image. It stays in the tree, hidden, for as long as its picture is on the
        // cards.
        LayOut(content.GetInChildren<Image>(includeInactive: true)?.Sprite);
    }

    /// <summary>
    /// One back is shared by all the cards of the fan; with null they are shown without a sprite.
    /// </summary>
    void LayOut(Sprite? back)
    {
        cards.SetActive(true);
        foreach (var card in cards.Children)
            card.Get<Image>()!.Sprite = back;
    }
}
