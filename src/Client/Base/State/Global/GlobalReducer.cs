using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.QuorzelLeague;

[assembly: AtLoad<Quorzel.GlobalReducer>]

namespace Quorzel;

public abstract class GlobalReducer : IAtLoad
{
    public const string name = "Global";

    public enum ActionType
    {
        SetCurrentTab,
        UpdateLeagueProfile,
        UpdateClaimedUntil,
        UpdatePlayerProfile,
        SetConnError,
        SetBannedUser,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad() => RegisterReducer();

    public sealed class Action
    {
        public ActionType ActionType;
        public ZozuraUser? leagueProfile;
        public int claimedUntil;
        public User? PlayerProfile;
        public string? CurrentTab;
        public string? connError;
        public bool isBannedUser;
        public JObject? responseBannedUser;
    }

    public static class ActionCreator
    {
        public static Action SetCurrentTab(string? tab) => new() { ActionType = ActionType.SetCurrentTab, CurrentTab = tab };

        public static Action UpdateLeagueProfile(ZozuraUser? profile) =>
            new() { ActionType = ActionType.UpdateLeagueProfile, leagueProfile = profile };

        public static Action UpdateClaimedUntil(int value) => new() { ActionType = ActionType.UpdateClaimedUntil, claimedUntil = value };

        public static Action UpdatePlayerProfile(User? profile) =>
            new() { ActionType = ActionType.UpdatePlayerProfile, PlayerProfile = profile };

        public static Action SetConnError(string? error) => new() { ActionType = ActionType.SetConnError, connError = error };

        public static Action SetBannedUser(bool value, JObject? answer) =>
            new()
            {
                ActionType = ActionType.SetBannedUser,
                isBannedUser = value,
                responseBannedUser = answer,
            };
    }

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var global = state.GetState<GlobalState>();
            switch (action.ActionType)
            {
                case ActionType.SetCurrentTab:
                    global.currentTab = action.CurrentTab;
                    break;
                case ActionType.UpdateLeagueProfile:
                    global.leagueProfile = action.leagueProfile;
                    break;
                case ActionType.UpdateClaimedUntil when global.leagueProfile != null:
                    global.leagueProfile.claimed_until = action.claimedUntil;
                    break;
                case ActionType.UpdatePlayerProfile:
                    global.PlayerProfile = action.PlayerProfile;
                    break;
                case ActionType.SetConnError:
                    global.connError = action.connError;
                    break;
                case ActionType.SetBannedUser:
                    global.isBannedUser = action.isBannedUser;
                    global.responseBannedUser = action.responseBannedUser;
                    break;
            }
            return state;
        }
    }
}
