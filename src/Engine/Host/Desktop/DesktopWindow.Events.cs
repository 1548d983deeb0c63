using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Quorzel.Engine;

public sealed unsafe partial class DesktopWindow
{
    static readonly Dictionary<SDL_Keycode, Key> keys = new()
    {
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_AC_BACK] = Key.Escape,
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_SPACE] = Key.Space,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_PAGEUP] = Key.PageUp,
        [SDL_Keycode.SDLK_PAGEDOWN] = Key.PageDown,
    };

    readonly EchoedClicks clicks = new();

    public void TakeEvents(List<WindowEvent> into)
    {
        SDL_Event item;
        while (SDL_PollEvent(&item))
        {
            if (Translate(item) is { } translated)
                into.Add(translated);
        }
    }

    WindowEvent? Translate(in SDL_Event item)
    {
        switch (item.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                return new WindowEvent.MouseMoved(Pixels(item.motion.x, item.motion.y));
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                return new WindowEvent.MouseLeft();
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                return clicks.IsEcho(item.button.button, item.button.timestamp)
                    ? null
                    : new WindowEvent.MousePressed(item.button.button - 1, Pixels(item.button.x, item.button.y));
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                clicks.Release(item.button.button, item.button.timestamp);
                return new WindowEvent.MouseReleased(item.button.button - 1, Pixels(item.button.x, item.button.y));
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                return new WindowEvent.Wheel(new(item.wheel.x, item.wheel.y));
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                return new WindowEvent.TouchBegan((long)item.tfinger.fingerID, Share(item.tfinger.x, item.tfinger.y));
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                return new WindowEvent.TouchMoved((long)item.tfinger.fingerID, Share(item.tfinger.x, item.tfinger.y));
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                return new WindowEvent.TouchEnded((long)item.tfinger.fingerID, Share(item.tfinger.x, item.tfinger.y));
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                return new WindowEvent.TouchEnded((long)item.tfinger.fingerID, Share(item.tfinger.x, item.tfinger.y), Cancelled: true);
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                return new WindowEvent.KeyPressed(ToKey(item.key.key), ToModifiers(item.key.mod), item.key.repeat);
            case SDL_EventType.SDL_EVENT_KEY_UP:
                return new WindowEvent.KeyReleased(ToKey(item.key.key));
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                return new WindowEvent.TextEntered(item.text.GetText() ?? "");
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                return new WindowEvent.TextComposed(item.edit.GetText() ?? "", item.edit.start);
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
            case SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED:
                MeasurePixels();
                return new WindowEvent.Reshaped();
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                return new WindowEvent.Exposed();
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                return new WindowEvent.Hidden();
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            // All that is told of a maximised window that comes back.
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                return new WindowEvent.Shown();
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                return new WindowEvent.FocusGained();
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                return new WindowEvent.FocusLost();
            // So come links on a Mac.
            case SDL_EventType.SDL_EVENT_DROP_FILE or SDL_EventType.SDL_EVENT_DROP_TEXT when OperatingSystem.IsMacOS():
                return new WindowEvent.LinkOpened(item.drop.GetData() ?? "");
            case SDL_EventType.SDL_EVENT_QUIT:
                return new WindowEvent.CloseRequested();
            default:
                return null;
        }
    }

    Vector2 Pixels(float x, float y) => new Vector2(x, y) * PixelDensity;

    Vector2 Share(float x, float y) => new(x * Size.Width, y * Size.Height);

    static Key ToKey(SDL_Keycode code)
    {
        if (keys.TryGetValue(code, out var key))
            return key;
        return (int)code switch
        {
            >= 'a' and <= 'z' and var letter => Key.A + (letter - 'a'),
            >= '0' and <= '9' and var digit => Key.Digit0 + (digit - '0'),
            >= (int)SDL_Keycode.SDLK_F1 and <= (int)SDL_Keycode.SDLK_F12 and var function => Key.F1 + (function - (int)SDL_Keycode.SDLK_F1),
            _ => Key.Unknown,
        };
    }

    static KeyModifiers ToModifiers(SDL_Keymod mod)
    {
        var modifiers = KeyModifiers.None;
        if ((mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0)
            modifiers |= KeyModifiers.Shift;
        if ((mod & SDL_Keymod.SDL_KMOD_CTRL) != 0)
            modifiers |= KeyModifiers.Control;
        if ((mod & SDL_Keymod.SDL_KMOD_ALT) != 0)
            modifiers |= KeyModifiers.Alt;
        if ((mod & SDL_Keymod.SDL_KMOD_GUI) != 0)
            modifiers |= KeyModifiers.Meta;
        return modifiers;
    }
}
