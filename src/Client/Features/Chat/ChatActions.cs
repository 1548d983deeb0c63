using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>What players ask of the server about themselves and others in chats.</summary>
public static class ChatActions
{
    /// <summary>Whether others see that the player is there.</summary>
    public static void ToggleAppearOffline(bool state) => QuorzelAPI.HTTPRequest(new()
    {
        [QuorzelAPI.URL] = "user_settings/update_appears_offline",
        [QuorzelAPI.REQUEST_METHOD] = "POST",
        [QuorzelAPI.DATA] = new JObject { ["enable"] = state },
        [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack((_, _) =>
        {
            if (SignedIn.User is not { } user)
                return;
            user.appears_offline = state;
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUser(user));
        }),
    });
}
