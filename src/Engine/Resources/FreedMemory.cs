using System.Runtime.InteropServices;

namespace Quorzel.Engine;

/// <summary>Pictures and sounds lie outside the managed memory, whose collector therefore sees no reason to look for those that nobody needs.</summary>
public static partial class FreedMemory
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    /// <summary>
    /// Has it look for them beside the frames, lets go of what was made from them, and then has the C library give the
    /// system what it would keep for later.
    /// </summary>
    public static async Task GiveBack()
    {
        PerRun.ForgetDestroyed();
        await Task.Run(Collect);
        GameHost.Current.Renderer.ForgetOrphans();
        await Task.Run(Trim);
    }

    /// <summary>Its work beside the frames goes on after the call; what it has found is freed only then.</summary>
    static void Collect()
    {
        var before = Collected();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        SpinWait.SpinUntil(() => Collected() > before, patience);
        GC.WaitForPendingFinalizers();
    }

    static long Collected() => Math.Max(GC.GetGCMemoryInfo(GCKind.Background).Index, GC.GetGCMemoryInfo(GCKind.FullBlocking).Index);

    static void Trim()
    {
        try
        {
            if (OperatingSystem.IsLinux())
                _ = Trim(0);
        }
        catch (EntryPointNotFoundException)
        {
            // Not every C library keeps any.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
