namespace Quorzel;

/// <summary>Is told when what it picks from the state has changed, until it is first disabled; then once each time it is enabled.</summary>
public class UniduxBehaviour : Component
{
    IDisposable? subscription;
    object? props;

    /// <summary>What this shows. Another object that equals the last one is no change.</summary>
    public virtual object? MapStateToProps(State state) => state.GetState<SettingsState>().user;

    public virtual void OnUpdate(State state) { }

    public virtual void OnStop() { }

    public virtual void OnOurDestroy() { }

    /// <summary>The first refusal ends the updates for good.</summary>
    public virtual bool ShouldBehaviourUpdate(State state) => true;

    protected override void WhenStarted()
    {
        subscription = UniduxWrapper.Subject.Subscribe(publication => Take(publication.State));
        props = new object();
        Take(UniduxWrapper.State);
    }

    protected override void WhenEnabled()
    {
        if (subscription != null)
            OnUpdate(UniduxWrapper.State);
    }

    protected override void WhenDisabled()
    {
        subscription?.Dispose();
        OnStop();
    }

    protected override void WhenDestroyed()
    {
        subscription?.Dispose();
        OnOurDestroy();
    }

    void Take(State state)
    {
        var now = MapStateToProps(state);
        if (Equals(now, props))
            return;
        props = now;
        if (ShouldBehaviourUpdate(state))
            OnUpdate(state);
        else
            subscription?.Dispose();
    }
}
