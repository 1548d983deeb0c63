using Quorzel.Models;

namespace Quorzel;

// How the list of competitions is filtered and sorted.
public static partial class CompetitionsHelper
{
    /// <summary>Keeps what passes every filter that is set.</summary>
    public static List<Competition> FilterComps(State state, List<Competition> comps)
    {
        var list = state.GetState<CompetitionState>();
        return list is { autoShuffleFilter: false, autoStartFilter: false }
            ? comps
            : comps.FindAll(competition =>
                (!list.autoShuffleFilter || competition.auto_shuffle == true) && (!list.autoStartFilter || competition.auto_start == true)
            );
    }

    /// <summary>A new list. What a competition does not tell comes first.</summary>
    /// <param name="tab">"Finished" shows the latest first, unless the player has chosen an order.</param>
    public static List<Competition> SortComps(State state, string tab, List<Competition> comps)
    {
        var listed = tab == "Finished" ? Enumerable.Reverse(comps) : comps;
        return
        [
            .. state.GetState<CompetitionState>().sortType switch
            {
                "money_d" => listed.OrderBy(competition => -competition.entry_fee),
                "money_a" => listed.OrderBy(competition => competition.entry_fee),
                "time" => listed.OrderBy(competition => competition.start_time).ThenBy(competition => competition.must_start_before),
                "me" => listed.OrderBy(competition =>
                    competition is { num_seats: 0, filled_seats: not null } ? 0 : -(competition.filled_seats / competition.num_seats)
                ),
                _ => listed,
            },
        ];
    }
}
