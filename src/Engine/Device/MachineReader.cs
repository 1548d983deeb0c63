/*
 * Collects processor, maker and model from the registry on Windows, sysctl on macOS, and files
 * under /proc and /sys elsewhere. Those are read once and shared, while each call to Read lays new
 * memory figures over a copy of them. What cannot be learned stays an empty text or -1.
 */
using System.Runtime.InteropServices;

namespace Quorzel.Engine;

/// <summary>Asks the three desktop systems, each in its own way, what machine they run on.</summary>
static unsafe partial class MachineReader
{
    const string Processors = "/proc/cpuinfo",
        Board = "/sys/class/dmi/id/",
        Registry = @"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\";

    /// <summary>
    /// ReadParts catches its own exceptions, so a failed reading is kept as empty facts too and not
    /// tried again.
    /// </summary>
    static readonly Lazy<MachineFacts> parts = new(ReadParts);

    /// <summary>Memory is measured anew each time.</summary>
    public static MachineFacts Read()
    {
        var memory = GC.GetGCMemoryInfo();
        var total = memory.TotalAvailableMemoryBytes;
        // A total of zero or less tells nothing, so both figures stay at -1. Otherwise free memory
        // stops at 0: a load above the total would give a negative number, which could be taken
        // for unknown.
        return total <= 0
            ? parts.Value
            : parts.Value with
            {
                TotalMemory = total,
                FreeMemory = Math.Max(0, total - memory.MemoryLoadBytes),
            };
    }

    static MachineFacts ReadParts()
    {
        try
        {
            return OperatingSystem.IsWindows()
                    ? new()
                    {
                        Processor = Entry(@"CentralProcessor\0", "ProcessorNameString"),
                        Maker = Entry("BIOS", "SystemManufacturer"),
                        Model = Entry("BIOS", "SystemProductName"),
                    }
                : OperatingSystem.IsMacOS()
                    ? new()
                    {
                        Processor = Ask("machdep.cpu.brand_string"),
                        Maker = "Apple",
                        Model = Ask("hw.model"),
                    }
                : new()
                {
                    Processor = NameOfProcessor(),
                    Maker = Line(Board + "sys_vendor"),
                    Model = Line(Board + "product_name"),
                };
        }
        catch (Exception exception)
        {
            Log.Warning($"The system does not tell what machine this is: {exception.Message}");
            return new();
        }
    }

    static string Line(string path) => File.Exists(path) ? File.ReadAllText(path).Trim() : "";

    /// <summary>
    /// Reads lines only up to the first match, and takes what follows its first colon: "model name
    /// : Abc" gives "Abc".
    /// </summary>
    static string NameOfProcessor() =>
        File.Exists(Processors)
        && File.ReadLines(Processors).FirstOrDefault(line => line.StartsWith("model name", StringComparison.Ordinal)) is { } line
            ? line[(line.IndexOf(':', StringComparison.Ordinal) + 1)..].Trim()
            : "";

    /// <summary>
    /// GetValue returns null for a missing key and may return something other than text; both
    /// become empty here.
    /// </summary>
    [System.Runtime.Versioning.SupportedOSPlatform("windows")]
    static string Entry(string key, string name) => Microsoft.Win32.Registry.GetValue(Registry + key, name, "") as string ?? "";

    static string Ask(string name)
    {
        // Goes in as the room in the buffer and comes back as the bytes written. An answer that
        // does not fit makes the call fail, which gives an empty text.
        nint length = 256;
        var answer = stackalloc byte[(int)length];
        return sysctlbyname(name, answer, &length, 0, 0) == 0 ? Marshal.PtrToStringUTF8((nint)answer) ?? "" : "";
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int sysctlbyname(string name, byte* answer, nint* length, nint newValue, nint newLength);
}
