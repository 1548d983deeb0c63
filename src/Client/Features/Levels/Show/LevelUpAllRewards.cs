using System.Numerics;
using Quorzel.Models;

namespace Quorzel.LevelUp;

/// <summary>The rewards of a level, in two rows with three places each. What goes beyond that is given, but not shown.</summary>
sealed class LevelUpAllRewards : Component
{
    const int Most = 2 * RewardRows.InRow;
    const float OneRow = 330,
        TwoRows = 232,
        Width = 320;

    public required RewardRows Rows { get; init; }

    public static SceneObject Build()
    {
        var rows = new RewardRows("AllRewards");
        rows.Components.Add(new LevelUpAllRewards { Rows = rows });
        return rows;
    }

    /// <summary>Items first, each kind once, then what is counted.</summary>
    /// <param name="pause">How long the next one waits.</param>
    public IEnumerator<Wait> RenderFlow(RewardBundle rewardBundle, Func<double, Wait> pause, Action appeared)
    {
        List<(Item Item, ItemDetails? Details)>? items = null;
        rewardBundle.GetItemsWithDetails(found => items = found);
        yield return Wait.Until(() => items is not null);
        var shows = items!
            .GroupBy(entry => entry.Item.id)
            .Select(same =>
                (Action<LevelUpRewardPanel>)(
                    panel =>
                    {
                        panel.Render(same.First().Item, same.First().Details);
                        foreach (var (_, details) in same.Skip(1))
                            panel.AddItem(details?.amount ?? 1);
                    }
                )
            )
            .ToList();
        if (rewardBundle.ContainsTokens())
            shows.Add(panel => panel.Render(RewardBundleHelper.GetTokenRewardInfo(rewardBundle.tokens)));
        if (rewardBundle.ContainsZorva())
            shows.Add(panel => panel.Render(RewardBundleHelper.GetZorvaRewardInfo(rewardBundle.zorva_days)));
        if (rewardBundle.ContainsXPs())
            shows.Add(panel => panel.Render(RewardBundleHelper.GetXpsRewardInfo(rewardBundle, rewardBundle.xps)));
        if (shows.Count > Most)
            shows.RemoveRange(Most, shows.Count - Most);

        var size = new Vector2(Width, shows.Count > RewardRows.InRow ? TwoRows : OneRow);
        foreach (var show in shows)
        {
            var panel = Rows.Place(size);
            panel.Appear();
            show(panel);
            appeared();
            yield return pause(0.167);
        }
        yield return pause(0.167);
        foreach (var panel in Rows.Panels)
            panel.RenderTextVisual();
    }
}
