using System.Runtime.InteropServices;

namespace Quorzel.Engine;

/// <summary>Pictures and sounds lie outside the managed memory, whose collector therefore sees no reason to look for those that nobody needs.</summary>
public static partial class FreedMemory
{
    /// <summary>How often somebody looks whether the screen rests, and the pictures in a second that a clock may need.</summary>
    const int Looks = 10,
        Ticks = 2;

    /// <summary>The C library's name for the size from which on it asks the system for each block.</summary>
    const int OwnBlockFrom = -3;

    /// <summary>Smaller than most pictures.</summary>
    const int OwnBlock = 256 << 10;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    /// <summary>
    /// Has each picture be a block of its own, which goes back to the system with it. Otherwise they lie among smaller
    /// things that stay, and so does their memory. To be called before there are any.
    /// </summary>
    public static void KeepPicturesApart()
    {
        try
        {
            if (OperatingSystem.IsLinux())
                _ = SetOption(OwnBlockFrom, OwnBlock);
        }
        catch (EntryPointNotFoundException)
        {
            // Not every C library can be told.
        }
    }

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
        if (await Rests())
            await Task.Run(Shrink);
    }

    /// <summary>Nothing has moved for a second but a clock, and nothing sounds, so that nobody notices when all stands still for a moment.</summary>
    static async Task<bool> Rests()
    {
        var host = GameHost.Current;
        for (var look = 0; look < Looks; look++)
        {
            var drawn = host.Pictures;
            await Wait.UnscaledSeconds(1);
            if (host.Pictures - drawn <= Ticks && host.Sound.IsSilent)
                return true;
        }
        return false;
    }

    /// <summary>The collector keeps what it has freed, up to twice as much as is used, until it may move the rest together.</summary>
    static void Shrink() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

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

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
