using Quorzel.Models;

[assembly: AtLoad<Quorzel.FriendsReducer>]

namespace Quorzel;

public abstract class FriendsReducer : IAtLoad
{
    public const string name = "Friends";

    public enum ActionType
    {
        SetCoplayers,
        UpdateCoplayers,
        UpdateRequestsCount,
        ClearCoplayers,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad() => RegisterReducer();

    public sealed class Action
    {
        public ActionType ActionType;
        public int RequestsCount;
        public List<Coplayer>? Coplayers;
    }

    public static class ActionCreator
    {
        /// <param name="Coplayers">All of them.</param>
        public static Action SetCoplayers(List<Coplayer> Coplayers) =>
            new() { ActionType = ActionType.SetCoplayers, Coplayers = Coplayers };

        /// <param name="NewCoplayers">Those that have changed or are new.</param>
        public static Action UpdateCoplayers(List<Coplayer> NewCoplayers) =>
            new() { ActionType = ActionType.UpdateCoplayers, Coplayers = NewCoplayers };

        public static Action UpdateRequestsCount(int RequestsCount) =>
            new() { ActionType = ActionType.UpdateRequestsCount, RequestsCount = RequestsCount };

        public static Action ClearCoplayers() => new() { ActionType = ActionType.ClearCoplayers };
    }

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var friends = state.GetState<FriendsState>();
            switch (action.ActionType)
            {
                case ActionType.SetCoplayers:
                    Keep(friends, action.Coplayers ?? []);
                    friends.coplayersLoaded = true;
                    break;
                case ActionType.UpdateCoplayers:
                    friends.NewCoplayer = action.Coplayers ?? [];
                    Keep(friends, Merge(friends.Coplayers, friends.NewCoplayer));
                    break;
                case ActionType.UpdateRequestsCount:
                    friends.RequestsCount = action.RequestsCount;
                    break;
                case ActionType.ClearCoplayers:
                    friends.NewCoplayer = [];
                    Keep(friends, []);
                    break;
            }
            return state;
        }

        static void Keep(FriendsState friends, List<Coplayer> players)
        {
            friends.Coplayers = players;
            friends.RequestsCount = CoplayersHelper.GetRequestsCount(players);
            friends.CoPlayerWaiting.Clear();
            foreach (var player in players.Where(player => player.relation == CoplayersHelper.WAITING))
                friends.CoPlayerWaiting[player.Id] = player;
        }

        /// <summary>Who has changed keeps the place in the list; who is new comes last.</summary>
        static List<Coplayer> Merge(List<Coplayer> known, List<Coplayer> changed)
        {
            var ids = known.Select(player => player.Id).ToHashSet();
            var news = changed.DistinctBy(player => player.Id).ToDictionary(player => player.Id);
            return
            [
                .. known.Select(player => news.Remove(player.Id, out var now) ? now : player),
                .. changed.Where(player => !ids.Contains(player.Id)),
            ];
        }
    }
}
