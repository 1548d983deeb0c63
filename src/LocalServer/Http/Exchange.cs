using Microsoft.AspNetCore.Http;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Http;

/// <summary>One request while it is answered. What is pushed to its player meanwhile comes after the answer, or before it, but never at random.</summary>
sealed class Exchange
{
    // Answers and frames take different ways, on which one may overtake the other.
    static readonly TimeSpan apart = TimeSpan.FromMilliseconds(20);

    readonly TaskCompletionSource answered = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly List<Task> frames = [];

    public Account? Player { get; set; }

    /// <summary>Ends once the player's frames may leave.</summary>
    public Task Answered => answered.Task;

    public void Add(Task frame) => frames.Add(frame);

    public void LetFramesGo() => answered.TrySetResult();

    /// <summary>Waits for the player's frames, if there are any.</summary>
    public async Task FramesArrive(CancellationToken cancel)
    {
        if (frames.Count == 0)
            return;
        await Task.WhenAll(frames).WaitAsync(cancel);
        await Task.Delay(apart, TimeProvider.System, cancel);
    }

    /// <summary>Ends the answer, and waits for it if frames are to follow.</summary>
    public async Task AnswerArrives(HttpResponse response, CancellationToken cancel)
    {
        if (frames.Count == 0 || answered.Task.IsCompleted)
            return;
        await response.CompleteAsync();
        await Task.Delay(apart, TimeProvider.System, cancel);
    }
}
