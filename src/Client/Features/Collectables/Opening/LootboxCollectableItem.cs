/*
 * Builds the cards of a loot box and decides which picture they show. Pictures load in their own
 * time, so each arrival and each reveal goes through Draw, which picks back or face from the
 * present state; no order of loading is needed. A replaced card first borrows the earlier item's
 * picture through ShowReplaced and gives it up in RevealItemImage. LootboxTokensCard adds an
 * amount that stays hidden until the reveal.
 */
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.Collectables;

/// <summary>A reward of a loot box: a card that shows its back until it is revealed, with its name and rarity below.</summary>
class LootboxCollectableItem : KitObject
{
    /// <summary>Of the height, for name and rarity.</summary>
    const float TextShare = 0.2f;

    /// <summary>
    /// Transparent until a picture is there, so that no blank area shows while it loads.
    /// </summary>
    readonly Image itemImage = new()
    {
        KeepsProportions = true,
        TakesRays = false,
        Color = SKColors.Transparent,
    };
    readonly Label name = Line(Theme.Display3),
        rarityText = Line(Theme.Headline2),
        labelText = Line(Theme.Title3);
    readonly SceneObject texts,
        label;
    Sprite? back,
        face;

    /// <summary>Another item's picture, for as long as this one stands in for it.</summary>
    object? borrowed;

    public LootboxCollectableItem(string appliesOn, string? rarity)
        : base("Card")
    {
        (AppliesOn, Rarity) = (appliesOn, rarity);
        // Stays off until the stack state or the final layout needs it.
        Object.SetActive(false);
        // Hidden while the back shows, as name and rarity would give the card away.
        texts = new SceneObject("Texts")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(1, TextShare),
                SizeDelta = default,
            },
            Children = { Part("Name", name, 0.45f, 0.95f), Part("Rarity", rarityText, 0, 0.45f) },
        };
        labelText.Color = Theme.Ink;
        // Its top anchor of 1.04 lets the badge stand out above the card by 4 percent of the
        // height.
        label = new SceneObject("New")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(0.26f, 0.95f),
                AnchorMax = new(0.74f, 1.04f),
                SizeDelta = default,
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Brass,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Ink,
                    OutlineWidth = 3,
                    TakesRays = false,
                },
            },
            Children = { Part("Text", labelText, 0.1f, 0.9f) },
        };
        Picture = Part("Picture", itemImage, TextShare, 1);
        foreach (var part in (SceneObject[])[Picture, texts, label])
            Children.Add(part);
    }

    /// <summary>"collectable", "tokens", "silver_tokens" or any other kind of item.</summary>
    public string AppliesOn { get; }

    public string? Rarity { get; }

    /// <summary>
    /// Decides how the card is treated: collectables pop out of the pack and wait for a tap, while
    /// other rewards lead on by themselves, unless they come first.
    /// </summary>
    public bool IsCollectable => AppliesOn == ItemsHelpers.AppliesOn.Collectable;

    /// <summary>A term for the badge.</summary>
    public string? LabelValue { get; set; }

    /// <summary>The player has plenty of this one, and got another card in its place.</summary>
    public Item? ReplacedItem { get; set; }

    protected SceneObject Picture { get; }

    protected bool CardRevealed { get; private set; }

    public static LootboxCollectableItem Of(Item item)
    {
        // An item without a kind gets an empty one and so does not count as a collectable.
        var card = new LootboxCollectableItem(item.applies_on ?? "", item.rarity);
        card.Name(ItemsHelpers.TranslateItem(item));
        card.LoadFace(ItemsHelpers.GetItemImageUrl(item));
        var rarity = item.rarity ?? "";
        card.SetCardBack(
            Resources.Load<Sprite>("Collectables/back-" + rarity),
            UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.loot_box_cards_backs_by_rarity?.GetRarityUrl(rarity)
        );
        return card;
    }

    /// <param name="url">Of a back that the server has for it.</param>
    public void SetCardBack(Sprite? sprite, string? url)
    {
        // The built-in back is drawn first, so there is something to see until the server's back
        // has loaded and takes its place.
        back = sprite;
        Draw();
        if (!string.IsNullOrEmpty(url))
            ImageLoader.LoadSprite(url, loadedBack =>
            {
                back = loadedBack;
                Draw();
            });
    }

    /// <summary>
    /// Ends any borrowing, so the card's own face is drawn. If the face has not loaded yet, the
    /// present picture stays until LoadFace brings it.
    /// </summary>
    public virtual void RevealItemImage()
    {
        (CardRevealed, borrowed) = (true, null);
        texts.SetActive(true);
        Draw();
    }

    /// <summary>Shows what this one has been before.</summary>
    public void ShowReplaced()
    {
        CardRevealed = true;
        // A new object marks this one request. If RevealItemImage clears it, or a second call
        // replaces it, before the picture arrives, the late picture no longer matches and is
        // dropped.
        var mine = borrowed = new();
        texts.SetActive(false);
        ImageLoader.LoadSprite(ReplacedItem!.avatar, sprite =>
        {
            if (borrowed == mine && Object.IsAlive)
                (itemImage.Sprite, itemImage.Color) = (sprite, SKColors.White);
        });
    }

    public void SetLabel()
    {
        // Without a term, or with an empty one, the badge stays as it is.
        if (LabelValue is not { Length: > 0 } term)
            return;
        labelText.Text = I18n.T(term);
        label.SetActive(true);
    }

    public void HideLabel() => label.SetActive(false);

    /// <summary>For the last look, side by side with all others.</summary>
    public virtual void SetInGrid() =>
        (name.LargestSize, rarityText.LargestSize, labelText.LargestSize) = (
            Theme.Body2_Bold.Size,
            Theme.Caption2.Size,
            Theme.Caption2.Size
        );

    protected void Name(string typed)
    {
        RunTimeTextFixer.Fix(name, typed);
        name.Alignment = TextAlignment.MiddleCenter;
        // Without a rarity the second line stays empty, instead of looking up a term that ends in
        // a dot.
        if (string.IsNullOrEmpty(Rarity))
            return;
        rarityText.Text = I18n.T("collectables.rarity." + Rarity);
        rarityText.Color = CollectablesHelper.ToTextColor(Rarity);
    }

    /// <summary>
    /// May finish before or after the reveal. Before it, the face is only kept; after it, Draw
    /// shows it at once.
    /// </summary>
    protected void LoadFace(string? url) => ImageLoader.LoadSprite(url, sprite =>
        {
            face = sprite;
            Draw();
        });

    /// <summary>
    /// Places a part by shares of its parent's height, from bottom to top over the full width. The
    /// name takes 0.45 to 0.95 of the text area, which is itself 0.2 of the card, so it lies
    /// between 0.09 and 0.19 of the card's height.
    /// </summary>
    protected static SceneObject Part(string name, Component content, float bottom, float top) =>
        new(name)
        {
            Transform =
            {
                AnchorMin = new(0, bottom),
                AnchorMax = new(1, top),
                SizeDelta = default,
            },
            Components = { content },
        };

    /// <summary>
    /// Text stays on one line and shrinks from the style's size down to 18 if it is too long.
    /// Static, because field initializers call it.
    /// </summary>
    protected static Label Line(TypeStyle type)
    {
        var label = type.Label(Theme.Ivory);
        (label.Wraps, label.LargestSize, label.SmallestSize) = (false, type.Size, 18);
        return label;
    }

    void Draw()
    {
        // The one place that chooses between the two sides. A missing sprite leaves the last
        // picture standing, a borrowed one is not painted over, and a late load does nothing once
        // the card's object is gone.
        var seen = CardRevealed ? face : back;
        if (Object.IsAlive && borrowed is null && seen != null)
            (itemImage.Sprite, itemImage.Color) = (seen, SKColors.White);
    }
}

/// <summary>Tokens or silver tokens in a loot box: their card says how many.</summary>
sealed class LootboxTokensCard : LootboxCollectableItem
{
    readonly Label tokensAmount = Line(Theme.Display1);

    LootboxTokensCard(string appliesOn, string rarity, int amount, string? picture, string term)
        : base(appliesOn, rarity)
    {
        tokensAmount.Text = StringHelpers.NumberFormat(amount);
        // Has to be the first child of Picture, since RevealItemImage finds it by index 0.
        Picture.Children.Add(
            new("Amount")
            {
                ActiveSelf = false,
                Transform =
                {
                    AnchorMin = new(0.1f, 0.06f),
                    AnchorMax = new(0.9f, 0.36f),
                    SizeDelta = default,
                },
                Components = { tokensAmount },
            }
        );
        Name(I18n.TFixer(term));
        LoadFace(picture);
        SetCardBack(
            Resources.Load<Sprite>("Collectables/back-" + rarity),
            UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.flipped_card_image
        );
    }

    /// <summary>
    /// The fixed rarity sets burst, sound and waiting time: "rare" waits 0.3 s before the card
    /// turns, "common" for silver tokens not at all.
    /// </summary>
    public static LootboxTokensCard Of(int tokens) =>
        new(
            ItemsHelpers.AppliesOn.Tokens,
            "rare",
            tokens,
            UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.tokens_card_image,
            "collectables.loot_box.tokens_card"
        );

    public static LootboxTokensCard OfSilver(int tokens) =>
        new(
            ItemsHelpers.AppliesOn.SilverTokens,
            "common",
            tokens,
            UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.silver_tokens_card_image,
            "collectables.lootbox_details_popup.silver_tokens.label"
        );

    public override void RevealItemImage()
    {
        base.RevealItemImage();
        // The amount lies on the picture, so it appears only with the face and is not seen on the
        // back.
        Picture.Children[0].SetActive(true);
    }

    public override void SetInGrid()
    {
        base.SetInGrid();
        tokensAmount.LargestSize = Theme.Headline1.Size;
    }
}
