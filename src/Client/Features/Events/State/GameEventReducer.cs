/*
 * Keeps the game event part of the store up to date. At load, RegisterReducer registers two
 * reducers: Reducer takes the Action objects built by ActionCreator, while ReducerEnhanced takes
 * an ActionType with a loose payload and acts only on the play-now banner. Both write straight
 * into the GameEventState slice of the State they are given. Components follow the changes through
 * On, which subscribes them under the slice's name.
 */
using System.Globalization;
using Quorzel.Models;

[assembly: AtLoad<Quorzel.GameEventReducer>]

namespace Quorzel;

public abstract partial class GameEventReducer : IAtLoad
{
    public const string name = "GameEvent";

    public enum ActionType
    {
        UpdateGameEventsList,
        UpdateCurrentGameEvent,
        UpdateCurrentEventUser,
        UpdateCurrentGameEventAndUserEvent,
        UpdatePlayNowPopupEvent,
        UpdateLeaderboard,
        ClearReducer,
        UpdatePrize,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer()
    {
        UniduxWrapper.RegisterReducer(new Reducer());
        UniduxWrapper.RegisterReducer(new ReducerEnhanced());
    }

    static void IAtLoad.AtLoad() => RegisterReducer();

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var slice = state.GetState<GameEventState>();
            switch (action.ActionType)
            {
                case ActionType.UpdateGameEventsList:
                    slice.eventsList = action.eventsList;
                    break;
                case ActionType.UpdateCurrentGameEvent:
                    slice.currentEvent = action.currentEvent;
                    break;
                case ActionType.UpdateCurrentEventUser:
                    slice.currentUser = action.currentUser;
                    break;
                case ActionType.UpdateCurrentGameEventAndUserEvent:
                    slice.currentUser = action.currentUser;
                    slice.currentEvent = action.currentEvent;
                    break;
                case ActionType.UpdatePlayNowPopupEvent:
                    slice.PlayNowPopupEventBanner = action.PlayNowPopupEventBanner;
                    break;
                // The leaderboard lives inside the open event. With no event open the guard fails,
                // no other case matches and the answer is dropped.
                case ActionType.UpdateLeaderboard when slice.currentEvent is { } open:
                    open.leaderboard = action.leaderboard;
                    open.current_user_data = action.currentUserLeaderboardData;
                    open.leaderboard_prizes = action.leaderboardPrizes;
                    break;
                case ActionType.ClearReducer:
                    Clear(slice);
                    break;
                // Needs an open event that has reward bundles, otherwise nothing is written. The
                // invariant culture keeps the key independent of the player's language: level 12
                // goes under "12".
                case ActionType.UpdatePrize when slice.currentEvent?.levels_reward_bundles is { } prizes:
                    prizes[action.level.ToString(CultureInfo.InvariantCulture)] = action.updatePrizeValue;
                    break;
            }
            return state;
        }

        static void Clear(GameEventState slice)
        {
            // Empties the list object itself and keeps it in the slice, so whoever else holds that
            // list sees it empty too.
            slice.eventsList?.Clear();
            // Must come before currentEvent is set to null, since the leaderboard is reached
            // through it. Others who still hold the event then find it without a leaderboard.
            if (slice.currentEvent != null)
                slice.currentEvent.leaderboard = null;
            slice.currentEvent = null;
            slice.currentUser = null;
        }
    }

    public sealed class ReducerEnhanced : TypedReducer<ActionType>
    {
        protected override void Apply(State state, ActionType type, object? payload)
        {
            // A payload that is null or of another class turns into null through the cast and so
            // takes the banner away. Other action types leave the state as it is.
            if (type == ActionType.UpdatePlayNowPopupEvent)
                state.GetState<GameEventState>().PlayNowPopupEventBanner = payload as MinGameEvent;
        }
    }
}
