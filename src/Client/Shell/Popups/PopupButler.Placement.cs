/*
 * Decides where a new presentation waits. Place sends one that names a key behind those of that
 * key, and sorts the others by priority, with equals in order of arrival. It only changes Queue;
 * Enqueue calls it first and then tries to serve the head.
 */
namespace Quorzel;

public static partial class PopupButler
{
    /// <summary>A presentation that waits for its turn.</summary>
    /// <param name="keyToShowAfter">Those with one are never overtaken.</param>
    /// <param name="delay">Seconds from its turn to <paramref name="methodToShow"/>.</param>
    public readonly record struct PopupOptions(
        Action? methodToShow,
        Action? onShow,
        string key,
        string keyToShowAfter,
        int priority,
        float delay,
        bool autoUnServeFromLB
    )
    {
        public bool ShouldShowAfterKey => !string.IsNullOrEmpty(keyToShowAfter);

        public bool BelongsTo(string other) => key == other || keyToShowAfter == other;
    }

    static void Place(PopupOptions options)
    {
        if (options.ShouldShowAfterKey && !IsQueueEmpty)
            EnqueueInSpecificPosition(options);
        else
            EnqueueWithPriority(options);
    }

    static void EnqueueInSpecificPosition(PopupOptions options)
    {
        // Searched from the back, so with A, B, A waiting a follower of A lands behind the second
        // A.
        var after = Queue.Last;
        while (after is not null && !after.Value.BelongsTo(options.keyToShowAfter))
            after = after.Previous;
        // With none of that key waiting, the one being served counts as standing just before the
        // head.
        if (after is not null)
            Queue.AddAfter(after, options);
        else if (activelyShowing.Value.BelongsTo(options.keyToShowAfter))
            Queue.AddFirst(options);
        else
            Queue.AddLast(options);
    }

    static void EnqueueWithPriority(PopupOptions options)
    {
        // Only one that is above the last overtakes any.
        var before = options.priority > Queue.Last?.Value.priority ? Queue.First : null;
        // With 5, 2, 0 waiting and none keyed, a new 3 passes the 5 and goes before the 2.
        while (before is not null && (before.Value.priority >= options.priority || before.Value.ShouldShowAfterKey))
            before = before.Next;
        if (before is not null)
            Queue.AddBefore(before, options);
        else
            Queue.AddLast(options);
    }
}
