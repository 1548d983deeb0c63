using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>
/// A button that stands for a bundle: `RewardBundlePreview.Build()`. It shows a single reward itself, and a chest for
/// several; a press tells what is in it.
/// </summary>
sealed class RewardBundlePreview : Component
{
    const int Columns = 3;

    public required Image targetImage { get; init; }
    public required SceneObject tooltipTarget { get; init; }

    public static SceneObject Build(float size = Theme.Space.TouchTarget)
    {
        var image = new Image
        {
            Sprite = Resources.Load<Sprite>("GameEvents/Icons/Chest"),
            KeepsProportions = true,
            TakesRays = false,
        };
        var target = new SceneObject("TooltipTarget") { Transform = { AnchorMin = new(0.5f, 1), AnchorMax = new(0.5f, 1) } };
        var picture = new SceneObject("Picture")
        {
            Components =
            {
                image,
                new LayoutElement { IgnoresLayout = true },
                new Upright(),
            },
        };
        picture.Transform.Fill(Theme.Space.Step);
        var button = new GenericButton("RewardBundle")
        {
            Surface = Theme.Row,
            Width = size,
            Height = size,
            Components =
            {
                new RewardBundlePreview { targetImage = image, tooltipTarget = target },
            },
            Children = { picture, target },
        };
        target.Components.Add(new LayoutElement { IgnoresLayout = true });
        return button;
    }

    /// <param name="rewardBundleTooltip">Where it is told what the bundle holds.</param>
    public void SetupPreview(RewardBundle rewardBundle, SceneObject rewardBundleTooltip)
    {
        Object
            .Get<QuorzelGenericButton>()!
            .OnClickAction(() => rewardBundleTooltip.Get<RewardBundleTooltip>()!.Show(rewardBundle, tooltipTarget, Columns));
        if (rewardBundle.CountNumberOfRewardsInBundle() != 1)
            return;
        RewardBundleHelper.RenderInfo(rewardBundle, info =>
        {
            if (this == null || info is null)
                return;
            if (info.hasRewardVitals)
                targetImage.Sprite = info.rewardVitals[0].itemSprite;
            else if (info.hasRewardItems)
                ImageLoader.LoadSprite(info.rewardItems[0].itemImageUrl, sprite => targetImage.Sprite = sprite);
        });
    }
}
