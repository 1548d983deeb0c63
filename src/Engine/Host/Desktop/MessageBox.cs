using SDL;
using static SDL.SDL3;

namespace Quorzel.Engine;

/// <summary>The system's own, for what is wrong before there is a window.</summary>
public static unsafe class MessageBox
{
    /// <summary>Waits until the player has closed it. Without a screen there is none.</summary>
    public static void Show(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
}
