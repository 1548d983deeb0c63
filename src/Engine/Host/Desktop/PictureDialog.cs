using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorzel.Engine;

/// <summary>The system's own dialog, in which the player chooses a picture.</summary>
static unsafe class PictureDialog
{
    const string Endings = "png;jpg;jpeg;webp;gif;bmp";

    /// <summary>SDL reads it as long as a dialog is open.</summary>
    static readonly SDL_DialogFileFilter* filter = MakeFilter();

    /// <summary>Ends with the picture's path, or with none.</summary>
    public static Task<string?> Open()
    {
        // The answer may come on a thread of the system's.
        var answer = new TaskCompletionSource<string?>(TaskCreationOptions.RunContinuationsAsynchronously);
        SDL_ShowOpenFileDialog(&Take, (nint)GCHandle.Alloc(answer), null, filter, 1, (byte*)null, false);
        return answer.Task;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Take(nint request, byte** paths, int chosenFilter)
    {
        var handle = GCHandle.FromIntPtr(request);
        var answer = (TaskCompletionSource<string?>)handle.Target!;
        handle.Free();
        if (paths is null)
            Log.Warning($"The system shows no dialog for files: {SDL_GetError()}");
        answer.SetResult(paths is null || *paths is null ? null : Marshal.PtrToStringUTF8((nint)(*paths)));
    }

    static SDL_DialogFileFilter* MakeFilter()
    {
        var made = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));
        made->name = (byte*)Marshal.StringToCoTaskMemUTF8("PNG, JPEG, WebP, GIF");
        made->pattern = (byte*)Marshal.StringToCoTaskMemUTF8(Endings);
        return made;
    }
}
