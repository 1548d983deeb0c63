namespace Quorzel.Engine;

public sealed partial class GameHost
{
    void TakeEvents()
    {
        events.Clear();
        Window.TakeEvents(events);
        foreach (var item in events)
        {
            switch (item)
            {
                case WindowEvent.Reshaped:
                    Renderer.ForgetPicture();
                    MarkChanged();
                    Layout.FitCanvases();
                    Raise(Reshaped);
                    break;
                case WindowEvent.Exposed:
                    Renderer.ForgetPicture();
                    MarkChanged();
                    break;
                case WindowEvent.Hidden:
                    SetPaused(true);
                    break;
                case WindowEvent.Shown:
                    SetPaused(false);
                    break;
                case WindowEvent.FocusLost:
                    SetFocused(false);
                    break;
                case WindowEvent.FocusGained:
                    SetFocused(true);
                    break;
                case WindowEvent.LinkOpened link:
                    Raise(LinkOpened, link.Link);
                    break;
                case WindowEvent.CloseRequested:
                    Quit();
                    break;
                default:
                    Input.Take(item);
                    break;
            }
        }
    }

    void SetPaused(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        MarkChanged();
        Steps.Run(Hook.Paused, paused);
        Raise(Paused, paused);
    }

    void SetFocused(bool focused)
    {
        if (IsFocused == focused)
            return;
        IsFocused = focused;
        Steps.Run(Hook.FocusChanged, focused);
        Raise(FocusChanged, focused);
    }

    static void Raise(Action? listeners)
    {
        foreach (var listener in listeners?.GetInvocationList() ?? [])
            Guard.Run((Action)listener);
    }

    static void Raise<T>(Action<T>? listeners, T argument)
    {
        foreach (var listener in listeners?.GetInvocationList() ?? [])
            Guard.Run((Action<T>)listener, argument);
    }
}
