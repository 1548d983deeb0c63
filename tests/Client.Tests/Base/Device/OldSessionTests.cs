/*
 * Checks the search for a session cookie left behind by an earlier application, in an Android
 * database file and an iOS manifest, on a disk in memory. Both readers return the text between
 * _quorzel_session= and the next semicolon, or an empty string if there is none.
 */
using System.Text;

namespace Quorzel.Client.Tests.Device;

public class OldSessionTests
{
    const string Android = "/data/data/com.quorzel.main/databases/RKStorage",
        IOS = "/data/RCTAsyncLocalStorage_V1/manifest.json";

    /// <summary>
    /// The third case has the name without a value and the last has the right text in the wrong
    /// file; both count as nothing found. Each reader looks in its own file, so a hit for one
    /// leaves the other empty.
    /// </summary>
    [Theory]
    [InlineData(Android, "\0cookies_quorzel_session=abc; path=/", "abc", "")]
    [InlineData(IOS, "{\"c\":\"_quorzel_session=abc;\"}", "", "abc")]
    [InlineData(Android, "_quorzel_session", "", "")]
    [InlineData(Android, "nothing of it", "", "")]
    [InlineData("/data/data/com.quorzel.main/databases/Other", "_quorzel_session=abc;", "", "")]
    public void It_is_found_where_the_old_application_kept_it(string file, string content, string android, string ios)
    {
        var disk = new MemoryDisk();
        disk.Write(file, Encoding.UTF8.GetBytes(content), false);
        using var host = new ClientHost(Platform.InMemory() with { Data = new(disk, "/data") });
        Assert.Equal((android, ios), (DeviceHelper.ReadReactDataAndroid(), DeviceHelper.ReadReactDataIOS()));

        // From here on each disk access fails, and the readers must answer as if nothing were
        // there rather than throw.
        disk.Fault = (_, _) => new IOException("no luck");
        Assert.Equal(("", ""), (DeviceHelper.ReadReactDataAndroid(), DeviceHelper.ReadReactDataIOS()));
    }

    [Fact]
    public void Finding_none_leaves_the_present_session_alone()
    {
        using var host = new ClientHost();
        StorageHelper.WriteStorage(StorageHelper.SessionKey, "present");
        DeviceHelper.FindRNCookie();
        Assert.Equal("present", StorageHelper.ReadStorage(StorageHelper.SessionKey));
        // The search is marked as made even though it found nothing.
        Assert.Equal("true", StorageHelper.ReadStorage(StorageHelper.ReactNativeCookieSearch));
    }
}
