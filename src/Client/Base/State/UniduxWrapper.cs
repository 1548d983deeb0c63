namespace Quorzel;

public delegate void SubCallback(State state);

/// <summary>
/// The application's one way to its store. It works without a component; one in the first scene ends all
/// dispatching when the application quits.
/// </summary>
public sealed partial class UniduxWrapper : Component
{
    static readonly PerRun<Run> run = new(() => new());

    public static Store<State> Store => run.Value.Store ?? ResetStore();

    public static State State => Store.State;

    public static ChangeStream<Publication<State>> Subject => Store.Subject;

    public static ChangeStream<State> StateSubject => Store.StateSubject;

    public static IReadOnlyList<IReducer> Reducers => run.Value.Reducers;

    /// <summary>The store runs the reducers that are registered before its first use.</summary>
    public static void RegisterReducer(IReducer reducer) => run.Value.Reducers.Add(reducer);

    public static Store<State> ResetStore() => run.Value.Store = new(new State(), [.. Reducers]);

    /// <summary>Runs an action record of a module. Ignored once the application quits.</summary>
    public static object? Dispatch<TAction>(TAction action) => run.Value.Quitting ? null : Store.Dispatch(action);

    /// <summary>Runs a typed action. Ignored once the application quits.</summary>
    public static void Dispatch<TActionType, TPayload>(TActionType actionType, TPayload payload)
    {
        if (!run.Value.Quitting)
            Store.Dispatch(UniduxActionFactory.Create(actionType, payload));
    }

    public void Quit() => run.Value.Quitting = true;

    protected override void WhenStarted()
    {
        Scenes.Keep(Object);
        GameHost.Current.Quitting += Quit;
    }

    sealed class Run
    {
        public List<IReducer> Reducers { get; } = [];
        public Store<State>? Store { get; set; }
        public bool Quitting { get; set; }
    }
}
