using System.Runtime.InteropServices;

namespace Quorzel.Engine;

/// <summary>
/// What pictures are painted into. The system clears fresh memory page by page, which takes longer than to paint there:
/// large pictures leave theirs to the next ones, until the screen rests.
/// </summary>
static unsafe partial class PixelMemory
{
    const long MostSpare = 32 << 20;

    /// <summary>The C library has smaller pieces at hand.</summary>
    const long Large = 256 << 10;

    const int PageSize = 4096,
        PopulateForWriting = 23;

    static readonly Lock gate = new();
    static readonly List<(nint Place, long Size)> spare = [];
    static long spareBytes;

    /// <summary>All clear. Pieces may be larger than asked for, by the size that is given back with them.</summary>
    public static nint Take(ref long size)
    {
        if (size < Large)
            return (nint)NativeMemory.AllocZeroed((nuint)size);
        if (TakeSpare(size) is { Place: not 0 } found)
        {
            NativeMemory.Clear((void*)found.Place, (nuint)size);
            size = found.Size;
            return found.Place;
        }
        var place = (nint)NativeMemory.AllocZeroed((nuint)size);
        Populate(place, size);
        return place;
    }

    public static void GiveBack(nint place, long size)
    {
        if (size >= Large)
        {
            lock (gate)
            {
                if (spareBytes + size <= MostSpare)
                {
                    spare.Add((place, size));
                    spareBytes += size;
                    return;
                }
            }
        }
        NativeMemory.Free((void*)place);
    }

    /// <summary>To be called once nothing moves.</summary>
    public static void Rest()
    {
        lock (gate)
        {
            foreach (var (place, _) in spare)
                NativeMemory.Free((void*)place);
            spare.Clear();
            spareBytes = 0;
        }
    }

    /// <summary>The smallest that is large enough, unless much of it would lie idle.</summary>
    static (nint Place, long Size) TakeSpare(long size)
    {
        lock (gate)
        {
            var best = -1;
            for (var i = 0; i < spare.Count; i++)
            {
                if (spare[i].Size >= size && spare[i].Size <= size + size / 4 && (best < 0 || spare[i].Size < spare[best].Size))
                    best = i;
            }
            if (best < 0)
                return default;
            var found = spare[best];
            spare.RemoveAt(best);
            spareBytes -= found.Size;
            return found;
        }
    }

    /// <summary>Has the system clear all of it in one go. Older ones can't, and do it later.</summary>
    static void Populate(nint place, long size)
    {
        if (!OperatingSystem.IsLinux())
            return;
        var start = place / PageSize * PageSize;
        _ = Advise(start, (nuint)(place + size - start), PopulateForWriting);
    }

    [LibraryImport("libc", EntryPoint = "madvise")]
    private static partial int Advise(nint place, nuint size, int advice);
}
