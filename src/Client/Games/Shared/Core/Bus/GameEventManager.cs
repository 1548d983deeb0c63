namespace Quorzel.Games.Core;

/// <summary>
/// Tells a table's widgets by name what has changed: "change:gs" for a whole new state, "change:gs:" and a path for
/// a part of it. It lies in the table's screen and goes with it. Events carry nothing; listeners read the state.
/// </summary>
public sealed class GameEventManager : Component
{
    static readonly PerRun<GameEventManager?> eventManager = new(() => null);

    readonly Dictionary<string, List<Action>> listenersDictionary = new(StringComparer.Ordinal);

    /// <summary>What <see cref="StateWidget"/> hears of a whole state, whichever part it follows.</summary>
    internal const string WholeState = "state";

    /// <summary>The round that is on is about a whole state, and not about something that has changed in it.</summary>
    internal bool TellsWholeState { get; private set; }

    /// <summary>The bus enabled last, or else any in the loaded screens.</summary>
    [ReturnsAlive]
    public static GameEventManager? instance => eventManager.Value.OrNull() ?? (eventManager.Value = Scenes.FindFirst<GameEventManager>());

    /// <summary>Listeners are the same when they are the same method of the same object, so never give a lambda that is to be removed.</summary>
    public static void On(string eventName, Action listener) => instance?.Add(eventName, listener);

    public static void On(IEnumerable<string> events, Action listener)
    {
        foreach (var name in events)
            On(name, listener);
    }

    /// <summary>Until the component is disabled.</summary>
    public static void On(Component component, IReadOnlyCollection<string> events, Action listener)
    {
        component.UntilDisabled(() => RemoveListener(events, listener));
        On(events, listener);
    }

    /// <summary>Takes away one of equal listeners.</summary>
    public static void RemoveListener(string eventName, Action listener)
    {
        if (eventManager.Value.OrNull() is { } manager && manager.listenersDictionary.TryGetValue(eventName, out var listeners))
            listeners.Remove(listener);
    }

    public static void RemoveListener(IEnumerable<string> events, Action listener)
    {
        foreach (var name in events)
            RemoveListener(name, listener);
    }

    public static void TriggerEvent(string eventName, bool silent = false)
    {
        if (!silent)
            instance?.TriggerEvents([eventName], false);
    }

    public void Trigger(string eventName, bool silent) => TriggerEvent(eventName, silent);

    /// <summary>A whole state has come in place of the one before.</summary>
    public void TellWholeState()
    {
        TellsWholeState = true;
        try
        {
            TriggerEvents([WholeState, "change:gs"], false);
        }
        finally
        {
            TellsWholeState = false;
        }
    }

    /// <summary>
    /// Calls each listener of all the names once, where it comes first. One that fails ends the round, and the
    /// caller hears of it.
    /// </summary>
    public void TriggerEvents(IReadOnlyList<string> eventsNames, bool silent)
    {
        if (silent)
            return;
        var seen = new HashSet<Action>();
        var round = new List<Action>();
        foreach (var name in eventsNames)
        {
            if (listenersDictionary.TryGetValue(name, out var listeners))
                round.AddRange(listeners.Where(seen.Add));
        }
        foreach (var listener in round)
        {
            if (listener.Target is not EngineObject { IsDestroyed: true })
                listener();
        }
    }

    protected override void WhenEnabled() => eventManager.Value = this;

    void Add(string name, Action listener)
    {
        if (!listenersDictionary.TryGetValue(name, out var listeners))
            listenersDictionary[name] = listeners = [];
        listeners.Add(listener);
    }
}
