namespace Quorzel.NewEdge.GameState;

/// <summary>
/// Base of table components that say which keys of the state they follow: a <see cref="Key{T}"/> member holds the
/// present value of the key that it is named after, and a method marked [KeyChangeEvent] is called on its events.
/// </summary>
public abstract partial class EngineStateBehaviour : StateWidget
{
    readonly List<Binding> eventKeys = [];
    bool gameEventManagerAvailable;

    /// <param name="Key">The member that is read again whenever the component is enabled or a new state has come.</param>
    readonly record struct Binding(string[] Events, Action Listener, IKey? Key);

    protected override string[] events => gameEventManagerAvailable ? [basePath] : [];

    protected virtual string basePath => "change:gs";

    /// <summary>Lies between the base path and the keys.</summary>
    protected virtual string secondaryPath => "";

    protected override void WhenCreated()
    {
        gameEventManagerAvailable = GameEventManager.instance is not null;
        ProcessMembers();
    }

    protected override void WhenEnabled()
    {
        if (gameEventManagerAvailable)
        {
            foreach (var binding in eventKeys)
                GameEventManager.On(this, binding.Events, binding.Listener);
        }
        base.WhenEnabled();
    }

    protected override void WhenDestroyed() => NextFrameCalls.Forget(this);

    /// <summary>Reads the keys again. What else a whole state changes, <see cref="StateWidget.Restore"/> puts right.</summary>
    public override void Change()
    {
        foreach (var binding in eventKeys)
            binding.Key?.UpdateValue();
    }
}
