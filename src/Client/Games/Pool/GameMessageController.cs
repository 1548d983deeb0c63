/*
 * Shows queued messages one at a time. AddMessageToQueue starts the Show routine when the queue
 * was empty, and Show runs until it is empty again. A message stays in the queue until it has slid
 * out, so a second routine is not started while one is running.
 */
namespace Quorzel.Games.Pool;

/// <summary>Short messages that slide in from below, one after the other.</summary>
sealed class GameMessageController : Component
{
    const double TIME_SHOW_HIDE = 0.2,
        ttl = 2.6;
    const float Shown = 20,
        Hidden = -120;
    const int LineLength = 35;

    readonly Queue<string> messageQueue = [];

    public required Transform messageContainer { get; init; }

    public required Label messageUI { get; init; }

    /// <param name="message">The last part of the text's term.</param>
    public void AddMessageToQueue(string? message)
    {
        if (string.IsNullOrEmpty(message))
            return;
        messageQueue.Enqueue(message);
        if (messageQueue.Count == 1)
            StartRoutine(Show());
    }

    /// <summary>
    /// Only this message can be cut short: its wait ends as soon as the trick shots do.
    /// </summary>
    static bool Holds(string message) => message != PoolTrickShot.OpponentShoots || GameManager.IsInTrickShots;

    IEnumerator<Wait> Show()
    {
        while (messageQueue.TryPeek(out var message))
        {
            messageUI.Text = I18n.T("games.pool.messages." + message, LineLength);
            messageContainer.Object.SetActive(true);
            PoolSounds.Play("message");
            messageContainer.AnchoredMoveYTo(Shown, TIME_SHOW_HIDE);
            // The slide out is part of the message's time: 2.4 seconds up to here, then 0.2 to
            // leave.
            var until = Time.Game + ttl - TIME_SHOW_HIDE;
            while (Time.Game < until && Holds(message))
                yield return Wait.NextFrame;
            messageContainer.AnchoredMoveYTo(Hidden, TIME_SHOW_HIDE);
            yield return Wait.Seconds(TIME_SHOW_HIDE);
            messageContainer.Object.SetActive(false);
            messageQueue.Dequeue();
        }
    }
}
