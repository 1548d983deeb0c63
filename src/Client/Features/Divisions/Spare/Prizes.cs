using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.ApplicationRoads;

namespace Quorzel.Divisions;

/// <summary>What a bundle holds, as <see cref="PrizesTooltip"/> tells it, but always in sight.</summary>
sealed class Prizes : Component
{
    const int Columns = 3;

    object? shown;

    public static SceneObject Build()
    {
        var grid = ReadingGrid.Of(Columns, RewardBundleTooltipPrize.Size, Theme.Space.Step);
        return new("Prizes") { Components = { grid, new Prizes() } };
    }

    /// <param name="bundle">None leaves the strip empty.</param>
    public void RenderLevelPrizes(RewardBundle? bundle)
    {
        var mine = shown = new();
        Object.DestroyChildrenNow();
        if (bundle is null)
            return;
        Object.Get<GridGroup>()!.LimitCount = Math.Clamp(bundle.CountNumberOfRewardsInBundle(), 1, Columns);
        PrizesTooltip.Add(Object, bundle, () => this != null && mine == shown);
    }
}
