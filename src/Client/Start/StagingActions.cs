using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Lets testers begin again as a new player.</summary>
public static class StagingActions
{
    /// <summary>Parts this device from its account. Nothing changes here if the server refuses.</summary>
    public static void ResetUser() =>
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = "users/reset_device",
                [QuorzelAPI.REQUEST_METHOD] = "post",
                [QuorzelAPI.DATA] = new JObject { ["cur_device_id"] = DeviceHelper.GetUDID() },
                [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack(
                    (_, _) =>
                    {
                        StorageHelper.ES3_DeleteFile();
                        Quorzel.ResetUser.LogOut();
                    }
                ),
            }
        );
}

/// <summary>What the buttons of the test screen do.</summary>
public static class ResetUser
{
    public static void ResetUserClick() => StagingActions.ResetUser();

    /// <summary>Begins again, as the player that the server knows this device by.</summary>
    public static void LogOut()
    {
        LoadUser.isNewUser = false;
        OurSceneManager.ResetToSplash(writeCookie: true);
    }
}
