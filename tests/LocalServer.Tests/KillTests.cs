using System.Diagnostics;
using System.Security.Cryptography;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tests;

/// <summary>A player pays without end, and the server is killed, again and again.</summary>
public sealed class KillTests
{
    const int AtFirst = 24_850;

    static readonly int kills = Soak.Times(3, 40);

    [Fact]
    public async Task Whenever_the_server_dies_whoever_has_paid_has_what_he_paid_for()
    {
        for (var kill = 0; kill < kills; kill++)
        {
            var folder = Directory.CreateTempSubdirectory("killed-server").FullName;
            try
            {
                string party;
                using (var server = await Start(folder))
                {
                    using TestClient payer = new(server.Address),
                        friend = new(server.Address);
                    await payer.SignIn("payer");
                    var receiver = (await friend.SignIn("friend"))["user"]!["id"];
                    party =
                        $"{(await payer.Post("parties", new() { ["party"] = new JObject { ["name"] = "Friday" } })).Body["party"]!["id"]}";
                    var paying = PayOn(payer, receiver, party);
                    await Task.Delay(TimeSpan.FromMilliseconds(RandomNumberGenerator.GetInt32(300)), TimeProvider.System);
                    server.Kill();
                    await Assert.ThrowsAsync<HttpRequestException>(() => paying);
                }
                using (var server = await Start(folder))
                {
                    using TestClient payer = new(server.Address),
                        friend = new(server.Address);
                    var paid = AtFirst - await Tokens(payer, "payer");
                    var received = await Tokens(friend, "friend") - AtFirst;
                    var days = (await payer.Post($"party_system_competitions_options?party_id={party}", method: "GET")).Body[
                        "num_of_paid_features_competition"
                    ]!;
                    // What was paid for last may be gone, but then the price was not paid either.
                    Assert.Equal(paid, received + received / 10 + 500 * ((int?)days ?? 0));
                    server.Kill();
                }
            }
            finally
            {
                Directory.Delete(folder, recursive: true);
            }
        }
    }

    /// <summary>Until nobody answers any more.</summary>
    static async Task PayOn(TestClient payer, JToken? receiver, string party)
    {
        while (true)
        {
            await payer.Post("users/send_tokens", new() { ["recipient"] = receiver, ["amount"] = 100 });
            await payer.Post($"parties/{party}/party_paid_features/purchase", new() { ["party_feature_bundle_id"] = 3 });
        }
    }

    static async Task<int> Tokens(TestClient client, string device) => (int)(await client.SignIn(device))["user"]!["game_tokens"]!;

    static async Task<Server> Start(string folder)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Quorzel.LocalServer.dll");
        var process = Process.Start(new ProcessStartInfo("dotnet", [program, "--data", folder]) { RedirectStandardOutput = true })!;
        var line = await process.StandardOutput.ReadLineAsync();
        // It would wait for somebody to read on.
        _ = process.StandardOutput.ReadToEndAsync();
        return new(process, new(line!.Split(' ', ',')[2]));
    }

    sealed record Server(Process Process, Uri Address) : IDisposable
    {
        public void Kill()
        {
            Process.Kill();
            Process.WaitForExit();
        }

        public void Dispose()
        {
            if (!Process.HasExited)
                Kill();
            Process.Dispose();
        }
    }
}
