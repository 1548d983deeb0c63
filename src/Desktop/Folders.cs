using System.Runtime;
using System.Security.Cryptography;
using System.Text;

namespace Quorzel.Desktop;

/// <summary>Where this player's files lie. Each data folder has keys of its own, elsewhere, and a name that stands for it.</summary>
static class Folders
{
    public static (DataFolder Data, DataFolder Keys, string Name) For(string? data)
    {
        var disk = new Disk();
        data ??= Path.Combine(Known(Environment.SpecialFolder.LocalApplicationData), "quorzel");
        CompileAhead(data);
        var name = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(data)))[..16];
        return (
            new DataFolder(disk, data, isPrivate: true),
            new DataFolder(disk, Path.Combine(Known(Environment.SpecialFolder.ApplicationData), "quorzel", "keys", name)),
            name
        );
    }

    /// <summary>What the last start had to compile is compiled on another core from now on.</summary>
    static void CompileAhead(string data)
    {
        ProfileOptimization.SetProfileRoot(data);
        ProfileOptimization.StartProfile("start.methods");
    }

    static string Known(Environment.SpecialFolder folder) => Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify);
}
