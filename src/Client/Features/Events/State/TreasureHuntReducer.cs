/*
 * Keeps the list of treasure hunts, the open hunt and the player's progress in it in
 * TreasureHuntState. TreasureHuntActions passes server answers to ActionCreator and dispatches the
 * Action it gets back; Reducer.Reduce then stores the fields that belong to the type. The answers
 * call a hunt a competition road, and ActionCreator is where those names change over. AtLoad
 * registers the reducer, and components subscribe through On.
 */
using Quorzel.Models;
using Quorzel.TreasureHunts;

[assembly: AtLoad<Quorzel.TreasureHuntReducer>]

namespace Quorzel;

public abstract class TreasureHuntReducer : IAtLoad
{
    public const string name = "TreasureHunt";

    /// <summary>The last one changes nothing.</summary>
    public enum ActionType
    {
        UpdateMiniTreasureHuntList,
        UpdateCurrentTreasureHunt,
        UpdateCurrentTreasureHuntUser,
        ClearReducer,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad() => RegisterReducer();

    public sealed class Action
    {
        /// <summary>
        /// Left unset it means UpdateMiniTreasureHuntList, the first enum value, and would replace
        /// the list by null.
        /// </summary>
        public ActionType ActionType;
        public List<MiniTreasureHunt>? miniTreasureHuntsList;
        public TreasureHunt? currentTreasureHunt;
        public TreasureHuntUser? currentTreasureHuntUser;
    }

    public static class ActionCreator
    {
        public static Action UpdateTreasureHuntsList(TreasureHuntsListApi answer) =>
            new() { ActionType = ActionType.UpdateMiniTreasureHuntList, miniTreasureHuntsList = answer.competition_roads };

        public static Action UpdateCurrentTreasureHunt(TreasureHuntApi answer) =>
            new()
            {
                ActionType = ActionType.UpdateCurrentTreasureHunt,
                currentTreasureHunt = answer.competition_road,
                currentTreasureHuntUser = answer.competition_road_user,
            };

        /// <summary>
        /// Reads only the user from an answer that has room for a hunt too, so a hunt in it is
        /// ignored and the open one stays in the store.
        /// </summary>
        public static Action UpdateCurrentTreasureHuntUser(TreasureHuntApi answer) =>
            new() { ActionType = ActionType.UpdateCurrentTreasureHuntUser, currentTreasureHuntUser = answer.competition_road_user };

        public static Action ClearReducer() => new() { ActionType = ActionType.ClearReducer };
    }

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var slice = state.GetState<TreasureHuntState>();
            switch (action.ActionType)
            {
                case ActionType.UpdateMiniTreasureHuntList:
                    slice.MiniTreasureHunts = action.miniTreasureHuntsList;
                    break;
                // Hunt and user are replaced together. When the answer has no user, the old one
                // gives way to null, so progress from one hunt is not shown in another.
                case ActionType.UpdateCurrentTreasureHunt:
                    slice.currentTreasureHunt = action.currentTreasureHunt;
                    slice.currentTreasureHuntUser = action.currentTreasureHuntUser;
                    break;
                case ActionType.UpdateCurrentTreasureHuntUser:
                    slice.currentTreasureHuntUser = action.currentTreasureHuntUser;
                    break;
            }
            return state;
        }
    }
}
