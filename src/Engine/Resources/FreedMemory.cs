using System.Runtime.InteropServices;

namespace Quorzel.Engine;

/// <summary>Pictures and sounds lie outside the managed memory, whose collector therefore sees no reason to look for those that nobody needs.</summary>
public static partial class FreedMemory
{
    /// <summary>
    /// Has it look for them beside the frames, which takes a while, and the C library give the system what it would keep for
    /// later.
    /// </summary>
    public static void GiveBack() => Task.Run(static () =>
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        try
        {
            if (OperatingSystem.IsLinux())
                _ = Trim(0);
        }
        catch (EntryPointNotFoundException)
        {
            // Not every C library keeps any.
        }
    });

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
