using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel.Shared.UI.Auth.Accounts;

public static class EmailAuthenticationActions
{
    /// <summary>Has a code sent to the player's telephone, and asks for it.</summary>
    /// <param name="action">What the code is for, such as "disconnect_mobile".</param>
    /// <param name="onFailure">Called with false once the player has been told.</param>
    public static void RequestMobileOtp(string action, string? mobileNumber = null, Action<bool>? onFailure = null) => QuorzelAPI.HTTPRequest(new()
    {
        [QuorzelAPI.URL] = "accounts/send_mobile_otp",
        [QuorzelAPI.REQUEST_METHOD] = "POST",
        [QuorzelAPI.DATA] = new JObject { ["mobile_action"] = action, ["mobile_number"] = mobileNumber },
        [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack((_, _) =>
        {
            PopupsScheduler.DismissAll();
            AccountAccessPopupsHelper.ShowMobileOtpPopup();
        }),
        [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack((HTTPResponse? response) =>
        {
            QuorzelAPI.HandleErrors(response);
            onFailure?.Invoke(false);
        }),
    });
}
