using System.Numerics;

namespace Quorzel.TransformManipulation;

/// <summary>Moves things through recorded places, one for each step of time, and calls what belongs to a step when that is reached.</summary>
sealed class TransformPlaybackController : Component
{
    readonly List<Track> tracks = [];
    readonly List<(int Frame, Action Call)> frameCallbacks = [];
    Action? playBackEndedAction;
    float stepSize,
        elapsed;
    int currentIndex;

    /// <param name="Rolls">Turns a ball along the way that it has gone.</param>
    sealed record Track(Transform Transform, Vector2[] Places, Action<Vector2>? Rolls)
    {
        public Vector2 At(int frame) => Places[Math.Min(frame, Places.Length - 1)];
    }

    public bool IsPlaying { get; private set; }

    /// <summary>Something of it has been seen.</summary>
    public bool HasMoved => currentIndex > 0 || elapsed > 0;

    /// <summary>How many have been started. One may follow another within a frame.</summary>
    public int Started { get; private set; }

    int LastFrame => tracks.Max(track => track.Places.Length) - 1;

    /// <summary>Before it starts.</summary>
    /// <param name="positionFrames">In the parent's space. Where they end earlier than others, it stays.</param>
    /// <param name="rolls">Told the way gone in every frame.</param>
    public void AddTransformToPlayback(Transform playBackTransform, Vector2[] positionFrames, Action<Vector2>? rolls = null)
    {
        if (positionFrames.Length > 0)
            tracks.Add(new(playBackTransform, positionFrames, rolls));
    }

    public void AddCallbackAtFrame(int frame, Action actionToCall) => frameCallbacks.Add((frame, actionToCall));

    /// <param name="stepSize">Seconds for each recorded place.</param>
    public void StartPlayback(float stepSize, Action onPlaybackEnded)
    {
        if (IsPlaying)
            return;
        (this.stepSize, playBackEndedAction, elapsed, currentIndex, IsPlaying) = (stepSize, onPlaybackEnded, 0, 0, true);
        Started++;
        if (tracks.Count == 0)
            EndPlayback();
        else
            CallFrame();
    }

    /// <summary>Everything lands where it was to end. What was still to be called is not.</summary>
    public void EndPlayback()
    {
        if (!IsPlaying)
            return;
        IsPlaying = false;
        foreach (var track in tracks)
            Move(track, track.Places[^1]);
        tracks.Clear();
        frameCallbacks.Clear();
        playBackEndedAction!();
    }

    protected override void Step()
    {
        if (!IsPlaying)
            return;
        for (elapsed += Time.Delta; elapsed >= stepSize; elapsed -= stepSize)
        {
            currentIndex++;
            CallFrame();
            if (IsPlaying && currentIndex >= LastFrame)
                EndPlayback();
            if (!IsPlaying)
                return;
        }
        foreach (var track in tracks)
            Move(track, Vector2.Lerp(track.At(currentIndex), track.At(currentIndex + 1), elapsed / stepSize));
    }

    static void Move(Track track, Vector2 place)
    {
        var before = track.Transform.LocalPosition;
        track.Transform.LocalPosition = new(place, before.Z);
        track.Rolls?.Invoke(place - new Vector2(before.X, before.Y));
    }

    void CallFrame()
    {
        foreach (var (frame, call) in frameCallbacks.ToArray())
        {
            if (frame == currentIndex && IsPlaying)
                call();
        }
    }
}
