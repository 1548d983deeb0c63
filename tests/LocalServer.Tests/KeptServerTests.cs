using Quorzel.LocalServer.Log;

namespace Quorzel.LocalServer.Tests;

/// <summary>Servers that one after another keep what players do in the same folder.</summary>
public abstract class KeptServerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose()
    {
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    private protected LocalServerOptions Options => new() { AnswerDelay = TimeSpan.Zero, DataFolder = folder };

    /// <summary>Comes back once the server has done what it does for whoever arrives.</summary>
    private protected static async Task<TestClient> Enter(LocalServerHost server, string device)
    {
        var client = new TestClient(server.Address, server.Time as SteppedTime);
        await client.SignIn(device);
        var heard = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        server.Log.Added += Hear;
        await client.Connect();
        await heard.Task.WaitAsync(TestClient.Patience);
        server.Log.Added -= Hear;
        return client;

        void Hear(TrafficEntry entry)
        {
            if (entry.Name == "self/authenticate")
                heard.SetResult();
        }
    }
}
