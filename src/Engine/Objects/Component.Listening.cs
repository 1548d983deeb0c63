namespace Quorzel.Engine;

public abstract partial class Component
{
    List<Action>? endings;

    /// <summary>
    /// Hears the event until the component is next disabled. So call it in <see cref="WhenEnabled"/>: a screen that
    /// is kept comes back, and listens again.
    /// </summary>
    protected void Listen<TListener>(IEventSource<TListener> to, TListener listener)
        where TListener : Delegate
    {
        UntilDisabled(() => to.RemoveListener(listener));
        to.AddListener(listener);
    }

    /// <summary>Ends what the component has begun as soon as it is disabled, before <see cref="WhenDisabled"/>.</summary>
    /// <exception cref="InvalidOperationException">It is disabled now, and nothing would ever end it.</exception>
    public void UntilDisabled(Action end)
    {
        if (Stage != Stage.Enabled)
            throw new InvalidOperationException($"{GetType().Name} is disabled: let it begin in WhenEnabled");
        (endings ??= []).Add(end);
    }

    void EndListening()
    {
        if (endings is not { } ended)
            return;
        endings = null;
        foreach (var end in ended)
            Guard.Run(end);
    }
}
