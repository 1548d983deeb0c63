using SkiaSharp;

namespace Quorzel.Skia;

/// <summary>Plays an animation file as it is, or by the states that the file names.</summary>
public class SkottiePlayer : VectorPlayer
{
    public TextFile? lottieFile
    {
        get => File;
        set => File = value;
    }

    public int resWidth { get; set; } = 250;

    public int resHeight { get; set; } = 250;

    /// <summary>Selected on every load; empty for the whole animation.</summary>
    public string stateName
    {
        get => FirstState;
        set => FirstState = value;
    }

    public bool resetAfterFinished
    {
        get => Rewinds;
        set => Rewinds = value;
    }

    public bool autoPlay
    {
        get => PlaysAtStart;
        set => PlaysAtStart = value;
    }

    public bool loop
    {
        get => Loops;
        set => Loops = value;
    }

    /// <summary>Told the state's name at the end of every pass, or none for the whole animation.</summary>
    public event Action<string?>? OnAnimationFinished
    {
        add => Finished += value;
        remove => Finished -= value;
    }

    /// <summary>In pixels; where it is 0, the animation's own.</summary>
    private protected virtual SKSizeI Size => new(resWidth, resHeight);

    public void LoadAnimation(string json) => Load(json);

    public override bool Load(string json)
    {
        Resolution = Size;
        if (base.Load(json))
            return true;
        Log.Error("[SkottiePlayer] - wrong json file");
        return false;
    }

    public override bool SetState(string name)
    {
        if (base.SetState(name))
            return true;
        Log.Error($"[SkottiePlayer] - SetState({name}), state not found!");
        return false;
    }

    /// <param name="reset">Replaces <see cref="resetAfterFinished"/>, if given.</param>
    public void PlayAnimation(bool? reset = null)
    {
        resetAfterFinished = reset ?? resetAfterFinished;
        Play();
    }

    public string GetStateName() => State;

    public double GetFps() => FramesPerSecond;

    /// <summary>Seconds of the whole animation.</summary>
    public double GetDurations() => Length;
}
