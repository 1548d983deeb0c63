[assembly: AtLoad<Quorzel.MyItemsReducer>]

namespace Quorzel;

public abstract class MyItemsReducer : IAtLoad
{
    public const string name = "MyItems";

    public enum ActionType
    {
        UpdateMyItems,
        ClearReducer,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad() => RegisterReducer();

    public sealed class Action
    {
        public ActionType ActionType;
        public MyItems.MyItemsModels.CategoryItems? categoryItems;
    }

    public static class ActionCreator
    {
        /// <summary>Adds a category that has come, or tells of a change in one that is there.</summary>
        public static Action UpdateMyItems(MyItems.MyItemsModels.CategoryItems? items) =>
            new() { ActionType = ActionType.UpdateMyItems, categoryItems = items };

        public static Action ClearReducer() => new() { ActionType = ActionType.ClearReducer };
    }

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var known = state.GetState<MyItems.MyItemsState>().myItems;
            if (action.ActionType == ActionType.ClearReducer)
                known.Clear();
            else if (action.categoryItems is { } items && !known.Contains(items))
                known.Add(items);
            return state;
        }
    }
}
