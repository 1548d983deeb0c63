using System.Security.Cryptography;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Accounts;

/// <summary>Whom this server takes for customers of the providers: no real one is asked. Each is vouched for by a token that works once.</summary>
sealed class KnownPeople
{
    /// <summary>Where clients bring the proof of each provider, and which field holds it.</summary>
    public static readonly IReadOnlyDictionary<string, (string Path, string Field)> Providers = new Dictionary<string, (string, string)>
    {
        [Proof.Facebook] = ("facebook_callback", "token"),
        ["apple"] = ("apple_callback", "id_token"),
        ["huawei"] = ("huawei_callback", "player_sSign"),
        ["apple_game_center"] = ("apple_game_center_callback", "token"),
    };

    static readonly string[] logins = ["Reem", "زيد", "Adam", "دانة"];

    readonly Dictionary<string, Proof> tokens = [];

    public JArray Offer(string? provider, Uri server) =>
        provider is null || !Providers.ContainsKey(provider)
            ? []
            : new(
                logins.Select(
                    (login, i) =>
                    {
                        var token = RandomNumberGenerator.GetHexString(32, lowercase: true);
                        tokens[token] = new(provider, $"{provider}-{i + 1}");
                        return new JObject
                        {
                            ["login"] = login,
                            ["avatar"] = Resident.AvatarOf(server, i + 1),
                            ["token"] = token,
                        };
                    }
                )
            );

    /// <summary>Null for a token that was used, made up, or given out by another provider.</summary>
    public Proof? Use(string? token, string provider) =>
        token is not null && tokens.GetValueOrDefault(token)?.Provider == provider && tokens.Remove(token, out var proof) ? proof : null;
}
