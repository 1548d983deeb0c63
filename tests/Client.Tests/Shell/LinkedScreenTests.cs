using System.Collections.Specialized;
using Quorzel.Home;
using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Shell;

/// <summary>What links ask before they open a screen, and do once it is open.</summary>
public sealed class LinkedScreenTests : IDisposable
{
    readonly ScreensHost host = new(isNewer: false, "InEvent", "DivisionsLobby");

    public LinkedScreenTests() => host.Arrive();

    public void Dispose() => host.Dispose();

    static void Follow(string path, string key = "", string value = "") =>
        AppInit.routes!.ExecCallback(path, key == "" ? [] : new NameValueCollection { [key] = value });

    [Fact]
    public void One_event_leads_to_another_and_nothing_covers_it()
    {
        host.GoTo("InEvent");
        PopupsScheduler.Show(new BasePopup("above") { Message = "Look at this" });
        Follow("/en/game_events/8");
        host.Until(
            () =>
                ((ScriptedWeb)host.Engine.Platform.Web).Asked.Exists(request =>
                    request.Address.AbsolutePath.EndsWith("/game_events/8", StringComparison.Ordinal)
                ),
            "the event"
        );
        host.Until(() => !PopupsScheduler.ContainsPopup("above"), "a free view");
    }

    [Theory]
    [InlineData(false, "Home")]
    [InlineData(true, "DivisionsLobby")]
    public void Divisions_open_for_games_that_have_them(bool hasDivision, string screen)
    {
        SignedIn.Settings!.active_divisions_list = [new() { game_module = hasDivision ? HomeHub.GetCurrentGame() : "None" }];
        Follow("/en/divisions");
        host.Arrive();
        Assert.Equal(screen, OurSceneManager.GetActiveScene());
    }

    [Fact]
    public void The_settings_point_at_the_way_to_confirm_a_number()
    {
        SignedIn.Settings!.mobile_verification_enabled = true;
        Follow("/en/settings", "animate_mobile_button", "True");
        host.Until(() => Scenes.FindFirst<AccountAccessButtons>()?.mobileVerificationButton.Object.Transform.LocalScale.X < 1, "the sign");
    }

    [Fact]
    public void A_visit_to_a_section_of_the_store_tells_that_a_link_led_there()
    {
        var said = new List<string>();
        void Listen(LogLine line) => said.Add(line.Text);
        Log.Written += Listen;
        Follow("/en/store/emotes");
        host.Arrive();
        StoreAnalytics.LogStoreOpen("emotes");
        Log.Written -= Listen;
        Assert.Contains(
            "\"byDeepLink\":true",
            said.Find(line => line.Contains("StoreSeen", StringComparison.Ordinal))!.Replace(" ", "", StringComparison.Ordinal),
            StringComparison.Ordinal
        );
    }
}
