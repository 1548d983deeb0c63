using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The competitions of the open club, and then its tables. What is being fetched stays until the answer comes.</summary>
sealed class ClubGameActivitiesList : Component
{
    public ItemList<ClubActivities, ClubActivitiesBar> List { get; init; } = new();

    PublicListGame[] clubGamesList = [];
    List<Competition> clubSystemCompsList = [],
        clubNormalCompsList = [];
    List<object> shown = [];

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state =>
                (
                    state.GetState<GameListState>().games,
                    state.GetState<ClubsState>().clubSystemCompetitions,
                    state.GetState<ClubsState>().clubNormalCompetitions
                ),
            _ => Show()
        );

    void Show()
    {
        var (clubs, tables) = (UniduxWrapper.State.GetState<ClubsState>(), UniduxWrapper.State.GetState<GameListState>().games);
        clubGamesList = tables ?? clubGamesList;
        clubSystemCompsList = clubs.clubSystemCompetitions ?? clubSystemCompsList;
        clubNormalCompsList = clubs.clubNormalCompetitions ?? clubNormalCompsList;
        var (first, second) = clubs.currentGroup is { show_system_comps_first: true }
            ? (clubSystemCompsList, clubNormalCompsList)
            : (clubNormalCompsList, clubSystemCompsList);
        var competitions = first.Concat(second).DistinctBy(competition => competition.id).ToList();
        List<object> now = [.. competitions, .. clubGamesList];
        if (tables is null && now.Count == 0 || List.IsFilled && now.SequenceEqual(shown))
            return;
        shown = now;
        List.Data.Update(
            [
                .. competitions.Select(competition => new ClubActivities { competitionModel = competition }),
                .. clubGamesList.Select(table => new ClubActivities { gameModel = table }),
            ],
            activity => (activity.competitionModel?.id, activity.gameModel?.id)
        );
    }
}
