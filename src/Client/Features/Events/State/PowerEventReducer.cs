/*
 * Keeps the open power event, its user, the list of events and the leaderboard in PowerEventState.
 * ActionCreator turns a server answer or a bare value into an Action, and Reducer.Reduce writes
 * its fields into the slice and returns the same State. The reducer has to be registered before
 * the first dispatch can have an effect, which AtLoad does at load. Components subscribe through
 * On. Whether is_scores_update is reset depends on which action brought the event in.
 */
using Quorzel.Models;

[assembly: AtLoad<Quorzel.PowerEventReducer>]

namespace Quorzel;

public abstract class PowerEventReducer : IAtLoad
{
    public const string name = "PowerEvent";

    public enum ActionType
    {
        UpdateMiniPowerEventsList,
        UpdateCurrentPowerEvent,
        MergeCurrentPowerEvent,
        UpdateLeaderBoard,
        ClearReducer,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad() => RegisterReducer();

    public sealed class Action
    {
        /// <summary>
        /// Left unset it means UpdateMiniPowerEventsList, the first enum value, and would replace
        /// the list by null.
        /// </summary>
        public ActionType ActionType;
        public List<MiniPowerEvent>? miniPowerEventsList;
        public PowerEvent? currentPowerEvent;
        public PowerEventUser? powerEventUser;
        public PowerEventLeaderBoardData? powerEventLeaderBoard;
    }

    public static class ActionCreator
    {
        /// <summary>
        /// The answer itself must not be null. If its power_events is null, the list in the slice
        /// becomes null and ListExist gives false.
        /// </summary>
        public static Action UpdatePowerEventsList(MiniPowerEventsApi answer) =>
            new() { ActionType = ActionType.UpdateMiniPowerEventsList, miniPowerEventsList = answer.power_events };

        public static Action UpdateCurrentPowerEvent(PowerEventApi answer) =>
            new()
            {
                ActionType = ActionType.UpdateCurrentPowerEvent,
                currentPowerEvent = answer.power_event,
                powerEventUser = answer.power_event_user,
            };

        /// <summary>Tells that the open event has new scores.</summary>
        public static Action MergeCurrentPowerEvent(PowerEvent? powerEvent) =>
            new() { ActionType = ActionType.MergeCurrentPowerEvent, currentPowerEvent = powerEvent };

        public static Action UpdateLeaderBoard(PowerEventLeaderBoardData? leaderBoard) =>
            new() { ActionType = ActionType.UpdateLeaderBoard, powerEventLeaderBoard = leaderBoard };

        public static Action ClearReducer() => new() { ActionType = ActionType.ClearReducer };
    }

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var slice = state.GetState<PowerEventState>();
            switch (action.ActionType)
            {
                case ActionType.UpdateMiniPowerEventsList:
                    slice.miniPowerEventsList = action.miniPowerEventsList;
                    break;
                case ActionType.UpdateCurrentPowerEvent:
                    slice.currentPowerEvent = action.currentPowerEvent;
                    slice.powerEventUser = action.powerEventUser;
                    // An event that arrives this way starts with the flag down, whatever the
                    // answer said. An answer without an event leaves null in the slice, hence the
                    // check.
                    if (slice.currentPowerEvent != null)
                        slice.currentPowerEvent.is_scores_update = false;
                    break;
                case ActionType.MergeCurrentPowerEvent:
                    // The event is replaced whole: no field of the old one is carried over. The
                    // user stays, and is_scores_update keeps the value it came with, unlike in the
                    // case above.
                    slice.currentPowerEvent = action.currentPowerEvent;
                    break;
                case ActionType.UpdateLeaderBoard:
                    slice.powerEventLeaderBoard = action.powerEventLeaderBoard;
                    break;
                case ActionType.ClearReducer:
                    slice.currentPowerEvent = null;
                    slice.powerEventUser = null;
                    // Only the reference is dropped, so others who hold this list keep its items.
                    slice.miniPowerEventsList = null;
                    break;
            }
            return state;
        }
    }
}
