/*
 * Builds the messages that the game event reducer acts on. ActionCreator fills an Action with one
 * ActionType and the fields which that type reads; once dispatched, Reducer.Reduce picks the case
 * by the type and copies those fields into GameEventState. A new kind of change therefore needs an
 * enum value, a creator here and a case in Reduce, and they must agree on which fields carry the
 * data.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

public abstract partial class GameEventReducer
{
    /// <summary>Carries what its type needs; the rest keeps its default.</summary>
    public sealed class Action
    {
        /// <summary>
        /// The default is UpdateGameEventsList, the first enum value, so an Action made without a
        /// type would replace the events list by its own null list.
        /// </summary>
        public ActionType ActionType;
        public List<MinGameEvent>? eventsList;
        public MinGameEvent? PlayNowPopupEventBanner;
        public GameEvent? currentEvent;
        public GameEventUser? currentUser;
        public List<GameEventLeaderboardItem>? leaderboard;
        public GameEventLeaderboardItem? currentUserLeaderboardData;
        public List<GameEventLeaderboardPrizes>? leaderboardPrizes;
        public int level;
        public JToken? updatePrizeValue;
    }

    public static class ActionCreator
    {
        public static Action UpdateGameEventsList(List<MinGameEvent>? eventsList) =>
            new() { ActionType = ActionType.UpdateGameEventsList, eventsList = eventsList };

        public static Action UpdateCurrentGameEvent(GameEvent? currentEvent) =>
            new() { ActionType = ActionType.UpdateCurrentGameEvent, currentEvent = currentEvent };

        public static Action UpdateCurrentEventUser(GameEventUser? currentUser) =>
            new() { ActionType = ActionType.UpdateCurrentEventUser, currentUser = currentUser };

        /// <summary>
        /// Sets both in one dispatch, so the new event is not seen beside the user of the event
        /// before it.
        /// </summary>
        public static Action UpdateCurrentGameEventAndEventUser(GameEvent? currentEvent, GameEventUser? currentUser) =>
            new()
            {
                ActionType = ActionType.UpdateCurrentGameEventAndUserEvent,
                currentEvent = currentEvent,
                currentUser = currentUser,
            };

        public static Action UpdatePlayNowPopupEvent(MinGameEvent? banner) =>
            new() { ActionType = ActionType.UpdatePlayNowPopupEvent, PlayNowPopupEventBanner = banner };

        /// <summary>
        /// Takes three parts of one answer, which must not be null. Reduce writes them into the
        /// open event, so they are dropped if none is open.
        /// </summary>
        public static Action UpdateLeaderboard(GameEventLeaderboardApi answer) =>
            new()
            {
                ActionType = ActionType.UpdateLeaderboard,
                leaderboard = answer.leaderboard,
                currentUserLeaderboardData = answer.current_user_data,
                leaderboardPrizes = answer.leaderboard_prizes,
            };

        public static Action ClearReducer() => new() { ActionType = ActionType.ClearReducer };

        /// <summary>
        /// The level is a number here and becomes a text key in Reduce, so level 3 sets the value
        /// under "3".
        /// </summary>
        public static Action UpdatePrize(int level, JToken? updatedPrizeValue) =>
            new()
            {
                ActionType = ActionType.UpdatePrize,
                level = level,
                updatePrizeValue = updatedPrizeValue,
            };
    }
}
