namespace Quorzel.Games.Core;

/// <summary>Base of what shows a part of the table's state, and follows it for as long as it is enabled.</summary>
public abstract class StateWidget : Component
{
    /// <summary>"change:gs" for whenever the table wants all drawn again, "change:gs:" and a path for one key.</summary>
    protected abstract string[] events { get; }

    /// <summary>Some of it has changed, or may have.</summary>
    public abstract void Change();

    /// <summary>
    /// The widget has just come, or a whole state has, whatever the widget follows: everything is put where the state
    /// says. Nothing is played, and nothing waits for an answer any more.
    /// </summary>
    protected virtual void Restore() => Change();

    protected override void WhenEnabled()
    {
        GameEventManager.On(this, [GameEventManager.WholeState, .. events], Follow);
        Restore();
    }

    void Follow()
    {
        if (GameEventManager.instance is { TellsWholeState: true })
            Restore();
        else
            Change();
    }
}
