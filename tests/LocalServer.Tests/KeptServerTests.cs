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

    private protected static async Task<TestClient> Enter(LocalServerHost server, string device)
    {
        var client = new TestClient(server.Address);
        await client.SignIn(device);
        await client.Connect();
        return client;
    }
}
