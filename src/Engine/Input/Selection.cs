namespace Quorzel.Engine;

/// <summary>The one object of the interface that takes the keys. A press elsewhere ends its selection.</summary>
public static class Selection
{
    [ReturnsAlive]
    public static SceneObject? Current
    {
        get => GameHost.Current.Input.Selection.Current;
        set => GameHost.Current.Input.Selection.Current = value;
    }

    /// <summary>The player has come to it with the keyboard, and has to be shown where that is.</summary>
    public static bool IsByKeys => GameHost.Current.Input.Selection.IsByKeys;

    /// <summary>Something takes the place of another: it is selected if that was, and marked alike.</summary>
    public static void Pass(SceneObject from, SceneObject to)
    {
        if (Current != from)
            return;
        if (IsByKeys)
            GameHost.Current.Input.Selection.SelectByKeys(to);
        else
            Current = to;
    }

    /// <summary>Raised after each change.</summary>
    public static event Action Changed
    {
        add => GameHost.Current.Input.Selection.Changed += value;
        remove => GameHost.Current.Input.Selection.Changed -= value;
    }
}

/// <summary>State behind <see cref="Selection"/>; hands it what is typed.</summary>
sealed class SelectionState
{
    SceneObject? current;

    public SceneObject? Current
    {
        get => current.OrNull();
        set
        {
            if (current != value)
                Select(value, byKeys: false);
        }
    }

    public bool IsByKeys { get; private set; }

    public event Action? Changed;

    public void SelectByKeys(SceneObject item) => Select(item, byKeys: true);

    void Select(SceneObject? item, bool byKeys)
    {
        var old = current;
        if (old == item && IsByKeys == byKeys)
            return;
        (current, IsByKeys) = (item, byKeys);
        if (old != item)
        {
            Handlers.Send<ISelectHandler>(old, static handler => handler.OnDeselect());
            if (current == item)
                Handlers.Send<ISelectHandler>(current, static handler => handler.OnSelect());
        }
        Guard.Raise(Changed);
    }

    public void PressedOn(SceneObject? hit) => Current = Handlers.Nearest<ISelectHandler>(hit);

    public void Type(WindowEvent item) => Handlers.Send<IKeyHandler, WindowEvent>(current, item, static (handler, item) =>
        {
            switch (item)
            {
                case WindowEvent.KeyPressed key:
                    handler.OnKey(key.Key, key.Modifiers);
                    break;
                case WindowEvent.TextEntered text:
                    handler.OnText(text.Text);
                    break;
                case WindowEvent.TextComposed text:
                    handler.OnComposition(text.Text, text.Cursor);
                    break;
            }
        });
}
