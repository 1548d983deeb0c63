/*
 * Draws the popup of a collection whose levels each take a number of one shard, together with the
 * row of dots and the bar of shards that it uses. Render accepts a collection from the store, and
 * RenderLevel draws one level of it; the arrows call RenderLevel again with a neighbouring index.
 * Whatever needs the level's item waits for ShowItem, which first checks that this level is still
 * on display. The fields itemCollection and currentIndex hold what is shown and must change before
 * an item is requested.
 */
using System.Globalization;
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Collectables.ItemDetailsPopupController>("Prefabs/Popups/Collectables/ItemDetailsPopup")]

namespace Quorzel.Collectables;

/// <summary>A collection whose levels are all paid with the same shard. Wild cards may stand in for it.</summary>
sealed class ItemDetailsPopupController : PopupRenderer<ItemCollectionPopupParameters>, ITemplate
{
    Label nameText = null!,
        levelText = null!;
    ItemStage stage = null!;
    ItemCollectionCircleLevelsController circleLevels = null!;
    ItemDetailsShardsBarRenderer shardsBar = null!;
    ActionsSection actions = null!;
    WildCardsButton wildCards = null!;
    CollectableCuePerks cuePerks = null!;
    SceneObject skeleton = null!,
        content = null!,
        exclusiveItemBadge = null!;
    /// <summary>
    /// Placed on the shards bar alone, so that a claimed level dims its price and not the whole
    /// popup.
    /// </summary>
    TransparencyGroup requirements = null!;

    /// <summary>
    /// The last collection that Render accepted. It stays null until then, and the followers that
    /// pass it back to Render do nothing.
    /// </summary>
    ItemCollection? itemCollection;
    /// <summary>
    /// The id that was asked for, and the zero-based index of the level on display.
    /// </summary>
    int wanted,
        currentIndex;

    public static SceneObject Build()
    {
        var popup = new ItemDetailsPopupController
        {
            nameText = Theme.Headline1.Label(Theme.BrassLight),
            levelText = Theme.Title2.Label(Theme.Ivory),
            stage = new(UprightCanvas.Between(460, 640)),
            circleLevels = new(),
            shardsBar = new(),
            actions = new(),
            wildCards = new(),
            cuePerks = new(),
            requirements = new(),
            skeleton = new ItemCollectionSkeleton(UprightCanvas.Between(460, 640)),
            exclusiveItemBadge = PopupPanel.Line("Exclusive", "collectables.state.season_exclusive", Theme.Body2_Bold, Theme.Brass),
        };
        // Must happen before RenderLevel sets the alpha, which has no effect on the bar unless the
        // group is one of its components.
        popup.shardsBar.Components.Add(popup.requirements);
        popup.content = new Column("Content", UprightCanvas.Between(18, 30))
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Children =
            {
                popup.stage,
                popup.circleLevels,
                popup.exclusiveItemBadge,
                new SceneObject("Level") { Components = { popup.levelText } },
                popup.cuePerks,
                popup.shardsBar,
                popup.wildCards,
                popup.actions,
            },
        };
        // Here the popup component sits on the panel itself, with no screen around it.
        return new PopupPanel("ItemDetails", "packs")
        {
            Components = { popup },
            Children =
            {
                new SceneObject("Header")
                {
                    Components =
                    {
                        popup.nameText,
                        new LayoutElement { MinHeight = 70 },
                    },
                },
                popup.skeleton,
                popup.content,
            },
        };
    }

    public override void OnPopupLoaded(ItemCollectionPopupParameters parameters)
    {
        // Set before the request, since Render drops a collection with any other id.
        wanted = parameters.CollectionId;
        CollectablesActions.GetItemCollection(wanted);
    }

    protected override void WhenEnabled()
    {
        // The answer to GetItemCollection comes back this way, through the store, and not as a
        // return value.
        UniduxWrapper.Follow(this, static state => state.GetState<CollectablesState>().previewItemCollection, Render);
        UniduxWrapper.Follow(
            this,
            static _ => (SignedIn.User?.collectables, SignedIn.User?.silver_tokens, SignedIn.User?.active_custom_items),
            _ => Render(itemCollection)
        );
        // What lay above may have changed what can be done.
        Listen(PopupsScheduler.OnPopupDismissed, () => Render(itemCollection));
    }

    /// <summary>
    /// Empties the preview, so that opening the same collection again waits for a new answer
    /// instead of drawing the old one first.
    /// </summary>
    protected override void WhenDestroyed() => UniduxWrapper.Dispatch(CollectablesReducer.ActionCreator.UpdatePreviewItemCollection(null));

    void Render(ItemCollection? collection)
    {
        // The pattern turns away a missing collection, a missing list and an empty list alike, so
        // RenderLevel can count on at least one level. A collection with another id is left over
        // from elsewhere in the store.
        if (collection is not { levels.Count: > 0 } || collection.id != wanted)
            return;
        itemCollection = collection;
        nameText.Text = I18n.T(collection.name ?? "");
        // The flag may be null, which counts as not exclusive.
        exclusiveItemBadge.SetActive(collection.season_exclusive == true);
        // Starts from the level that the player has reached, not from the one that the arrows last
        // led to.
        RenderLevel(CollectablesHelper.GetCurrentLevelIndex(collection.current_level_number, collection.number_of_levels));
    }

    void RenderLevel(int index)
    {
        // Needs an accepted collection and an index within its levels; neither is checked here.
        var (collection, level) = (itemCollection!, itemCollection!.levels![index]);
        // Must be set before GetItem, because ShowItem compares the level at this index with the
        // one it was called for.
        currentIndex = index;
        // Counts from one: index 0 of five levels reads "1 / 5".
        levelText.Text = string.Create(CultureInfo.InvariantCulture, $"{index + 1} / {collection.number_of_levels}");
        circleLevels.Render(collection.number_of_levels, index);
        shardsBar.Render(level);
        requirements.Alpha = level.claimed ? 0.5f : 1;
        stage.RenderState("");
        // Hiding Previous on the first level and Next on the last is what keeps the handlers below
        // within range, as RenderLevel does not clamp.
        stage.ShowArrows(index, collection.number_of_levels);
        stage.Next.Component.OnClickWithNoThrottle(() => RenderLevel(index + 1));
        stage.Previous.Component.OnClickWithNoThrottle(() => RenderLevel(index - 1));
        actions.Render(collection, index);
        // Everything above needs no item and is drawn at once, so dots, price and actions follow a
        // press of the arrows without waiting for the picture.
        ItemsHelpers.GetItem(level.item, item => ShowItem(item, collection, level));
    }

    void ShowItem(Item? item, ItemCollection collection, Level level)
    {
        // After two quick presses of Next, from index 0 to 2, the item of level 1 may come last;
        // the level at currentIndex is then another, and the item is dropped. The same holds for a
        // collection that has been replaced.
        if (this == null || item is null || itemCollection != collection || collection.levels![currentIndex] != level)
            return;
        // The first item ends the skeleton. From then on the picture of the previous level stays
        // until the next one is there.
        skeleton.SetActive(false);
        content.SetActive(true);
        stage.Render(item);
        cuePerks.Render(item, collection.cue_attributes_exceeded_limit);
        // The next level is the unclaimed one whose predecessor is claimed. With levels 0 and 1
        // claimed, index 2 is next and index 3 is not; index 0 has no predecessor and needs only
        // to be unclaimed itself.
        wildCards.Render(level, item.rarity, isNext: !level.claimed && (currentIndex == 0 || collection.levels[currentIndex - 1].claimed));
    }
}

/// <summary>A dot for each level.</summary>
sealed class ItemCollectionCircleLevelsController : KitObject
{
    /// <summary>
    /// The chosen dot is scaled by 30 / 18, about 1.67, while its layout width stays 18. It reaches
    /// 6 further on each side, which the spacing of 14 leaves room for.
    /// </summary>
    const float Unselected = 18,
        Selected = 30;

    public ItemCollectionCircleLevelsController()
        : base("Circles")
    {
        Components.Add(new HorizontalGroup { Spacing = 14, Alignment = Alignment.MiddleCenter });
        Components.Add(new ReadingOrder());
        // As high as the enlarged dot, since the dots themselves tell the layout only their
        // smaller size.
        Components.Add(new LayoutElement { Height = Selected });
    }

    public void Render(int levels, int shown)
    {
        // Dots are kept between renders and just the missing ones are added: the first call for
        // five levels makes five, and the next call makes none.
        while (Children.Count < levels)
            Children.Add(
                new("Level")
                {
                    Components =
                    {
                        new RoundedImage { Radius = Corners.Pill, TakesRays = false },
                        new LayoutElement { Width = Unselected, Height = Unselected },
                    },
                }
            );
        foreach (var (circle, i) in Children.ToArray().Select((circle, i) => (circle, i)))
        {
            // The chosen dot takes its colour over 0.15, while the others fall back at once, so
            // two dots are not lit together.
            circle.Get<RoundedImage>()!.ColorTo(i == shown ? Theme.Brass : Theme.Line, i == shown ? 0.15 : 0);
            circle.Transform.ScaleTo(i == shown ? Selected / Unselected : 1, i == shown ? 0.15 : 0).Ease(Ease.OutCubic);
        }
    }
}

/// <summary>How many shards there are of those that a level takes, and its price in silver tokens.</summary>
sealed class ItemDetailsShardsBarRenderer : KitObject
{
    const float ShardWidth = 90,
        Height = 140;

    readonly Label shardsCounter = Theme.Title2.Label(Theme.Ivory),
        silverTokensText = Theme.Title2.Label(Theme.Ivory);
    readonly ProgressBar bar = new("Shards");
    /// <summary>
    /// Transparent until a sprite has been loaded, as an image without a sprite would otherwise
    /// show as a plain box.
    /// </summary>
    readonly Image shardImage = new()
    {
        KeepsProportions = true,
        TakesRays = false,
        Color = SkiaSharp.SKColors.Transparent,
    };
    readonly Button shardButton = new();

    public ItemDetailsShardsBarRenderer()
        : base("Requirements")
    {
        Components.Add(new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Button });
        Components.Add(
            new HorizontalGroup
            {
                Padding = new(Theme.Space.BetweenBlocks, 8),
                Spacing = Theme.Space.BetweenBlocks,
                Alignment = Alignment.MiddleCenter,
            }
        );
        Components.Add(new ReadingOrder());
        Components.Add(new LayoutElement { Height = Height });
        // The shard's height of 124 is the bar's 140 less the padding of 8 above and below.
        Children.Add(
            new("Shard")
            {
                Components =
                {
                    shardImage,
                    new Image { Color = SkiaSharp.SKColors.Transparent, Enabled = false },
                    new LayoutElement { MinWidth = ShardWidth, MinHeight = Height - 16 },
                },
                Children = { Press() },
            }
        );
        Children.Add(bar);
        Children.Add(new Words("Count", shardsCounter));
        Children.Add(
            new("Silver")
            {
                Components =
                {
                    new Image
                    {
                        Sprite = Resources.Load<Sprite>("Items/silverTokens"),
                        KeepsProportions = true,
                        TakesRays = false,
                    },
                    new LayoutElement { MinWidth = 52, MinHeight = 52 },
                },
            }
        );
        Children.Add(new Words("Price", silverTokensText));
    }

    public void Render(Level level)
    {
        // A level without a shard or a number counts as needing 0 of id 0.
        var (required, shard) = (level.number_of_shards ?? 0, level.shard?.id ?? 0);
        // A claimed level counts as full, because its shards have been spent. Otherwise the count
        // stops at what is required: 12 owned of 10 shows as 10, and nobody signed in shows as 0.
        var owned = level.claimed ? required : Math.Clamp(SignedIn.User?.collectables?.GetValueOrDefault(shard) ?? 0, 0, required);
        shardsCounter.Text = RequiredCards.Count(owned, required);
        // The total is at least 1, so a level that takes nothing gives 0 of 1 and not a division
        // by zero.
        bar.Component.SetFill(owned, Math.Max(1, required), showText: false);
        silverTokensText.Text = level.Price.Grouped();
        // Without a known card there is no picture to load and no details to open; the count and
        // the price above are drawn already.
        if (CollectablesHelper.GetAllCollectables().Find(card => card.id == shard) is not { } collectable)
            return;
        // White leaves the sprite's own colours as they are and ends the transparency it started
        // with.
        ImageLoader.LoadSprite(collectable.avatar, sprite => (shardImage.Sprite, shardImage.Color) = (sprite, SkiaSharp.SKColors.White));
        // A fresh event drops the listener of the level shown before, so one press opens one
        // popup.
        shardButton.Clicked = new();
        shardButton.Clicked.AddListener(() => CollectablesPopupsHelper.ShowCollectableDetailsPopup(collectable));
    }

    /// <summary>
    /// The shard's picture takes no rays, so a transparent image over it catches the press for the
    /// button.
    /// </summary>
    SceneObject Press()
    {
        var press = new SceneObject("Press")
        {
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                shardButton,
            },
        };
        press.Transform.Fill();
        return press;
    }
}
