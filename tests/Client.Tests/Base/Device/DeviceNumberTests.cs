/*
 * Checks which device number the client gives out for a server, and that concealed words stay out
 * of log lines and bug variables. Each test runs under a ClientHost, where the number for the
 * built-in server is test-device.
 */
namespace Quorzel.Client.Tests.Device;

public class DeviceNumberTests
{
    [Fact]
    public void An_older_number_is_replaced()
    {
        using var host = new ClientHost();
        // Storage already holds another number, which must be overwritten there too and not just
        // passed over in the answer.
        StorageHelper.ES3_Save_Encrypted(StorageHelper.DeviceID, "worked out from the machine");
        Assert.Equal("test-device", DeviceHelper.GetUDID());
        Assert.Equal("test-device", StorageHelper.ES3_Load_Encrypted<string>(StorageHelper.DeviceID));
    }

    [Fact]
    public void No_server_learns_what_opens_an_account_on_another()
    {
        // The server a.example comes twice, each time with a new host, so its number must come out
        // the same again: four entries, three distinct numbers.
        var numbers = new[] { StorageHelper.BuiltInServer, "http://a.example/", "http://b.example/", "http://a.example/" }
            .Select(server =>
            {
                using var host = new ClientHost();
                StorageHelper.EnterServer(server);
                return DeviceHelper.GetUDID();
            })
            .ToList();
        Assert.Equal("test-device", numbers[0]);
        Assert.Equal(3, numbers.Distinct().Count());
        Assert.Equal(numbers[1], numbers[3]);
    }

    [Fact]
    public void No_line_tells_what_is_concealed()
    {
        using var host = new ClientHost();
        var lines = new List<string>();
        void Take(LogLine line) => lines.Add(line.Text);
        Log.Written += Take;
        // Has to come before the lines that contain the word, which then show … in its place.
        Log.Conceal("s3cret");
        Analytics.Log("Socket Opened ws://127.0.0.1:5/s3cret/mux/1");
        Analytics.AddBugEnvVar("mux_url", "ws://127.0.0.1:5/s3cret/mux/1");
        Log.Written -= Take;
        Assert.Equal(["Socket Opened ws://127.0.0.1:5/…/mux/1"], lines);
        Assert.DoesNotContain("s3cret", Analytics.BugEnvVars["mux_url"]);
    }
}
