using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.ChangeLoginPayment>("Settings/ChangeLoginPayment")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Asks whether a new name is worth its price, and has the server change it.</summary>
sealed class ChangeLoginPayment : PopupRenderer<ChangeLoginPaymentPopupParameters>, ITemplate
{
    const string Id = "change_login_payment_popup";

    static readonly Dictionary<string, string> asPut = new() { ["X-HTTP-Method-Override"] = "PUT" };

    public required DesignButton yesBtn { get; init; }

    ChangeLoginPaymentPopupParameters parameters = new();
    bool handledCallback;

    public static SceneObject Build()
    {
        var yes = new DesignButton("Yes") { Term = "yes" };
        var popup = new ChangeLoginPayment { yesBtn = yes };
        yes.Clicked.Add(popup.RequestChange);
        return ChangePrice
            .OfName(SignedIn.User ?? new())
            .BuildQuestion("ChangeLoginPayment", "edit", "settings.username.title", popup, yes, () => PopupsScheduler.Dismiss(Id));
    }

    public override void OnPopupLoaded(ChangeLoginPaymentPopupParameters parameters) => this.parameters = parameters;

    /// <summary>However it went, whoever has asked for the change hears of it.</summary>
    protected override void WhenDestroyed()
    {
        if (!handledCallback)
            HandleCallback(false);
    }

    void RequestChange()
    {
        yesBtn.Object.GetOrAdd<BusyDots>().IsBusy = true;
        AccountRequests.Ask(
            "POST",
            "api/v3/users/authorize_login_change",
            null,
            _ => Leave(DoChangeLogin),
            response => Leave(() => Refuse(response)),
            isApi: false
        );
    }

    void Leave(Action next)
    {
        // Who has closed the popup meanwhile wants to keep his name.
        if (this == null)
            return;
        handledCallback = true;
        PopupsScheduler.Dismiss(Id);
        next();
    }

    void Refuse(HTTPResponse? response)
    {
        if (response?.Text.Contains("not_enough_tokens", StringComparison.Ordinal) == true)
            CommonPopupsHelper.ShowNotEnoughTokensPopup("ChangeUserLogin", SignedIn.User?.change_login_cost ?? 0);
        else if (response?.Text.Contains("not_verified", StringComparison.Ordinal) == true)
            AccountAccessPopupsHelper.VerifyToChangeNamePopup();
        else if (AccountRequests.Read(response)["error"].ToText() is { Length: > 0 } reason)
            AccountAccessPopupsHelper.TellOfLogin(reason);
        else
            CommonPopupsHelper.ShowSomethingWentWrongPopup();
        HandleCallback(false);
    }

    void DoChangeLogin()
    {
        var data = new JObject { ["user"] = new JObject { ["login"] = parameters.NewLogin } };
        QuorzelHandlers.HTTPRequestHandler("users", "POST", asPut, data, (_, response) =>
        {
            var isChanged = response?.StatusCode == 204;
            if (isChanged)
                ChangeLogin.FinalizeLoginChange();
            HandleCallback(isChanged);
            if (!isChanged)
                PopupsScheduler.Show(new BasePopup("username.not_available") { Message = I18n.T("settings.username.not_available") });
        });
        if (parameters.ResultCallback is null)
            PopupsScheduler.DismissAll();
    }

    void HandleCallback(bool result)
    {
        handledCallback = true;
        parameters.ResultCallback?.Invoke(result);
    }
}
