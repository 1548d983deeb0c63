using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.RewardBundleTooltip>("Rewards/RewardBundleTooltip")]

namespace Quorzel;

/// <summary>A bubble that tells what a bundle holds. It is the last child of its screen, and hidden until it is asked.</summary>
class RewardBundleTooltip : Component, ITemplate
{
    const float PopScale = 1.15f,
        PopSeconds = 0.2f,
        LeaveSeconds = 0.3f;

    object? shown;

    public SceneObject container { get; private set; } = null!;
    public GridGroup content { get; private set; } = null!;

    public static SceneObject Build() => Build(new RewardBundleTooltip(), RewardBundleTooltipPrize.Size);

    protected static SceneObject Build(RewardBundleTooltip tooltip, Vector2 prizeSize)
    {
        var grid = ReadingGrid.Of(1, prizeSize, Theme.Space.BetweenTargets);
        grid.Padding = new(Theme.Space.BetweenBlocks);
        var bubble = new SceneObject("Content")
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Theme.Radius.Panel,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                    Shadow = Theme.Lifted,
                },
                grid,
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
        };
        (tooltip.container, tooltip.content) = (new SceneObject("Bubble") { Children = { bubble } }, grid);
        var screen = new SceneObject("RewardBundleTooltip")
        {
            ActiveSelf = false,
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                new Button { Clicked = { tooltip.Dismiss } },
                tooltip,
                new LayoutElement { IgnoresLayout = true },
            },
            Children = { tooltip.container },
        };
        screen.Transform.Fill();
        return screen;
    }

    /// <param name="target">Above which the bubble opens.</param>
    /// <param name="maxCols">Rewards side by side.</param>
    public void Show(RewardBundle rewardBundle, SceneObject target, int maxCols = 3)
    {
        var mine = shown = new();
        content.Object.DestroyChildrenNow();
        SoundManager.PlaySound("GameEvent/prize_open_popup");
        Object.SetActive(true);
        content.LimitCount = Math.Min(rewardBundle.CountNumberOfRewardsInBundle(), maxCols);
        container.Transform.Position = target.Transform.Position;
        container.Transform.LocalScale = new(1);
        RenderPrizes(rewardBundle, isWanted: () => this != null && mine == shown);
        KeepInCanvas();
        QuorzelAnimationHelper.ScaleSnap(container.Transform, PopScale, 1, PopSeconds);
    }

    public void Dismiss()
    {
        var mine = shown = new();
        QuorzelAnimationHelper.ScaleSnap(container.Transform, 0, 0, LeaveSeconds, onComplete: () =>
        {
            if (mine != shown)
                return;
            Object.SetActive(false);
            content.Object.DestroyChildrenNow();
        });
    }

    /// <param name="isWanted">Whether it still shows this bundle, for what comes later.</param>
    protected virtual void RenderPrizes(RewardBundle rewardBundle, Func<bool> isWanted)
    {
        if (rewardBundle.ContainsZorva())
            AddPrize().SetZorva(rewardBundle.zorva_days);
        if (rewardBundle.ContainsTokens())
            AddPrize().SetTokens(rewardBundle.tokens);
        if (rewardBundle.ContainsXPs())
            AddPrize().SetXps(rewardBundle.ConvertToQuorzelBundle(), rewardBundle.xps);
        rewardBundle.GetItemsWithDetails(found =>
        {
            if (!isWanted())
                return;
            foreach (var (item, details) in found)
                AddPrize().SetItem(item, details);
            KeepInCanvas();
        });
    }

    RewardBundleTooltipPrize AddPrize()
    {
        var prize = RewardBundleTooltipPrize.Build();
        content.Object.Children.Add(prize);
        return prize.Get<RewardBundleTooltipPrize>()!;
    }

    protected void KeepInCanvas()
    {
        StandAbove(true);
        Layouts.Rebuild(content.Transform);
        if (content.Object.Get<Graphic>()!.WorldBounds.Max.Y > Camera.Visible.Max.Y)
            StandAbove(false);
        TooltipPlaces.KeepInView(content.Transform, Theme.Space.Inside);
    }

    void StandAbove(bool isAbove)
    {
        content.Transform.Pivot = new(0.5f, isAbove ? 0 : 1);
        content.Transform.AnchoredPosition = new(
            0,
            isAbove ? Theme.Space.BetweenTargets : -Theme.Space.BetweenTargets - Theme.Space.TouchTarget
        );
    }
}
