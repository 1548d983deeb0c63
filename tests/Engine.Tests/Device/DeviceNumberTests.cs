/*
 * Checks that a device number is kept on disk, differs between data folders and, outside Windows,
 * sits in a file only its owner can access.
 */
namespace Quorzel.Engine.Tests;

public sealed class DeviceNumberTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// A new device is made on each call, so equal numbers must come from the folder.
    /// </summary>
    string NumberIn(string keys) =>
        new DesktopDevice("com.quorzel.main", "1.0.0", new DataFolder(new Disk(), Path.Combine(folder, keys))).UniqueIdentifier;

    [Fact]
    public void Each_installation_has_a_number_of_its_own_that_nobody_else_can_read()
    {
        var number = NumberIn("one");
        Assert.Equal(number, NumberIn("one"));
        Assert.NotEqual(number, NumberIn("other"));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(
                UnixFileMode.UserRead | UnixFileMode.UserWrite,
                File.GetUnixFileMode(Directory.GetFiles(Path.Combine(folder, "one")).Single())
            );
    }
}
