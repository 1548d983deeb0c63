using System.Numerics;
using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>One reward with its picture and what it is called, for tooltips and messages.</summary>
sealed class RewardBundleTooltipPrize : Component
{
    const float PictureSize = 120;

    /// <summary>Kinds that are seen best as pictures, although they have content.</summary>
    static readonly LoadAsSpriteManager asPictures = new() { CardBack = true, SeatSpecial = true, ProfileCover = true };

    SceneObject? createdAsset;
    object? wanted;

    public static Vector2 Size { get; } = new(236, 236);

    public required RichLabel text { get; init; }
    public required Image prizeImage { get; init; }
    /// <summary>Of what moves.</summary>
    public required SceneObject assetHolder { get; init; }

    public static SceneObject Build()
    {
        var label = Theme.Caption1.RichLabel(Theme.Ivory);
        (label.Wraps, label.LargestSize, label.SmallestSize) = (false, Theme.Caption1.Size, 20);
        var image = new Image { KeepsProportions = true, TakesRays = false };
        var holder = new SceneObject("Asset") { ActiveSelf = false, Transform = { Size = new(PictureSize), AnchoredPosition = new(0, 50) } };
        return new SceneObject("Prize")
        {
            Transform = { Size = Size },
            Components = { new RewardBundleTooltipPrize { text = label, prizeImage = image, assetHolder = holder } },
            Children =
            {
                new SceneObject("Picture") { Transform = { Size = new(PictureSize), AnchoredPosition = new(0, 50) }, Components = { image } },
                holder,
                new SceneObject("Text") { Transform = { Size = Size with { Y = 96 }, AnchoredPosition = new(0, -66) }, Components = { label } },
            },
        };
    }

    public void SetZorva(int? days) => Show(RewardBundleHelper.GetZorvaRewardInfo(days));

    public void SetTokens(int? amount) => Show(RewardBundleHelper.GetTokenRewardInfo(amount));

    public void SetXps(QuorzelBundle bundle, int? amount)
    {
        var info = QuorzelBundleHelper.GetXpsRewardInfo(bundle, amount);
        text.Text = info.textInfo.itemName;
        SetPrizeImage(info.itemSprite);
    }

    /// <param name="details">None for a single one that lasts.</param>
    public void SetItem(Item item, ItemDetails? details)
    {
        var duration = TimeHelper.GetDurationText(details?.duration_days);
        text.Text = item.GetNameWithAmount(details?.amount ?? 1) + (duration == "" ? "" : "\n" + duration);
        Display(item).Forget();
    }

    public void SetPrizeImage(Sprite? sprite)
    {
        wanted = null;
        prizeImage.Sprite = sprite;
        prizeImage.Color = SKColors.White;
        prizeImage.Object.SetActive(true);
        assetHolder.SetActive(false);
    }

    void Place(SceneObject asset)
    {
        createdAsset = asset;
        asset.Transform.Fill();
    }

    void Show(VitalsRenderInfo reward)
    {
        text.Text = reward.textInfo.itemName;
        SetPrizeImage(reward.itemSprite);
    }

    async Task Display(Item item)
    {
        var mine = wanted = new();
        var moves = item.applies_on is ItemsHelpers.AppliesOn.Emote or ItemsHelpers.AppliesOn.Competition;
        assetHolder.SetActive(moves);
        prizeImage.Object.SetActive(!moves);
        prizeImage.Color = SKColors.Transparent;
        createdAsset.OrNull()?.Destroy();
        await item.DisplayAsset(
            (sprite, made) =>
            {
                if (this == null || mine != wanted)
                    made.OrNull()?.Destroy();
                else if (made != null)
                    Place(made);
                else if (sprite != null)
                    SetPrizeImage(sprite);
            },
            assetHolder, loadAsSpriteManager: asPictures);
    }
}
