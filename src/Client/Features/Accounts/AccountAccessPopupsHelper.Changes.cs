using Quorzel.Shared.UI.Auth;
using Quorzel.Shared.UI.Auth.Accounts;

namespace Quorzel.Shared.UI.Popups.Core.Helpers;

// What the player changes of his account.
public static partial class AccountAccessPopupsHelper
{
    const double DaysBetweenPaidNames = 1;

    /// <param name="accessPoint">The screen that opens it, for the statistics: "settings_page" or "profile_page".</param>
    public static void EditAvatarPopup(string accessPoint) =>
        PopupsScheduler
            .Show<EditImagePopup>(new BasePopup("edit_avatar_popup") { TemplatePath = "Settings/EditImagePopUp" })
            ?.SetAccessPointSource(accessPoint);

    /// <summary>Asks whether the player pays for a new name, and has it changed.</summary>
    /// <param name="resultCallback">Told once how it ended. Without it all popups close when the change is on its way.</param>
    public static void ChangeLoginPaymentPopup(string newLogin, Action<bool>? resultCallback = null)
    {
        if (
            SignedIn.User is { } user
            && ChangePrice.OfName(user).TakesTokens
            && (Time.UtcNow - user.last_login_change)?.TotalDays < DaysBetweenPaidNames
        )
        {
            resultCallback?.Invoke(false);
            TellOfLogin("settings.popups.last_login_change");
            return;
        }
        PopupsScheduler.Show(
            new BasePopup<ChangeLoginPaymentPopupParameters>("change_login_payment_popup")
            {
                TemplatePath = "Settings/ChangeLoginPayment",
                Parameters = { NewLogin = newLogin, ResultCallback = resultCallback },
            }
        );
    }

    /// <param name="onChosen">Takes a country's code and name in place of the player's own account; both are empty if none was chosen.</param>
    /// <param name="mayClose">False for who has to choose one.</param>
    public static void ChooseCountryPopup(Action<string, string>? onChosen = null, bool mayClose = true) =>
        PopupsScheduler.Show(
            new BasePopup<ChooseCountryParameters>("choose_country_popup")
            {
                TemplatePath = "ChooseCountryPopup",
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
                CloseBackground = mayClose,
                CloseButton = mayClose,
                Parameters = { OnChosen = onChosen },
            }
        );

    /// <summary>Why a name cannot be changed.</summary>
    internal static void TellOfLogin(string term) =>
        PopupsScheduler.Show(new BasePopup("change_login_error") { Header = I18n.T("error"), Message = I18n.T(term) });

    /// <summary>Tells of a failure in the server's own words, or the common ones.</summary>
    internal static void TellOfFailure(string id, HTTPResponse? response) =>
        CommonPopupsHelper.ShowWritten(new(id) { Header = I18n.T("error"), Message = AccountRequests.ErrorOf(response) });
}

public sealed class ChangeLoginPaymentPopupParameters
{
    public string NewLogin { get; set; } = "";
    public Action<bool>? ResultCallback { get; set; }
}

public sealed class ChooseCountryParameters
{
    public Action<string, string>? OnChosen { get; set; }
}
