/*
 * Checks that a code patch runs only with a valid signature, and how it is kept between starts.
 * Sign builds a patch file, Patch describes it as the user settings would, and Start performs one
 * client start and returns the assemblies handed to the runtime. The disk field is shared by the
 * starts within a test, so one start finds what another has stored, while host, web and runtime
 * are new each time. The runtime merely records, so no patch code is executed.
 */
using System.Security.Cryptography;
using Quorzel.Models;

namespace Quorzel.Client.Tests.HotPatches;

public sealed class PatchTests : IDisposable
{
    /// <summary>
    /// The content does not matter, since nothing here executes it. The cast wraps, so index 256
    /// holds 0 again.
    /// </summary>
    static readonly byte[] code = [.. Enumerable.Range(0, 500).Select(i => (byte)i)];

    readonly MemoryDisk disk = new();
    readonly ECDsa ours = ECDsa.Create(ECCurve.NamedCurves.nistP256),
        strangers = ECDsa.Create(ECCurve.NamedCurves.nistP256);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_signed_patch_runs_at_once_and_from_the_disk_at_the_next_start(bool isSentAlong)
    {
        var file = Sign(ours);
        Assert.Equal([code], Start(Patch(file, isSentAlong), file, out var asked));
        Assert.Equal(isSentAlong ? 0 : 1, asked);
        // The second start finds the file on the disk, so it asks the web for nothing even when
        // the patch carries no data.
        Assert.Equal([code], Start(Patch(file, isSentAlong), file, out asked));
        Assert.Equal(0, asked);
    }

    [Fact]
    public void A_patch_that_nobody_of_ours_has_signed_never_runs()
    {
        var good = Sign(ours);
        // In turn: code without a signature, nothing, a stranger's signature, a signature without
        // code, and one flipped bit in the first or last byte of the signature (0 and 63) or of
        // the code (64 and 563).
        byte[][] bad = [code, [], Sign(strangers), good[..64], .. new[] { 0, 63, 64, good.Length - 1 }.Select(place => Bent(good, place))];
        foreach (var file in bad)
        {
            Assert.Empty(Start(Patch(file, isSentAlong: true), file, out _, fails: true));
            Assert.Empty(Start(Patch(file, isSentAlong: false), file, out _, fails: true));
            Assert.DoesNotContain(disk.List("/data"), name => name.EndsWith(".bytes", StringComparison.Ordinal));
        }

        // Changed on the disk, it is fetched anew at the start after.
        Start(Patch(good, isSentAlong: true), good, out _);
        // Place 100 lies behind the 64 bytes of signature, so this changes byte 36 of the code.
        // The next start refuses the stored file and does not turn to the good data sent along;
        // the one after that does.
        disk.Write("/data/Client.patch.bytes", Bent(good, 100), false);
        Assert.Empty(Start(Patch(good, isSentAlong: true), good, out _, fails: true));
        Assert.Equal([code], Start(Patch(good, isSentAlong: true), good, out _));
        Assert.Empty(Start(Patch(good, isSentAlong: true), good, out _, key: "", fails: true));
    }

    [Theory]
    [InlineData("../Client")]
    [InlineData("/etc/Client")]
    [InlineData("")]
    public void A_name_from_outside_leads_nowhere(string name)
    {
        // The signature is good, so the name alone must cause the refusal.
        var patch = Patch(Sign(ours), isSentAlong: true);
        patch.assembly_name = name;
        Assert.Empty(Start(patch, [], out _, fails: true));
    }

    [Fact]
    public void What_must_not_last_leaves_nothing()
    {
        var patch = Patch(Sign(ours), isSentAlong: true);
        patch.cachingDisabled = true;
        // The download is empty, so both runs must come from the data sent along.
        Assert.Equal([code], Start(patch, [], out _));
        Assert.Equal([code], Start(patch, [], out _));
        Assert.False(disk.Exists("/data/Client.patch.bytes"));
    }

    public void Dispose()
    {
        ours.Dispose();
        strangers.Dispose();
    }

    /// <summary>
    /// A patch file is 64 bytes of signature, two numbers of 32 bytes each for P-256 in .NET's
    /// default format, followed by the code.
    /// </summary>
    static byte[] Sign(ECDsa signer) => [.. signer.SignData(code, HashAlgorithmName.SHA256), .. code];

    /// <summary>
    /// Works on a copy, because the caller goes on using the good file.
    /// </summary>
    static byte[] Bent(byte[] file, int place)
    {
        byte[] bent = [.. file];
        bent[place] ^= 1;
        return bent;
    }

    static PatchFileModel Patch(byte[] file, bool isSentAlong) =>
        new()
        {
            id = 7,
            assembly_name = "Client",
            file = "https://patches/client",
            data = isSentAlong ? Convert.ToBase64String(file) : null,
        };

    /// <summary>What one start of the client runs.</summary>
    List<byte[]> Start(PatchFileModel patch, byte[] download, out int asked, string? key = null, bool fails = false)
    {
        var web = new ScriptedWeb();
        using var host = new ClientHost(
            Platform.InMemory() with
            {
                Web = web,
                Data = new DataFolder(disk, "/data"),
                Keys = new DataFolder(disk, "/keys"),
            }
        );
        var runtime = new Remembered();
        PatchHandler.Runtime = runtime;
        // A test that gives no key gets the public half of ours, which accepts Sign(ours) and
        // refuses Sign(strangers).
        PatchSignature.PublicKey = key ?? Convert.ToBase64String(ours.ExportSubjectPublicKeyInfo());
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1 },
                    user_settings = new() { engine_patch_files = [patch] },
                }
            )
        );
        if (fails)
            host.ExpectError("[Patch] Error Load");
        PatchHandler.CheckForPatches();
        web.Answer = _ => new(200, download, []);
        // Lets a download and what follows it finish before the requests are counted.
        host.Frames(3);
        asked = web.Asked.Count;
        return runtime.Applied;
    }

    sealed class Remembered : IPatchRuntime
    {
        public List<byte[]> Applied { get; } = [];

        public void Apply(byte[] assembly) => Applied.Add(assembly);
    }
}
