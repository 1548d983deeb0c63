using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>
/// Plays a vector animation, or one of the states that its file names, on the image or sprite renderer of its
/// object. Told to play without having any animation, it still tells that it finished.
/// </summary>
public class VectorPlayer : Component
{
    VectorAnimation? animation;
    VectorState[] states = [];
    VectorState? state;
    string? wanted;

    /// <summary>Loaded before the first step. The states are always this file's, whatever else is loaded.</summary>
    public TextFile? File { get; set; }

    /// <summary>Selected with each load; empty plays the whole animation.</summary>
    public string FirstState { get; set; } = "";

    /// <summary>In pixels; where it is 0, the animation's own.</summary>
    public SKSizeI Resolution { get; set; }

    public bool PlaysAtStart { get; set; }

    public bool Loops { get; set; }

    /// <summary>Goes back to the start after a pass that is not repeated.</summary>
    public bool Rewinds { get; set; }

    public float Speed { get; set; } = 1;

    public bool IsPlaying { get; private set; }

    /// <summary>In seconds from the start of the whole animation.</summary>
    public double Position { get; private set; }

    /// <summary>Length of the whole animation in seconds; 0 before one is loaded.</summary>
    public double Length => animation?.Length ?? 0;

    public double FramesPerSecond => animation?.FramesPerSecond ?? 0;

    /// <summary>The state's name, or empty for the whole animation.</summary>
    public string State => state?.Name ?? "";

    /// <summary>An animation was loaded, and shows its first frame.</summary>
    public event Action? Initialised;

    /// <summary>A pass came to its end, each one of a loop too. Told the state's name, or none for the whole animation.</summary>
    public event Action<string?>? Finished;

    /// <summary>Takes another animation, and keeps the position. False when the text is none: then nothing is left to play.</summary>
    public virtual bool Load(string json)
    {
        var before = animation;
        animation = VectorAnimation.Parse(json, Resolution);
        if (animation is null)
            return false;
        states = VectorState.Read(File.OrNull()?.Text ?? json);
        if (FirstState != "" && states.Length > 0)
            state = Find(FirstState);
        animation.Position = StartOf(state);
        IShowsSprite.On(Object).Sprite = new Sprite(animation);
        before?.DestroyNow();
        Guard.Raise(Initialised);
        return true;
    }

    /// <summary>Stops on the first frame of a state. False when there is no such state: then the whole animation is selected.</summary>
    public virtual bool SetState(string name)
    {
        wanted = name;
        if (animation is null)
            return true;
        IsPlaying = false;
        state = Find(name);
        if (state is null)
            return false;
        animation.Position = Position = StartOf(state);
        return true;
    }

    /// <summary>Goes on from where it is.</summary>
    public void Play() => IsPlaying = true;

    public void Stop() => IsPlaying = false;

    protected override void WhenStarted()
    {
        if (File.OrNull() is not { } file)
            return;
        IsPlaying |= PlaysAtStart;
        Load(file.Text);
    }

    protected override void Step()
    {
        if (!IsPlaying)
            return;
        if (animation is null)
        {
            IsPlaying = false;
            Guard.Raise(Finished, wanted);
            return;
        }
        Position += Time.Delta * Speed;
        if (state is not null && Position >= EndOf(state))
            Finish(StartOf(state), EndOf(state));
        else if (Position >= Length)
            Finish(0, Position);
        // A listener may have chosen another state, or loaded another animation.
        if (animation is { } shown)
            shown.Position = Position;
    }

    protected override void WhenDestroyed() => animation?.DestroyNow();

    void Finish(double start, double end)
    {
        Position = Loops || Rewinds ? start : end;
        IsPlaying = Loops;
        Guard.Raise(Finished, state?.Name);
    }

    VectorState? Find(string name) => Array.Find(states, item => item.Name == name);

    double StartOf(VectorState? item) => (item?.Start ?? 0) / FramesPerSecond;

    double EndOf(VectorState item) => item.End / FramesPerSecond;
}
