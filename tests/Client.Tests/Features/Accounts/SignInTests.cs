using System.Text;
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;
using Quorzel.Shared.UI.Auth;
using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel.Client.Tests.Accounts;

public sealed class SignInTests : IDisposable
{
    readonly Dictionary<string, WebAnswer> answers = [];
    readonly OnlineHost online = new();

    public SignInTests()
    {
        Web.Answer = request => answers.GetValueOrDefault(string.Join('/', request.Address.AbsolutePath.Split('/')[^2..]));
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
    }

    ScriptedWeb Web => (ScriptedWeb)online.Host.Engine.Platform.Web;

    public void Dispose() => online.Dispose();

    [Fact]
    public void An_address_is_proved_by_its_code()
    {
        answers["accounts/send_otp"] = ScriptedWeb.Text("""{"otp_expiry": "30"}""");
        answers["accounts/verify_otp"] = ScriptedWeb.Text("""{"error": {"msg": "Wrong code"}}""", 422);
        AccountAccessPopupsHelper.EnterEmailPopup();
        Type("sign_in_email", "huda@example");
        online.Host.Click("Submit");
        Type("sign_in_email", "huda@example.com");
        online.Host.Click("Submit");
        online.Host.Until(() => PopupsScheduler.ContainsPopup("email_verification_popup"), "the popup for the code");
        Assert.Equal(["huda@example.com"], BodiesOf("accounts/send_otp").Select(body => (string?)body["email"]));

        // Arabic digits are sent as the server reads them, and three are too few.
        Type("email_verification_popup", "١٢3");
        online.Host.Click("Submit");
        Type("email_verification_popup", "١٢34");
        online.Host.Click("Submit");
        online.Host.Until(() => Part<EnterPinPopup>().errorMessage.Text != "", "the refusal");
        answers["accounts/verify_otp"] = ScriptedWeb.Text(
            """{"action": "redirect_to_account", "user_data": {"id": 7, "login": "Nour", "level": 3}}"""
        );
        online.Host.Click("Submit");
        online.Host.Until(() => PopupsScheduler.ContainsPopup("redirect_account_popup"), "the other account");

        Assert.Equal(["1234", "1234"], BodiesOf("accounts/verify_otp").Select(body => (string?)body["otp"]));
        Assert.False(PopupsScheduler.ContainsPopup("email_verification_popup") || VerificationHelper.CountdownInProgress());
    }

    [Fact]
    public void The_popup_for_a_code_goes_when_the_code_has_run_out()
    {
        VerificationHelper.StartCountdown("huda@example.com", 2);
        AccountAccessPopupsHelper.EnterPinPopup();
        online.Host.Until(() => !PopupsScheduler.ContainsPopup("email_verification_popup"), "the popup to close");
        AccountAccessPopupsHelper.EnterPinPopup();
        Assert.True(PopupsScheduler.ContainsPopup("email_verification_popup"));
    }

    [Theory]
    [InlineData(AccountAuth.Provider.Email, "connect_account", null)]
    [InlineData(AccountAuth.Provider.Facebook, "connect_account", "confirm_connection_popup")]
    [InlineData(AccountAuth.Provider.Facebook, "create_account", "create_account_confirm_popup")]
    [InlineData(AccountAuth.Provider.Facebook, "choose_action", "account_choose_action_popup")]
    [InlineData(AccountAuth.Provider.Facebook, "unheard_of", "before")]
    public void The_server_decides_what_becomes_of_a_proof(AccountAuth.Provider provider, string action, string? popup)
    {
        answers["accounts/proof"] = ScriptedWeb.Text($$"""{"action": "{{action}}"}""");
        PopupsScheduler.Show(new BasePopup("before"));
        online.Host.Frames();
        var isHeard = false;
        _ = AccountAuth.Login("proof", [], provider, () => isHeard = true);
        _ = AccountAuth.Login("proof", [], provider);
        online.Host.Until(() => isHeard);

        Assert.Equal(popup is null, PopupsScheduler.IsListEmpty());
        Assert.True(popup is null || PopupsScheduler.ContainsPopup(popup));
        Assert.Single(BodiesOf("accounts/proof"));
        Assert.Equal(popup is null ? 1 : 0, BodiesOf("accounts/confirm_connection").Count());
    }

    [Theory]
    [InlineData(500, "<html>", "Something went wrong. Please try again in a moment.")]
    [InlineData(422, """{"error": {"msg": "Taken"}}""", "Taken")]
    public void A_failure_has_words(int status, string text, string told)
    {
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "English");
        answers["accounts/proof"] = ScriptedWeb.Text(text, status);
        var heard = "";
        online.Host.Frames();
        _ = AccountAuth.Login("proof", [], AccountAuth.Provider.Email, onFailure: reason => heard = reason);
        online.Host.Until(() => heard != "");
        Assert.Equal(told, heard);
    }

    static T Part<T>()
        where T : Component => Scenes.FindFirst<T>()!;

    static void Type(string popup, string text) =>
        PopupsScheduler.GetPopupFromList(popup)!.SceneObject!.GetInChildren<TextField>()!.Text = text;

    IEnumerable<JObject> BodiesOf(string path) =>
        Web
            .Asked.Where(request => request.Address.AbsolutePath.EndsWith(path, StringComparison.Ordinal))
            .Select(request => request.Body is { } body ? JObject.Parse(Encoding.UTF8.GetString(body)) : []);
}
