namespace Quorzel;

/// <summary>Serves short presentations one at a time, each until it is un-served by its key.</summary>
public static partial class PopupButler
{
    public const float DefaultPopupServeDelay = 0.3f;

    static readonly PerRun<LinkedList<PopupOptions>> queue = new(() => new());
    static readonly PerRun<PopupOptions> activelyShowing = new(() => default);

    /// <summary>Nothing waits; something may be served.</summary>
    public static bool IsQueueEmpty => Queue.Count == 0;

    public static bool IsServing => !string.IsNullOrEmpty(activelyShowing.Value.key);

    static LinkedList<PopupOptions> Queue => queue.Value;

    /// <param name="autoUnServeFromLB">Ends it when <see cref="OnLBPopupDismiss"/> is told its key.</param>
    /// <param name="priority">The higher is served earlier.</param>
    public static void ServePopup(
        Action? methodToShow,
        string key,
        bool autoUnServeFromLB = false,
        Action? onShow = null,
        int priority = 0,
        float delay = DefaultPopupServeDelay
    ) => Enqueue(new(methodToShow, onShow, key, "", priority, delay, autoUnServeFromLB));

    /// <summary>Serves it right after those of another key, or of its own.</summary>
    public static void ServePopup(
        Action? methodToShow,
        string key,
        string shouldShowAfterKey,
        bool autoUnServeFromLB = false,
        Action? onShow = null,
        float delay = DefaultPopupServeDelay
    ) => Enqueue(new(methodToShow, onShow, key, shouldShowAfterKey, 0, delay, autoUnServeFromLB));

    public static void Enqueue(PopupOptions options)
    {
        Place(options);
        ServePopupIfPossible();
    }

    /// <summary>The presentation of that key is over. One that still waits stays.</summary>
    public static void UnServePopup(string key)
    {
        if (string.IsNullOrEmpty(key) || key != activelyShowing.Value.key)
            return;
        activelyShowing.Value = default;
        ServePopupIfPossible();
    }

    public static void OnLBPopupDismiss(string key)
    {
        if (activelyShowing.Value.autoUnServeFromLB)
            UnServePopup(key);
    }

    /// <summary>Drops those that wait; what is being served stays.</summary>
    public static void ClearQueue() => Queue.Clear();

    static void ServePopupIfPossible()
    {
        if (IsServing || Queue.First is not { Value: var next })
            return;
        Queue.RemoveFirst();
        activelyShowing.Value = next;
        Routines.Start(Serve(next));
    }

    static IEnumerator<Wait> Serve(PopupOptions options)
    {
        if (options.delay > 0)
            yield return Wait.Seconds(options.delay);
        try
        {
            options.methodToShow?.Invoke();
            options.onShow?.Invoke();
        }
        catch (Exception exception)
        {
            Guard.Report(exception, options.methodToShow?.Target);
            UnServePopup(options.key);
        }
    }
}
