using System.Security.Cryptography;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Patches>]

namespace Quorzel.LocalServer.Features;

/// <summary>A correction of the client, signed with a key that lasts as long as the server; also a changed and an unsigned copy.</summary>
sealed class Patches : Feature
{
    const string Signed = "signed",
        Changed = "changed",
        Unsigned = "unsigned";

    public override void AddRequests(RouteTable requests)
    {
        if (State.Options.Patch is not null)
            requests.AddOpen("GET", "patches/{}", Find);
    }

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["engine_patch_files"] = State.Options.Patch is null
                ? new JArray()
                : new JArray(
                    new JObject
                    {
                        ["id"] = 1,
                        ["version"] = 1,
                        ["assembly_name"] = "Client",
                        ["file"] = new Uri(visit.Server, "patches/" + Signed).AbsoluteUri,
                        // Built anew, it is another one.
                        ["cachingDisabled"] = true,
                    }
                ),
        };

    ApiAnswer Find(ApiRequest request)
    {
        var assembly = File.ReadAllBytes(State.Options.Patch!);
        byte[] signed = [.. State.PatchKey.SignData(assembly, HashAlgorithmName.SHA256), .. assembly];
        switch (request.PathValues[0])
        {
            case Signed:
                return Answer(signed);
            case Changed:
                signed[^1] ^= 1;
                return Answer(signed);
            case Unsigned:
                return Answer(assembly);
            default:
                return ApiAnswer.NotFound;
        }
    }

    static ApiAnswer Answer(byte[] file) => new(200, file, "application/octet-stream");
}
