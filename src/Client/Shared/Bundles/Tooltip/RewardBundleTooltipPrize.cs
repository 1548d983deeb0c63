using System.Numerics;
using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>One reward with its picture and what it is called, for tooltips and messages.</summary>
sealed class RewardBundleTooltipPrize : Component
{
    const float PictureSize = 120;

    public static Vector2 Size { get; } = new(236);

    public required RichLabel text { get; init; }
    public required RewardPicture picture { get; init; }

    public static SceneObject Build()
    {
        var label = Theme.Caption1.RichLabel(Theme.Ivory);
        (label.Wraps, label.LargestSize, label.SmallestSize) = (false, Theme.Caption1.Size, 20);
        var picture = RewardPicture.Build(PictureSize);
        picture.Transform.AnchoredPosition = new(0, 50);
        return new SceneObject("Prize")
        {
            Transform = { Size = Size },
            Components =
            {
                new RewardBundleTooltipPrize { text = label, picture = picture.Get<RewardPicture>()! },
            },
            Children =
            {
                picture,
                new Words("Text", label) { Transform = { Size = Size with { Y = 96 }, AnchoredPosition = new(0, -66) } },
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
        picture.Show(item);
    }

    public void SetPrizeImage(Sprite? sprite) => picture.Show(sprite);

    void Show(VitalsRenderInfo reward)
    {
        text.Text = reward.textInfo.itemName;
        SetPrizeImage(reward.itemSprite);
    }
}
