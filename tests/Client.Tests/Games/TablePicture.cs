using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>What a player sees of a table.</summary>
static class TablePicture
{
    /// <summary>The whole state comes again, and nothing may look different.</summary>
    /// <param name="moment">What is on, for the message.</param>
    public static void AssertSameAfterReload(TestHost host, string moment)
    {
        host.Seconds(2);
        var before = Take(host);
        GameStore.ReloadGame(false);
        host.Seconds(2);
        var different = Take(host).Zip(before).Count(pixel => Math.Abs(pixel.First - pixel.Second) > 8);
        Assert.True(different == 0, $"{moment}: {different} values differ");
    }

    /// <summary>Without the time that is left.</summary>
    static byte[] Take(TestHost host)
    {
        GameStore.UpdateKeys([new JArray("change", new JArray("timeouts"), new JArray(false, false, false, false))], silent: true, fromRecording: false);
        host.Seconds(0.5);
        return host.Window.CopyPixels();
    }
}
