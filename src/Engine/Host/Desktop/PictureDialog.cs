using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorzel.Engine;

/// <summary>The system's own dialogs, in which the player chooses a picture, or a place for one.</summary>
static unsafe class PictureDialog
{
    const string Endings = "png;jpg;jpeg;webp;gif;bmp";

    /// <summary>SDL reads them as long as a dialog is open.</summary>
    static readonly SDL_DialogFileFilter* filter = MakeFilter("PNG, JPEG, WebP, GIF", Endings),
        pngFilter = MakeFilter("PNG", "png");

    /// <summary>Ends with the picture's path, or with none.</summary>
    /// <exception cref="NotSupportedException">There is no such dialog.</exception>
    public static Task<string?> Open()
    {
        var answer = Answer();
        SDL_ShowOpenFileDialog(&Take, (nint)GCHandle.Alloc(answer), SDL_GetKeyboardFocus(), filter, 1, (byte*)null, false);
        return answer.Task;
    }

    /// <summary>Ends with the path at which a picture is to be kept, or with none.</summary>
    /// <exception cref="NotSupportedException">There is no such dialog.</exception>
    public static Task<string?> Save(string name)
    {
        var answer = Answer();
        SDL_ShowSaveFileDialog(&Take, (nint)GCHandle.Alloc(answer), SDL_GetKeyboardFocus(), pngFilter, 1, name);
        return answer.Task;
    }

    /// <summary>It may come on a thread of the system's.</summary>
    static TaskCompletionSource<string?> Answer() => new(TaskCreationOptions.RunContinuationsAsynchronously);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Take(nint request, byte** paths, int chosenFilter)
    {
        var handle = GCHandle.FromIntPtr(request);
        var answer = (TaskCompletionSource<string?>)handle.Target!;
        handle.Free();
        if (paths is null)
            answer.SetException(new NotSupportedException($"The system shows no dialog for files: {SDL_GetError()}"));
        else
            answer.SetResult(*paths is null ? null : Marshal.PtrToStringUTF8((nint)(*paths)));
    }

    static SDL_DialogFileFilter* MakeFilter(string name, string endings)
    {
        var made = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));
        made->name = (byte*)Marshal.StringToCoTaskMemUTF8(name);
        made->pattern = (byte*)Marshal.StringToCoTaskMemUTF8(endings);
        return made;
    }
}
