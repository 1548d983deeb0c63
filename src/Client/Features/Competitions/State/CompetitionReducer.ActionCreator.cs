using Quorzel.Models;

namespace Quorzel;

public abstract partial class CompetitionReducer
{
    public static class ActionCreator
    {
        public static Action UpdateCompetitionList(CompetitionsApi compsList) =>
            new()
            {
                ActionType = ActionType.UpdateCompetitionList,
                competitionList = compsList.competitions,
                competitionDuvaList = compsList.duva_events,
                DivisionProgressInfo = compsList.division_progress,
                showJoinCompetitionCodeButton = compsList.show_join_competition_button,
            };

        public static Action UpdateMyCompetitionList(Competition[]? myCompetitions) =>
            new() { ActionType = ActionType.UpdateMyCompetitionList, myCompList = myCompetitions };

        public static Action UpdateCompetition(Competition? comp) =>
            new() { ActionType = ActionType.UpdateCompetition, currentComp = comp };

        /// <summary>What has become of a competition that the lists may show.</summary>
        public static Action UpdateListed(Competition comp) => new() { ActionType = ActionType.UpdateListed, currentComp = comp };

        public static Action UpdateCompetitionListState(string? state) =>
            new() { ActionType = ActionType.UpdateCompetitionListState, competitionListState = state };

        public static Action UpdateActiveTab(int tab) => new() { ActionType = ActionType.UpdateActiveTab, activeTab = tab };

        public static Action UpdateSortType(string? type) => new() { ActionType = ActionType.UpdateSortType, sortType = type };

        public static Action UpdateShuffleFilter(bool state) =>
            new() { ActionType = ActionType.UpdateShuffleFilter, autoShuffleFilter = state };

        public static Action UpdateStartFilter(bool state) => new() { ActionType = ActionType.UpdateStartFilter, autoStartFilter = state };

        public static Action UpdateMovingPlayer(CompetitionGameSeat? player) =>
            new() { ActionType = ActionType.UpdateMovingPlayer, movingPlayer = player };

        public static Action UpdateGameModule(string? compGame) =>
            new() { ActionType = ActionType.UpdateGameModule, gameModule = compGame };

        public static Action ClearReducer() => new() { ActionType = ActionType.ClearReducer };

        public static Action UpdateOrganizersLeaderboards(GamesLeaderboards? orgLeaderboards) =>
            new() { ActionType = ActionType.UpdateOrganizersLeaderboards, organizersLeaderboards = orgLeaderboards };

        public static Action ClearComplain() => new() { ActionType = ActionType.ClearComplain };
    }
}
