using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Popups;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel.Client.Tests.Popups;

public sealed class CommonPopupsTests : PopupStage
{
    ScriptedDevice Device => (ScriptedDevice)Host.Engine.Platform.Device;

    static void SignIn(User user) =>
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new() { user = user, user_settings = new() }));

    static string Said(string id) => PopupsScheduler.GetPopupFromList(id)!.UIPopup!.GetBodyTextReference()!.Text;

    [Fact]
    public void Nothing_closes_a_forced_update()
    {
        CommonPopupsHelper.ShowUpdateAppPopup("New cards", closable: false);
        Host.Click(Beside);
        Host.PressKey(Key.Escape);
        PopupsScheduler.DismissAll();
        Assert.True(IsOnScreen("update_app_popup"));
        Assert.Null(Scenes.Find("CloseButton"));
        Host.Click("Update");
        Assert.Equal("https", Device.Opened.Single().Scheme);
        Assert.True(IsOnScreen("update_app_popup"));
    }

    [Fact]
    public void An_update_can_be_put_off_by_its_button_only()
    {
        CommonPopupsHelper.ShowUpdateAppPopup("New cards", closable: true);
        Host.Click(Beside);
        Host.PressKey(Key.Escape);
        Assert.True(IsOnScreen("update_app_popup"));
        Host.Click("Later");
        Assert.False(IsOnScreen("update_app_popup"));
    }

    [Theory]
    [InlineData(nameof(Confirmation.Ask), 1)]
    [InlineData(nameof(Confirmation.AskToSpend), 0)]
    [InlineData(nameof(Confirmation.AskToDestroy), 0)]
    public void Enter_answers_a_question_unless_that_costs_or_destroys_something(string question, int expected)
    {
        var answered = 0;
        Action<string, string, string, (string, Action?)[]> ask = question switch
        {
            nameof(Confirmation.AskToSpend) => Confirmation.AskToSpend,
            nameof(Confirmation.AskToDestroy) => Confirmation.AskToDestroy,
            _ => Confirmation.Ask,
        };
        ask("question", "", "", [("yes", () => answered++), ("no", null)]);
        // It was on its way down when the question came up.
        Host.PressKey(Key.Enter);
        Assert.Equal(0, answered);
        Host.Seconds(1);
        Host.PressKey(Key.Enter);
        Assert.Equal(expected, answered);
    }

    [Theory]
    [InlineData("otherapp", "home", "otherapp://home")]
    [InlineData("otherapp", "clubs/5 a?b", "otherapp://clubs/5%20a%3Fb")]
    [InlineData("https", "other.example", null)]
    [InlineData("FILE", "etc/passwd", null)]
    [InlineData("c", "windows/notepad.exe", null)]
    [InlineData("javascript", "alert(1)", null)]
    [InlineData("other app", "home", null)]
    [InlineData(null, null, null)]
    public void Signing_in_leads_back_to_the_application_that_asked_and_nowhere_else(string? source, string? scene, string? opened)
    {
        CommonPopupsHelper.ShowDeeplinkSignInRequestPopup(source, scene);
        Assert.Contains(opened ?? "", PopupsScheduler.GetPopupFromList("deeplink_signin_request_popup")!.Message ?? "");
        Host.Click("PrimaryButton");
        Assert.False(IsOnScreen("deeplink_signin_request_popup"));
        Assert.Equal(opened, Device.Opened.SingleOrDefault()?.AbsoluteUri);
    }

    [Theory]
    [InlineData(0.2, "for an hour.")]
    [InlineData(4.5, "for 5 hours.")]
    public void A_chat_ban_tells_its_hours(double hours, string end)
    {
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "English");
        SignIn(new() { chat_ban_till = Time.UtcNow.AddHours(hours).ToString("s") + "Z" });
        CommonPopupsHelper.ShowQuickChatBannedPopup();
        Assert.EndsWith(end, Said("chat_banned").ReplaceLineEndings(" "));
    }

    [Theory]
    [InlineData("Arabic")]
    [InlineData("English")]
    public void Refusals_fit_into_the_narrow_popup_of_a_table(string language)
    {
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, language);
        foreach (var term in TextTable.BuiltIn().Terms.Where(term => term.StartsWith("ingame.errors.", StringComparison.Ordinal)))
        {
            var message = term["ingame.errors.".Length..];
            MuxReceiver.HandleError([
                "error",
                1,
                "UserError",
                message,
                message == "banned_from_league_games" ? 7200 : new JObject { ["show"] = true },
            ]);
            Host.Frames(3);
            var text = PopupsScheduler.GetPopupFromList("ingame_error_popup")!.UIPopup!.GetBodyTextReference()!;
            // A label that breaks Arabic once more mixes up its words.
            Assert.Equal(text.Text.Split('\n').Length, text.LineCount);
            PopupsScheduler.Dismiss("ingame_error_popup");
            Assert.False(IsOnScreen("ingame_error_popup"));
        }
    }

    [Fact]
    public void Missing_tokens_lead_out_of_every_popup()
    {
        SignIn(new() { game_tokens = 100 });
        PopupsScheduler.Show(Popup("shop"));
        CommonPopupsHelper.ShowNotEnoughTokensPopup("shop", 120);
        // It leads to the store, which is no part of these tests.
        Host.ExpectError("There is no start scene");
        Host.Click("PrimaryButton");
        Assert.Equal((false, false), (IsOnScreen("shop"), IsOnScreen("not_enough_tokens")));
    }

    [Theory]
    [InlineData(false, "1,200")]
    [InlineData(true, "Confirm")]
    public void Tokens_are_spent_only_once_the_player_agrees(bool saysConfirm, string button)
    {
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "English");
        SignIn(new());
        SignedIn.Settings!.purchase_by_tokens_popup_confirm_btn = saysConfirm;
        var bought = 0;
        CommonPopupsHelper.ShowConfirmTokensPurchasePopup("hat", "A hat", "Buy it?", "1,200", () => bought++);
        var popup = Scenes.FindFirst<ConfirmItemPurchasePopup>()!;
        Assert.Equal((button, !saysConfirm, 0), (popup.submitBtnText.Text, popup.tokensIcon.Object.IsActive, bought));
        Host.Click("Submit");
        Assert.Equal((1, false), (bought, IsOnScreen("hat_confirm_purchase_popup")));
        CommonPopupsHelper.ShowSuccessfulTokensPurchasePopup("hat", "A hat", "", null);
        Host.Frames(2);
        Assert.Null(Scenes.Find("Submit"));
    }

    [Fact]
    public void Disconnecting_the_telephone_asks_for_a_code_first()
    {
        SignIn(new() { login = "sam" });
        var asked = new List<string>();
        ((ScriptedWeb)Host.Engine.Platform.Web).Answer = request =>
        {
            asked.Add(request.Address.AbsolutePath);
            return ScriptedWeb.Text("{}");
        };
        AccountAccessPopupsHelper.ShowDisconnectConfirmation();
        Assert.Contains("sam", Said("disconnect_confirmation_popup"), StringComparison.Ordinal);
        Host.Click("SecondaryButton");
        Host.Until(() => !PopupsScheduler.ContainsPopup("disconnect_confirmation_popup"), "the answer");
        Assert.Contains(asked, path => path.EndsWith("accounts/send_mobile_otp", StringComparison.Ordinal));
    }

    [Fact]
    public void The_reconnect_button_rests_for_four_seconds()
    {
        PopupsScheduler.Show(new BasePopup("mux_reconnect") { TemplatePath = "ConnectionLostPopup" });
        var popup = Scenes.FindFirst<ConnectionLostPopup>()!;
        Host.Click("Reconnect");
        var text = popup.buttonText!.Text;
        Host.Seconds(2.5);
        Host.Click("Reconnect");
        Assert.False(popup.reconnectButton!.interactable);
        Assert.Equal(text.Length + 2, popup.buttonText.Text.Length);
        Host.Seconds(1.6);
        Assert.True(popup.reconnectButton.interactable);
        Assert.Equal(text.Length - 1, popup.buttonText.Text.Length);
    }

    [Fact]
    public void What_players_have_written_is_laid_out_a_frame_later()
    {
        var popup = new BasePopup("message") { Message = "…" };
        PopupsScheduler.Show(popup);
        CommonPopupsHelper.FixGenericUiText(popup, string.Join(' ', Enumerable.Repeat("word", 60)));
        Host.Seconds(1);
        Assert.True(popup.UIPopup!.GetBodyTextReference()!.LineCount > 3);
        Assert.IsType<UIGenericPopup>(popup.UIPopup);
    }
}
