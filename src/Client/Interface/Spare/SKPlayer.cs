/*
 * Plays one state's stretch of an animation on a single shared picture. PlayAnimation puts the
 * timer at the start, and UpdateAnimation draws the timer's position before it adds the delta. At
 * the end the timer either returns to the start or Finish stops playback and hands out a second
 * picture.
 */
using SkiaSharp;

namespace Quorzel.Skia;

/// <summary>One state of a <see cref="SkottiePool"/>: however many show it, it is drawn as one picture.</summary>
public sealed class SKPlayer : IDisposable
{
    readonly string json;
    readonly SKSizeI size;
    readonly VectorAnimation live;
    /// <summary>
    /// In seconds, from frames divided by the frame rate: frame 30 at 60 frames per second gives
    /// 0.5.
    /// </summary>
    readonly double start,
        end;
    VectorAnimation? lastFrame;
    double timer;
    bool isPlaying,
        loop,
        resetAfterFinished;

    internal SKPlayer(string json, VectorState state, SKSizeI size)
    {
        (this.json, this.size, Name) = (json, size, state.Name);
        live = VectorAnimation.Parse(json, size) ?? throw new ArgumentException("The text is no animation");
        (start, end) = (state.Start / live.FramesPerSecond, state.End / live.FramesPerSecond);
        timer = start;
    }

    public string Name { get; }

    /// <summary>Told the state's name, and its last frame as a picture that stays.</summary>
    public event Action<string, Picture>? OnAnimationFinished;

    public Picture GetCurrentTexture() => live;

    public void SetLoop(bool value) => loop = value;

    public void SetResetAfterFinished(bool value) => resetAfterFinished = value;

    public void PlayAnimation() => (isPlaying, timer) = (true, start);

    public void StopAnimation() => isPlaying = false;

    public void UpdateAnimation(double delta)
    {
        if (!isPlaying)
            return;
        // The step that loops back draws nothing; the next one draws start plus this step's delta.
        if (timer < end)
            live.Position = timer;
        else if (loop)
            timer = start;
        else
            Finish();
        timer += delta;
    }

    public void Dispose()
    {
        live.DestroyNow();
        lastFrame.OrNull()?.DestroyNow();
    }

    void Finish()
    {
        isPlaying = false;
        live.Position = timer = end;
        // Parsed at the first finish and then reused. Being separate from live, it keeps the end
        // frame while the state plays again.
        if (lastFrame == null)
            lastFrame = VectorAnimation.Parse(json, size)!;
        lastFrame.Position = end;
        Guard.Raise(OnAnimationFinished, Name, lastFrame);
        if (resetAfterFinished)
            timer = start;
    }
}
