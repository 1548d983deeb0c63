using R3;

namespace Quorzel;

/// <summary>Keeps taps, refreshes and requests from running more often than they should.</summary>
public static partial class EventsManager
{
    public delegate void GenericFunction();

    sealed class Gates
    {
        public readonly Subject<Action> Action = new(),
            PullToRefresh = new(),
            AppFocus = new(),
            CompetitionsList = new();
        public bool AreOpen,
            CompetitionsAreOpen;
    }

    static readonly PerRun<Gates> gates = new(() => new());

    /// <summary>At most one action in 500 ms; like all these gates it drops the others.</summary>
    public static Subject<Action> actionThrotller => gates.Value.Action;

    /// <summary>At most one in a second.</summary>
    public static Subject<Action> pullToRefreshThrotller => gates.Value.PullToRefresh;

    /// <summary>At most one in ten seconds.</summary>
    public static Subject<Action> appFocusApiThrotller => gates.Value.AppFocus;

    /// <summary>See <see cref="CompetitionsThrottleInit"/>.</summary>
    public static Subject<Action> competitionsListThrotller => gates.Value.CompetitionsList;

    /// <summary>Opens the first three gates. Before it, what is pushed into them is lost.</summary>
    public static void ThrottlerInit()
    {
        if (gates.Value.AreOpen)
            return;
        gates.Value.AreOpen = true;
        Open(actionThrotller, 500);
        Open(pullToRefreshThrotller, 1000);
        Open(appFocusApiThrotller, 10_000);
    }

    public static void CompetitionsThrottleInit()
    {
        if (gates.Value.CompetitionsAreOpen)
            return;
        gates.Value.CompetitionsAreOpen = true;
        Open(competitionsListThrotller, UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.comps_list_throttle ?? 0);
    }

    // A gate must survive what fails in it.
    static void Open(Subject<Action> gate, double milliseconds) =>
        gate.ThrottleFirst(TimeSpan.FromMilliseconds(milliseconds)).Subscribe(Guard.Run);
}
