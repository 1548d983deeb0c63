using System.Globalization;

namespace Quorzel.Divisions;

/// <summary>The ranking of a division: all players, those of a country, or friends.</summary>
abstract class LeaderboardRenderer : Component
{
    /// <summary>What the rows in sight were asked with.</summary>
    string shown = "";

    public required LeaderboardFilter filter { get; init; }
    public required LeaderboardRewardTooltip Tooltip { get; init; }

    protected string FilterData { get; private set; } = "";

    protected long CurrentDivisionID { get; set; }

    public string GetFilterValue() => FilterData;

    public void SetFilterValue(string value)
    {
        FilterData = value;
        filter.UpdateFilterVisuals(value);
    }

    public abstract void RefreshLeaderboard();

    protected RankedPlayer Describe(LeaderboardItemData row, List<DivisionsLeaderboardPrizes>? prizes) =>
        new(Helper.GetDivisionRankAsString(row.rank), row.user ?? new(), row.score)
        {
            Medal = row.rank is >= 1 and <= 3 ? row.rank : null,
            HasPrizes = prizes is { Count: > 0 },
            TellPrize = GetPrizeByRank(row.rank, prizes) is { } prize ? button => Tooltip.Show(prize, button) : null,
        };

    /// <summary>A season without prizes has none.</summary>
    static Models.RewardBundle? GetPrizeByRank(int? rank, List<DivisionsLeaderboardPrizes>? prizes) =>
        prizes?.Find(band => rank >= band.min_rank && rank <= band.max_rank)?.reward_bundle;

    protected override void WhenCreated() =>
        filter.Changed.AddListener(value =>
        {
            if (value == FilterData)
                return;
            SetFilterValue(value);
            Reload();
        });

    /// <summary>Nobody chooses again before the answer.</summary>
    protected void Reload()
    {
        filter.SetButtonsInteractable(false);
        RefreshLeaderboard();
    }

    /// <param name="hasCome">Otherwise the filter goes back to that of the rows in sight.</param>
    protected void Answered(bool hasCome)
    {
        if (hasCome)
            shown = FilterData;
        else
            SetFilterValue(shown);
        filter.SetButtonsInteractable(true);
    }

    protected void LogData(string data) =>
        QuorzelHandlers.VarduneLog(
            new DivisionsInterfaceEvent(
                "divisions_lobby_buttons",
                new() { ["source_id"] = CurrentDivisionID.ToString(CultureInfo.InvariantCulture), ["button"] = data }
            )
        );
}
