using Quorzel.Divisions;
using Quorzel.Models;

[assembly: AtLoad<Quorzel.CompetitionReducer>]

namespace Quorzel;

public abstract partial class CompetitionReducer : IAtLoad
{
    public const string name = "Competition";

    public enum ActionType
    {
        UpdateCompetitionList,
        UpdateMyCompetitionList,
        UpdateCompetition,
        UpdateListed,
        UpdateCompetitionListState,
        UpdateActiveTab,
        UpdateSortType,
        UpdateShuffleFilter,
        UpdateStartFilter,
        UpdateMovingPlayer,
        UpdateGameModule,
        ClearReducer,
        UpdateOrganizersLeaderboards,
        UpdateCompetitionRevenge,
        ClearComplain,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad() => RegisterReducer();

    /// <summary>Carries what its type needs; the rest keeps its default.</summary>
    public sealed class Action
    {
        public ActionType ActionType;
        public Competition[]? competitionList;
        public MinGameEvent[]? competitionDuvaList;
        public DivisionProgressInfo? DivisionProgressInfo;
        public Competition[]? myCompList;
        public Competition? currentComp;
        public int activeTab;
        public string? competitionListState;
        public string? sortType;
        public bool autoShuffleFilter;
        public bool autoStartFilter;
        public CompetitionGameSeat? movingPlayer;
        public string? gameModule;
        public GamesLeaderboards? organizersLeaderboards;
        public bool showJoinCompetitionCodeButton;
    }

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var slice = state.GetState<CompetitionState>();
            switch (action.ActionType)
            {
                case ActionType.UpdateCompetitionList:
                    slice.Competitions = action.competitionList;
                    slice.CompetitionsDuva = action.competitionDuvaList is { Length: > 0 } events ? [.. events] : null;
                    slice.DivisionProgressInfo = action.DivisionProgressInfo;
                    slice.showJoinCompetitionCodeButton = action.showJoinCompetitionCodeButton;
                    break;
                case ActionType.UpdateMyCompetitionList:
                    slice.MyCompetitions = action.myCompList;
                    break;
                case ActionType.UpdateCompetition:
                    slice.CurrentCompetition = action.currentComp;
                    break;
                case ActionType.UpdateListed:
                    slice.Competitions = Renewed(slice.Competitions, action.currentComp!);
                    slice.MyCompetitions = Renewed(slice.MyCompetitions, action.currentComp!);
                    break;
                case ActionType.UpdateCompetitionListState:
                    slice.listCompetitionState = action.competitionListState;
                    break;
                case ActionType.UpdateActiveTab:
                    slice.activeTab = action.activeTab;
                    break;
                case ActionType.UpdateSortType:
                    slice.sortType = action.sortType;
                    break;
                case ActionType.UpdateShuffleFilter:
                    slice.autoShuffleFilter = action.autoShuffleFilter;
                    break;
                case ActionType.UpdateStartFilter:
                    slice.autoStartFilter = action.autoStartFilter;
                    break;
                case ActionType.UpdateMovingPlayer:
                    slice.movingSeat = action.movingPlayer;
                    break;
                case ActionType.UpdateGameModule:
                    slice.gameModule = action.gameModule;
                    break;
                case ActionType.ClearReducer:
                    Clear(slice);
                    break;
                case ActionType.UpdateOrganizersLeaderboards:
                    slice.organizersLeaderboards = action.organizersLeaderboards;
                    break;
                case ActionType.ClearComplain when slice.CurrentCompetition != null:
                    slice.CurrentCompetition.user_competition_complaint = null;
                    break;
            }
            return state;
        }

        static Competition[]? Renewed(Competition[]? list, Competition now) =>
            list?.Any(competition => competition.id == now.id) == true
                ? Array.ConvertAll(list, competition => competition.id == now.id ? now : competition)
                : list;

        /// <summary>The organizers' leaderboard and the join code stay.</summary>
        static void Clear(CompetitionState slice)
        {
            slice.Competitions = slice.MyCompetitions = null;
            slice.CurrentCompetition = null;
            slice.CompetitionsDuva = null;
            slice.movingSeat = null;
            slice.DivisionProgressInfo = null;
            slice.activeTab = 0;
            slice.listCompetitionState = CompetitionState.NewOnes;
            slice.sortType = "";
            slice.autoShuffleFilter = slice.autoStartFilter = slice.showJoinCompetitionCodeButton = false;
            slice.gameModule = CompetitionState.AnyGame;
        }
    }
}
