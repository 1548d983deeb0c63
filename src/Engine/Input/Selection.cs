namespace Quorzel.Engine;

/// <summary>The one object of the interface that takes the keys. A press elsewhere ends its selection.</summary>
public static class Selection
{
    public static SceneObject? Current
    {
        get => GameHost.Current.Input.Selection.Current;
        set => GameHost.Current.Input.Selection.Current = value;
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
            if (current == value)
                return;
            var old = current;
            current = value;
            Send<ISelectHandler>(old, static handler => handler.OnDeselect());
            if (current == value)
                Send<ISelectHandler>(current, static handler => handler.OnSelect());
        }
    }

    public void PressedOn(SceneObject? hit) => Current = Handlers.Nearest<ISelectHandler>(hit);

    public void Type(WindowEvent item)
    {
        if (current == null)
            return;
        Send<IKeyHandler>(current, handler =>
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

    static void Send<T>(SceneObject? to, Action<T> call) where T : class
    {
        if (to == null)
            return;
        foreach (var component in to.Components.Snapshot())
        {
            if (component is T handler && component.IsActiveAndEnabled)
                Guard.Run(call, handler);
        }
    }
}
