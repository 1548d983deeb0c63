/*
 * Puts a pool's moving picture for a state on the display beside it and listens for that state's
 * end. OnFinish then swaps in the last frame and passes the event on to its own listeners.
 */
namespace Quorzel.Skia;

/// <summary>Shows a state of a pool, and keeps its last frame when others start the state again.</summary>
public sealed class SharedTextureUpdater : Component
{
    public SkottiePool? skottiePool { get; set; }

    public event Action<string>? OnAnimationFinished;

    public void UpdateTexture(string state)
    {
        // Without a pool or such a state, the picture shown so far stays.
        if (skottiePool.OrNull()?.GetSharedTexture(state) is not { } picture)
            return;
        skottiePool!.AddOnFinishedListener(state, OnFinish);
        Show(picture);
    }

    protected override void WhenCreated()
    {
        if (skottiePool == null)
            Log.Error("SkottiePool reference not assigned.");
    }

    protected override void WhenDestroyed() => OnAnimationFinished = null;

    void OnFinish(string state, Picture lastFrame)
    {
        // Unsubscribing here keeps later runs of the state from reaching this object until
        // UpdateTexture is called again.
        skottiePool.OrNull()?.RemoveOnFinishedListener(state, OnFinish);
        if (IsDestroyed)
            return;
        Show(lastFrame);
        Guard.Raise(OnAnimationFinished, state);
    }

    void Show(Picture picture)
    {
        if (Object.Get<IShowsSprite>() is { } display)
            display.Sprite = new Sprite(picture);
    }
}
