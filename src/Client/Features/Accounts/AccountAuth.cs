using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.Shared.UI.Auth.Providers;

namespace Quorzel.Shared.UI.Auth;

/// <summary>
/// Turns a proof of who the player is, such as a code or a provider's word, into what the server decides: the proof
/// joins this account, or the player goes over to the one that it belongs to.
/// </summary>
public static partial class AccountAuth
{
    public enum Provider
    {
        Email,
        Facebook,
        Huawei,
        Apple,
        AppleGameCenter,
        Mobile,
    }

    static readonly Dictionary<Provider, string> endpoints = new()
    {
        [Provider.Facebook] = "facebook_callback",
        [Provider.Huawei] = "huawei_callback",
        [Provider.Apple] = "apple_callback",
        [Provider.AppleGameCenter] = "apple_game_center_callback",
    };

    static readonly PerRun<Dictionary<Provider, IAuthProvider>> providers = new(() =>
        new[] { Provider.Facebook, Provider.Huawei, Provider.Apple }.ToDictionary(
            provider => provider,
            IAuthProvider (provider) => new PeopleOfTheServer(provider)
        )
    );

    /// <summary>Whom a sign-in asks.</summary>
    internal static Dictionary<Provider, IAuthProvider> Providers => providers.Value;

    /// <summary>Has the provider say who the player is, and tells the server.</summary>
    public static void BeginLogin(Provider provider, Action? onSuccess = null, Action<string>? onFailure = null)
    {
        if (!Providers.TryGetValue(provider, out var desk))
            onFailure?.Invoke("Auth provider not registered.");
        else if (!endpoints.TryGetValue(provider, out var endpoint))
            onFailure?.Invoke("No backend endpoint defined for provider.");
        else
            desk.Authenticate(proof => Login(endpoint, proof, provider, onSuccess, onFailure), onFailure);
    }

    /// <summary>Gives the server a proof, and does what it decides. Ends with its answer.</summary>
    /// <param name="url">Below "accounts/".</param>
    /// <param name="onFailure">Takes the reason, in place of the common popups.</param>
    public static Task Login(string url, JObject data, Provider platform, Action? onSuccess = null, Action<string>? onFailure = null)
    {
        return AccountRequests.Ask(
            "post",
            "accounts/" + url,
            data,
            response =>
            {
                onSuccess?.Invoke();
                HandleAction(AccountRequests.Read(response), platform);
            },
            onFailure is null ? null : Refuse
        );

        void Refuse(HTTPResponse? response)
        {
            // After too many mistakes no code helps but another one.
            if (AccountRequests.Read(response)["otp_expiry"].ToText() == "0")
                VerificationHelper.StopCountdown();
            onFailure(AccountRequests.ErrorOf(response));
        }
    }
}
