using Newtonsoft.Json.Linq;

namespace Quorzel.Shared.UI.Auth.Providers;

/// <summary>Somebody outside who knows the player, and is asked who he is.</summary>
interface IAuthProvider
{
    /// <param name="onSuccess">Takes what the server needs to believe it.</param>
    /// <param name="onFailure">Takes the reason.</param>
    void Authenticate(Action<JObject> onSuccess, Action<string>? onFailure);
}
