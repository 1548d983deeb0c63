using Quorzel.Models;

[assembly: AtLoad<Quorzel.AchievementsReducer>]

namespace Quorzel;

public abstract class AchievementsReducer : IAtLoad
{
    public const string name = "Achievements";

    public enum ActionType
    {
        UpdateStructure,
        ClearReducer,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad() => RegisterReducer();

    public sealed class Action
    {
        public ActionType ActionType;
        public List<BadgeGroup>? currentBadges;
    }

    public static class ActionCreator
    {
        public static Action UpdateStructure(List<BadgeGroup> groups) =>
            new() { ActionType = ActionType.UpdateStructure, currentBadges = groups };

        public static Action ClearReducer() => new() { ActionType = ActionType.ClearReducer };
    }

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var slice = state.GetState<AchievementsState>();
            slice.badges_hash.Clear();
            if (action.ActionType == ActionType.ClearReducer)
            {
                slice.badges_groupes.Clear();
                return state;
            }
            slice.badges_groupes = action.currentBadges ?? [];
            foreach (var badge in slice.badges_groupes.SelectMany(group => group.badges ?? []))
                slice.badges_hash[badge.id] = badge.image;
            return state;
        }
    }
}
