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
            Handlers.Send<ISelectHandler>(old, static handler => handler.OnDeselect());
            if (current == value)
                Handlers.Send<ISelectHandler>(current, static handler => handler.OnSelect());
        }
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
