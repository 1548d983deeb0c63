using System.Globalization;
using Quorzel.Collectables.Helpers;
using Quorzel.Helpers;
using Quorzel.Models;
using Item = Quorzel.Models.Item;

[assembly: Template<Quorzel.Shared.UI.ApplicationRoads.PrizesTooltip>("Rewards/PrizesTooltip")]

namespace Quorzel.Shared.UI.ApplicationRoads;

/// <summary>Tells in a bubble what a milestone of a road brings: what is counted first, then things, in up to five places.</summary>
sealed class PrizesTooltip : RewardBundleTooltip, ITemplate
{
    const int Places = 5;

    public static new SceneObject Build() => Build(new PrizesTooltip(), RewardBundleTooltipPrize.Size);

    /// <param name="milestone">Above which the bubble opens.</param>
    public void TogglePrizeTooltip(RewardBundle? rewardBundle, SceneObject milestone)
    {
        if (Object.IsActive || rewardBundle is null)
            Dismiss();
        else
            Show(rewardBundle, milestone);
    }

    /// <param name="isWanted">Whether the same bundle is still shown, once its things are known.</param>
    /// <param name="whenComplete">Told after these have come.</param>
    public static void Add(SceneObject places, RewardBundle bundle, Func<bool> isWanted, Action? whenComplete = null)
    {
        if (bundle.ContainsTokens())
            Take().SetTokens(bundle.tokens);
        if (bundle.ContainsZorva())
            Take().SetZorva(bundle.zorva_days);
        if (bundle.ContainsXPs())
            Take().SetXps(bundle.ConvertToQuorzelBundle(), bundle.xps);
        bundle.GetItemsWithDetails(found =>
        {
            if (!isWanted())
                return;
            // The last of those that have room comes first.
            foreach (var (item, details) in found.Take(Places - places.Children.Count).Reverse())
                Show(Take(), item, details);
            whenComplete?.Invoke();
        });

        RewardBundleTooltipPrize Take()
        {
            var prize = RewardBundleTooltipPrize.Build();
            places.Children.Add(prize);
            return prize.Get<RewardBundleTooltipPrize>()!;
        }
    }

    protected override void RenderPrizes(RewardBundle rewardBundle, Func<bool> isWanted) =>
        Add(content.Object, rewardBundle, isWanted, KeepInCanvas);

    static void Show(RewardBundleTooltipPrize prize, Item item, ItemDetails? details)
    {
        prize.SetItem(item, details);
        ItemsHelpers.PreviewOnPress(prize.Object, item);
        if (item is not { applies_on: ItemsHelpers.AppliesOn.PoolCue, rarity: { Length: > 0 } rarity })
            return;
        var (name, duration) = (
            I18n.T("collectables.rarity." + rarity).ToUpper(CultureInfo.InvariantCulture),
            TimeHelper.GetDurationText(details?.duration_days)
        );
        var colour = CollectablesHelper.ToTextColor(rarity);
        prize.text.Text =
            $"{item.GetNameWithAmount(details?.amount ?? 1)}\n<color=#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}>{name}{(duration == "" ? "" : $" ({duration})")}</color>";
    }
}
