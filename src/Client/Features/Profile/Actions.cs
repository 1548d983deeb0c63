using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>What the profile's page asks of the server. Whatever fails is told to the player.</summary>
public static class Actions
{
    /// <summary>None if there is no such player, or no answer.</summary>
    /// <param name="isAsked">The player waits for it, and is told why it doesn't come.</param>
    public static Task<User?> GetUser(long id, bool isAsked = true)
    {
        var found = new TaskCompletionSource<User?>();
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = FormattableString.Invariant($"users/{id}"),
                [QuorzelAPI.REQUEST_METHOD] = "get",
                [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack((_, body) => found.SetResult(Read(body))),
                [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack(response =>
                {
                    Analytics.Log("Loading profile APIv4 FAILURE: " + response?.Text);
                    found.SetResult(null);
                    if (isAsked)
                        QuorzelAPI.HandleErrors(response);
                }),
            }
        );
        return found.Task;
    }

    public static Task<(bool Success, string? Error)> UpdateBio(string? newBio) =>
        Put(FormattableString.Invariant($"users/{SignedIn.User?.id}"), new() { ["user"] = new JObject { ["bio"] = newBio ?? "" } });

    public static Task<(bool Success, string? Error)> UpdateProfileSettings(ProfileSettings updatedSettings) =>
        Put("users/update_profile_settings", new() { ["profile_settings"] = Json.ToTree(updatedSettings) });

    /// <summary>Nobody else has that name. None if the server doesn't say.</summary>
    public static Task<bool?> IsNameFree(string login)
    {
        var said = new TaskCompletionSource<bool?>();
        QuorzelHandlers.HTTPRequestHandler(
            "users/available",
            "post",
            new JObject { ["user"] = new JObject { ["login"] = login } },
            (_, response) => said.SetResult(response?.StatusCode == 200 ? response.Text == "true" : null)
        );
        return said.Task;
    }

    static Task<(bool Success, string? Error)> Put(string path, JObject data)
    {
        var done = new TaskCompletionSource<(bool, string?)>();
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = path,
                [QuorzelAPI.REQUEST_METHOD] = "put",
                [QuorzelAPI.DATA] = data,
                [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack((_, _) => done.SetResult((true, null))),
                [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack(response =>
                {
                    QuorzelAPI.HandleErrors(response);
                    done.SetResult((false, response?.Text));
                }),
            }
        );
        return done.Task;
    }

    static User? Read(string body)
    {
        try
        {
            return Json.Read<MeApi>(body)?.user;
        }
        catch (Newtonsoft.Json.JsonException exception)
        {
            Analytics.LogException(exception);
            return null;
        }
    }
}
