using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.RewardBundleTooltip>("Rewards/RewardBundleTooltip")]

namespace Quorzel;

/// <summary>A bubble that tells what a bundle holds. It is the last child of its screen, and hidden until it is asked.</summary>
sealed class RewardBundleTooltip : Component, ITemplate
{
    const float PopScale = 1.15f, PopSeconds = 0.2f, LeaveSeconds = 0.3f;

    public required SceneObject container { get; init; }
    public required GridGroup content { get; init; }

    object? shown;

    public static SceneObject Build()
    {
        var grid = ReadingGrid.Of(1, RewardBundleTooltipPrize.Size, Theme.Space.BetweenTargets);
        grid.Padding = new(Theme.Space.BetweenBlocks);
        var bubble = new SceneObject("Content")
        {
            Transform = { Pivot = new(0.5f, 0), AnchoredPosition = new(0, Theme.Space.BetweenTargets) },
            Components = { new RoundedImage { Color = Theme.Dusk, Radius = Theme.Radius.Panel, OutlineColor = Theme.Brass, OutlineWidth = 3, Shadow = Theme.Lifted }, grid, new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred } },
        };
        var tooltip = new RewardBundleTooltip { container = new SceneObject("Bubble") { Children = { bubble } }, content = grid };
        var screen = new SceneObject("RewardBundleTooltip")
        {
            ActiveSelf = false,
            Components = { new Image { Color = SkiaSharp.SKColors.Transparent }, new Button { Clicked = { tooltip.Dismiss } }, tooltip, new LayoutElement { IgnoresLayout = true } },
            Children = { tooltip.container },
        };
        screen.Transform.Fill();
        return screen;
    }

    /// <param name="target">Above which the bubble opens.</param>
    /// <param name="maxCols">Rewards side by side.</param>
    public void Show(RewardBundle rewardBundle, SceneObject target, int maxCols)
    {
        var mine = shown = new();
        ResetContent();
        SoundManager.PlaySound("GameEvent/prize_open_popup");
        Object.SetActive(true);
        content.LimitCount = Math.Min(rewardBundle.CountNumberOfRewardsInBundle(), maxCols);
        container.Transform.Position = target.Transform.Position;
        container.Transform.LocalScale = new(1);
        if (rewardBundle.ContainsZorva())
            AddPrize().SetZorva(rewardBundle.zorva_days);
        if (rewardBundle.ContainsTokens())
            AddPrize().SetTokens(rewardBundle.tokens);
        if (rewardBundle.ContainsXPs())
            AddPrize().SetXps(rewardBundle.ConvertToQuorzelBundle(), rewardBundle.xps);
        rewardBundle.GetItemsWithDetails(found =>
        {
            if (this == null || mine != shown)
                return;
            foreach (var (item, details) in found)
                AddPrize().SetItem(item, details);
            KeepInCanvas();
        });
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
            ResetContent();
        });
    }

    RewardBundleTooltipPrize AddPrize()
    {
        var prize = RewardBundleTooltipPrize.Build();
        content.Object.Children.Add(prize);
        return prize.Get<RewardBundleTooltipPrize>()!;
    }

    void KeepInCanvas()
    {
        Layouts.Rebuild(content.Transform);
        TooltipPlaces.KeepInView(content.Transform, Theme.Space.Inside);
    }

    void ResetContent()
    {
        content.Object.DestroyChildrenNow();
        content.Transform.AnchoredPosition = content.Transform.AnchoredPosition with { X = 0 };
    }
}
