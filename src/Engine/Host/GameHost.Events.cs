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
                    Guard.Raise(Reshaped);
                    break;
                case WindowEvent.Exposed:
                    Renderer.ForgetPicture();
                    MarkChanged();
                    break;
                case WindowEvent.Hidden:
                    SetPaused(true);
                    Input.Take(item);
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
                case WindowEvent.LinkOpened(var link):
                    Guard.Raise(LinkOpened, link);
                    break;
                case WindowEvent.CloseRequested:
                    if (StaysOpen())
                        Guard.Raise(KeptOpen);
                    else
                        Quit();
                    break;
                default:
                    Input.Take(item);
                    break;
            }
        }
    }

    bool StaysOpen()
    {
        var stays = false;
        Guard.Run(() => stays = KeepsOpen?.Invoke() ?? false);
        return stays;
    }

    void SetPaused(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        MarkChanged();
        Steps.Run(Hook.Paused, paused);
        Guard.Raise(Paused, paused);
    }

    void SetFocused(bool focused)
    {
        if (IsFocused == focused)
            return;
        IsFocused = focused;
        Steps.Run(Hook.FocusChanged, focused);
        Guard.Raise(FocusChanged, focused);
        // Some systems end programs without asking, but never the one in use.
        if (!focused)
            Guard.Run(Preferences.Save);
    }
}
