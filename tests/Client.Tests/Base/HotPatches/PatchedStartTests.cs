/*
 * Starts a playing client against a local server three times, offering an unsigned, a changed and
 * a signed patch, and checks whether Mistake.Answer has been replaced. The first two must log a
 * load error and leave the answer at wrong; the third must turn it to right.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.HotPatches;

public class PatchedStartTests
{
    /// <summary>What is replaced stays so in this process, so the good patch comes last.</summary>
    [Fact]
    public async Task Home_comes_up_and_only_the_signed_patch_has_run()
    {
        foreach (var (name, answer) in new[] { ("unsigned", "wrong"), ("changed", "wrong"), ("signed", "right") })
        {
            var settings = new JObject();
            await using var server = await LocalServerHost.StartAsync(
                FastServer.Usual with
                {
                    Patch = Path.Combine(AppContext.BaseDirectory, "Quorzel.SamplePatch.dll"),
                    Settings = settings,
                }
            );
            // Filled in after the server has started, because its address is not known before.
            // This relies on the server reading the same settings object.
            settings["engine_patch_files"] = new JArray(
                new JObject
                {
                    ["id"] = 1,
                    ["assembly_name"] = "Client",
                    ["file"] = $"{server.Address}patches/{name}",
                }
            );
            using var host = new PlayingHost(server, new MemoryDisk(), small: true);
            PatchSignature.PublicKey = server.PatchKey;
            if (name != "signed")
                host.ExpectError("[Patch] Error Load");
            host.ComeHome();
            // For the bad patches the expected answer holds from the beginning, so without this
            // wait the check would pass before they had a chance to run.
            host.Seconds(0.5);
            host.UntilSame(() => answer, Mistake.Answer, "the patch");
        }
    }
}

static class Mistake
{
    /// <summary>
    /// An inlined copy of the body would go on returning wrong after the method was replaced.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static string Answer() => "wrong";
}
