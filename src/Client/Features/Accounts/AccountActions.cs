using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Creates, loads and removes the player's account.</summary>
public static partial class AccountActions
{
    /// <summary>Nothing was loaded yet with the session that the server has just opened.</summary>
    static readonly PerRun<bool> isSessionNew = new(() => false);

    /// <summary>Ends when the player is loaded, and is cancelled when that fails: the splash screen tells why.</summary>
    public static Task UpdateMyInfoAsync(JObject data)
    {
        var loaded = new TaskCompletionSource();
        Load(data, (isLoaded, _) =>
        {
            if (isLoaded)
                loaded.SetResult();
            else
                loaded.SetCanceled();
        });
        return loaded.Task;
    }

    /// <summary>Loads the player with everything that the server has set for the client.</summary>
    /// <param name="data">Is completed with what the server wants to know of the device.</param>
    /// <param name="onFailure">Not called when the account turns out to be no more, which the player is told.</param>
    public static void UpdateMyInfo(JObject data, Action? onSuccess, Action? onFailure = null) => Load(data, (isLoaded, failure) =>
        {
            if (isLoaded)
                onSuccess?.Invoke();
            if (failure is null || onFailure is null)
                return;
            Analytics.Log("Failed to load user data: " + failure);
            onFailure();
        });

    static void Load(JObject data, Action<bool, string?> ended)
    {
        DescribeDevice(data);
        Post("main/load_user", data, (request, response) =>
        {
            var isRead = TryReadAnswer(response, out var answer);
            var isKnown = isRead && !((JObject)answer["user"]!).ContainsKey("pseudoid");
            var isLoaded = false;
            if (isKnown ? TryTake(response!, answer, out isLoaded) : isRead && TryBeginAnew())
            {
                ended(isLoaded, null);
                return;
            }
            AccountHelper.SetSplashError(request, response, "load_user");
            ended(false, response?.Text ?? "No response");
        });
    }

    /// <summary>Has the device introduce itself again. False when it has only just done so: that would go on for ever.</summary>
    static bool TryBeginAnew()
    {
        StorageHelper.WriteStorage(StorageHelper.SessionKey, "");
        if (isSessionNew.Value)
            return false;
        OurSceneManager.ReloadScene();
        return true;
    }

    /// <summary>Opens a session for the player of this device. Ends with the answer, 201 for a new player, and is cancelled after a failure.</summary>
    public static Task<HTTPResponse> CreateOrFindUserAsync()
    {
        var found = new TaskCompletionSource<HTTPResponse>();
        Post("main/create_user", new() { ["device_id"] = DeviceHelper.GetUDID() }, (request, response) =>
        {
            if (!TryReadAnswer(response, out var answer) || ReadPlayer(answer) is not { user: { } user } me)
            {
                AccountHelper.SetSplashError(request, response, "create_user");
                found.SetCanceled();
                return;
            }
            ForgetAnother(user);
            if (I18n.Languages.FirstOrDefault(name => I18n.GetLanguageCode(name) == me.locale) is { } language)
                StorageHelper.WriteStorage(StorageHelper.LanguageKey, language);
            if (
                StorageHelper.ReadStorage(StorageHelper.UserId) is { Length: > 0 } last
                && last != user.id.ToString(CultureInfo.InvariantCulture)
            )
                AccountNews.Keep(I18n.T("accounts.signed_out"), staysUntilRead: true);
            Analytics.SetUser(user.login, user.id.ToString(CultureInfo.InvariantCulture), user.ip_country);
            var favourites = (user.default_games ?? DeviceHelper.GetAppFavGames()).Intersect(LocalConsts.localGames);
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateFavoriteGames([.. favourites]));
            StorageHelper.WriteStorage(StorageHelper.SessionKey, StorageHelper.GetQuorzelSession(response!.Cookies) ?? "");
            isSessionNew.Value = true;
            found.SetResult(response);
        });
        return found.Task;
    }

    static MeApi? ReadPlayer(JObject answer)
    {
        try
        {
            return Json.Read<MeApi>(answer);
        }
        catch (JsonException exception)
        {
            Analytics.LogException(exception);
            return null;
        }
    }

    /// <summary>Whatever the answer holds, somebody waits for the end.</summary>
    static bool TryTake(HTTPResponse response, JObject answer, out bool isLoaded)
    {
        isLoaded = false;
        try
        {
            isLoaded = Take(response, answer);
            return true;
        }
        catch (Exception exception)
        {
            Analytics.LogException(exception);
            return false;
        }
    }

    /// <summary>False when the player is not to go on: the account is about to be deleted.</summary>
    static bool Take(HTTPResponse response, JObject answer)
    {
        isSessionNew.Value = false;
        if (StorageHelper.GetQuorzelSession(response.Cookies) is { } session)
            StorageHelper.WriteStorage(StorageHelper.SessionKey, session);
        var me = Json.Read<MeApi>(answer)!;
        if (me.user is { } user)
        {
            ForgetAnother(user);
            Remember(user);
        }
        if (me.server_consts is { app_consts: not null } consts)
        {
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateConsts(consts));
            StorageHelper.SaveServerConsts(Json.Write(answer["server_consts"]));
        }
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(me));
        return !AccountHelper.IsAccountDeleted();
    }

    /// <summary>The server may answer for another player than the one before, without anybody having signed out.</summary>
    static void ForgetAnother(User user)
    {
        if (SignedIn.User is not { } known || known.id == user.id)
            return;
        UniduxWrapper.State.ForgetAccount();
        PopupsScheduler.ForgetAccount();
        StorageHelper.LoadConsts();
    }

    static void Remember(User user)
    {
        var id = user.id.ToString(CultureInfo.InvariantCulture);
        StorageHelper.WriteStorage(StorageHelper.UserId, id);
        StorageHelper.WriteStorage(StorageHelper.UserLogin, user.login ?? "");
        StorageHelper.WriteStorage(StorageHelper.UserIpCountry, user.ip_country ?? "");
        Analytics.SetUser(user.login, id, user.ip_country);
    }

    static bool TryReadAnswer(HTTPResponse? response, out JObject answer)
    {
        answer = [];
        if (
            response is not { IsSuccess: true }
            || !Json.TryParse(response.Text, out var tree)
            || tree is not JObject read
            || read["user"] is not JObject
        )
            return false;
        AccountHelper.EndLosses();
        answer = read;
        return true;
    }

    static void Post(string path, JObject data, RequestFinished finished) =>
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = path,
                [QuorzelAPI.REQUEST_METHOD] = "post",
                [QuorzelAPI.DATA] = data,
                [QuorzelAPI.RAW_CALLBACK] = new QuorzelAPICallBack(finished, true),
            }
        );
}
