namespace Quorzel;

public sealed partial class UniduxWrapper
{
    const string Restart = "Restart";
    static readonly string[] everybody = [Restart];

    /// <summary>Calls back every active subscriber by name, as after a change of screen.</summary>
    public static void ForceUpdateAll()
    {
        var copy = State.ShallowClone();
        copy.ChangedReducers = everybody;
        Subject.Publish(new(copy, everybody));
    }

    /// <summary>
    /// Calls back at once, if the component's object is active, and after each untyped action in which one of the
    /// modules took part. A new subscriber may be called several times in a row.
    /// </summary>
    /// <param name="reducersToCallback">Names of modules, such as "Settings". The array is changed: use it once.</param>
    public static void Subscribe(Component component, string[] reducersToCallback, SubCallback callback, bool useTakeUntilDisable = false)
    {
        if (component.Object.IsActive && !IsSceneLoading)
            callback(State);
        for (var i = 0; i < reducersToCallback.Length; i++)
            reducersToCallback[i] = $"Quorzel.{reducersToCallback[i]}Reducer+Reducer";
        var subscription = new NameSubscription(component, reducersToCallback, callback, useTakeUntilDisable);
        subscription.Take(new(State, State.ChangedReducers));
        Subject.Add(subscription);
    }

    /// <summary>Calls back with the selected value now and after each typed action that changes it, until the component is disabled.</summary>
    public static void SubscribeToField<TField>(
        Component callingObject,
        Func<State, TField> selector,
        Action<TField> callback,
        bool skipInitialTrigger = false
    )
    {
        var subscription = new FieldSubscription<TField>(callingObject, selector, callback, skipInitialTrigger);
        subscription.Take(State);
        StateSubject.Add(subscription);
    }

    static bool IsSceneLoading => State.GetState<SharedState>().IsSceneManagerLoading;

    sealed class NameSubscription(Component component, string[] names, SubCallback callback, bool untilDisabled)
        : ChangeStream<Publication<State>>.Listener
    {
        readonly int timesDisabled = component.TimesDisabled;

        public override object Owner => component;

        public override bool IsOver => base.IsOver || component == null || (untilDisabled && component.TimesDisabled != timesDisabled);

        public override void Take(Publication<State> publication)
        {
            if (Concerns(publication.ChangedReducers) && component.Object.IsActive && !IsSceneLoading)
                callback(publication.State);
        }

        bool Concerns(IReadOnlyList<string> changed)
        {
            for (var i = 0; i < changed.Count; i++)
            {
                if (changed[i] == Restart || Array.IndexOf(names, changed[i]) >= 0)
                    return true;
            }
            return false;
        }
    }

    sealed class FieldSubscription<TField>(Component component, Func<State, TField> selector, Action<TField> callback, bool skipFirst)
        : ChangeStream<State>.Listener
    {
        readonly int timesDisabled = component.TimesDisabled;
        TField? last;
        bool started;

        public override object Owner => component;

        public override bool IsOver => base.IsOver || component == null || component.TimesDisabled != timesDisabled;

        public override void Take(State state)
        {
            var value = selector(state);
            if (started && EqualityComparer<TField>.Default.Equals(value, last))
                return;
            last = value;
            var isSkipped = !started && skipFirst;
            started = true;
            if (!isSkipped)
                callback(value);
        }
    }
}
