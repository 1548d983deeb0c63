/*
 * Defines how the league slice of the shared state is changed. ActionCreator builds an Action,
 * UniduxWrapper dispatches it, and Reducer copies what it carries into LeagueState according to
 * its type. Components subscribe through On, under the slice's name. At load the reducer is
 * registered and the choice of a country is tied to a dispatch.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;

[assembly: AtLoad<Quorzel.LeagueReducer>]

namespace Quorzel;

public abstract class LeagueReducer : IAtLoad
{
    public const string name = "League";

    public enum ActionType
    {
        UpdateLeagueLeaderboard,
        UpdateLeague,
        ChangeCountry,
        ChangeFound,
        UpdateZozuraCountdown,
        ClearReducer,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad()
    {
        // Registered before the listener is added, so that a chosen country finds a reducer to
        // handle it.
        RegisterReducer();
        ChangeLeaderboardCountry.Chosen.Add(static isLocal => UniduxWrapper.Dispatch(ActionCreator.ChangeCountry(isLocal)));
    }

    /// <summary>Carries what its type needs; the rest keeps its default.</summary>
    public sealed class Action
    {
        /// <summary>
        /// Reduce goes by this alone, and fields that do not belong to the type are ignored.
        /// </summary>
        public ActionType ActionType;
        public LeagueLeaderboard? LeaderboardUsers;
        public League? League;
        public bool Country;
        public bool found;
        /// <summary>
        /// Null clears the stored countdown. Otherwise it is read from places 1 to 3 of the frame:
        /// after the name, 7, 30 and true give season 7, 30 seconds and a high rank. A shorter
        /// frame throws in ActionCreator, before anything is dispatched.
        /// </summary>
        public ZozuraCountdown? zozuraCountdown;
    }

    public static class ActionCreator
    {
        public static Action UpdateLeagueLeaderboard(LeagueLeaderboard? ld) =>
            new() { ActionType = ActionType.UpdateLeagueLeaderboard, LeaderboardUsers = ld };

        public static Action UpdateLeague(League? league) => new() { ActionType = ActionType.UpdateLeague, League = league };

        public static Action ChangeCountry(bool country) => new() { ActionType = ActionType.ChangeCountry, Country = country };

        /// <summary>There is no season, or none known yet.</summary>
        public static Action ChangeFound(bool flag) => new() { ActionType = ActionType.ChangeFound, found = flag };

        /// <param name="countdown">The frame of the command: its name, then the season's id, the seconds and the rank.</param>
        public static Action UpdateZozuraCountdown(JArray? countdown) =>
            new()
            {
                ActionType = ActionType.UpdateZozuraCountdown,
                zozuraCountdown = countdown is null
                    ? null
                    : new()
                    {
                        leagueId = (int)countdown[1],
                        findingMatchEstTime = (int)countdown[2],
                        isHighRanked = (bool)countdown[3],
                    },
            };

        public static Action ClearReducer() => new() { ActionType = ActionType.ClearReducer };
    }

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            // The slice is changed in place, and the state returned at the end is the same object
            // that came in.
            var slice = state.GetState<LeagueState>();
            switch (action.ActionType)
            {
                case ActionType.UpdateLeagueLeaderboard:
                    slice.leaderboard = action.LeaderboardUsers;
                    break;
                // This sets found even when the league is null, so the absence of a season has to
                // be told with ChangeFound.
                case ActionType.UpdateLeague:
                    (slice.league, slice.found) = (action.League, true);
                    // The time is taken when the action is reduced, by the client's clock.
                    if (slice.league is { } season)
                        season.ReceivedAt = Time.UtcNow;
                    break;
                case ActionType.ChangeCountry:
                    slice.Country = action.Country;
                    break;
                // The season is dropped whichever flag comes. False says that there is none, while
                // true returns both fields to what they are at the start, when nothing is known
                // yet.
                case ActionType.ChangeFound:
                    (slice.league, slice.found) = (null, action.found);
                    break;
                case ActionType.UpdateZozuraCountdown:
                    slice.zozuraCountdown = action.zozuraCountdown;
                    break;
                // Puts back the values a new LeagueState has. Here found becomes true, not false,
                // or a cleared slice would look like one without a season.
                case ActionType.ClearReducer:
                    (slice.leaderboard, slice.league, slice.zozuraCountdown) = (null, null, null);
                    (slice.Country, slice.found) = (false, true);
                    break;
            }
            return state;
        }
    }
}
