namespace Quorzel.Utilities;

/// <summary>
/// A service that lives for the whole run, on an object with nothing above it: the whole tree is kept. The first of its
/// class stays; later copies go with their whole object.
/// </summary>
public abstract class DoNotDestroy<T> : Component
    where T : DoNotDestroy<T>
{
    static readonly PerRun<T?> instance = new(() => null);

    [ReturnsAlive]
    public static T? Instance
    {
        get => instance.Value.OrNull();
        set => instance.Value = value;
    }

    protected sealed override void WhenCreated()
    {
        if (Instance != null)
        {
            Object.Destroy();
            return;
        }
        Instance = (T)this;
        Scenes.Keep(Object);
        InitializeOnAwake();
    }

    /// <summary>The service's own start-up work. <see cref="Instance"/> is set already.</summary>
    protected virtual void InitializeOnAwake() { }
}
