namespace Utilities.Patterns;

/// <summary>A controller of which a scene has one. It goes with its scene.</summary>
public abstract class Singleton<T> : Component, IDisposable
    where T : Singleton<T>
{
    static readonly PerRun<T?> instance = new(() => null);

    [ReturnsAlive]
    public static T? Instance
    {
        get => instance.Value.OrNull();
        protected set => instance.Value = value;
    }

    /// <summary>Who overrides this calls the base first.</summary>
    protected override void WhenCreated()
    {
        if (Instance != null && Instance != this)
        {
            Log.Warning($"An instance of this Singleton already exists.Only one singleton should exist. ({Object.Name})");
            Object.DestroyNow();
            return;
        }
        Instance = (T)this;
    }

    protected override void WhenDestroyed() => Dispose();

    public virtual void Dispose()
    {
        if (ReferenceEquals(instance.Value, this))
            Instance = null;
    }
}
