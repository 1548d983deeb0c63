using Quorzel.LocalServer;
using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;
using Quorzel.Shared.UI.Settings;

namespace Quorzel.Client.Tests.Accounts;

public sealed class SecondDeviceTests : IAsyncLifetime
{
    const string Address = "huda@example.com";

    readonly SteppedTime time = new();

    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Options(time));

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Fact]
    public void A_verified_account_opens_on_another_device_which_forgets_its_guest()
    {
        var owner = OnDevice("first", host =>
        {
            Prove(host);
            host.Until(AccountAccessHelper.IsEmailVerified, "the account to be verified", 30);
        });
        var now = OnDevice("second", host =>
        {
            var guest = SignedIn.User!.id;
            Assert.NotEqual(owner, guest);
            Prove(host);
            host.Until(() => PopupsScheduler.ContainsPopup("redirect_account_popup"), "the account that the address belongs to");
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateLastTypedMessage("k_5", "secret"));
            PopupsScheduler.Enqueue(new BasePopup("of_the_guest") { SnoozeOptions = new() { Cached = true, ScenesToSnooze = ["Home"] } });
            host.Click("Confirm");
            host.Until(() => SignedIn.User is { } user && user.id != guest, "the other account", 30);
            host.ComeHome();
            Assert.Empty(UniduxWrapper.State.GetState<ChatState>().lastTypedMessages);
            Assert.False(PopupsScheduler.QueueContainsPopup("of_the_guest"));

            DeepLinking.GoTo("https://quorzel.com/en/devices");
            host.Until(() => Scenes.FindFirst<DevicesList>()?.Object.GetAllInChildren<DevicesListItem>().Count == 2, "both devices");
        });
        Assert.Equal(owner, now);
    }

    /// <returns>Who is signed in at the end.</returns>
    long OnDevice(string name, Action<PlayingHost> play)
    {
        using var host = new PlayingHost(server, new(), small: true);
        ((ScriptedDevice)host.Engine.Platform.Device).UniqueIdentifier = name;
        time.RunWith(host);
        host.ComeHome();
        play(host);
        return SignedIn.User!.id;
    }

    void Prove(PlayingHost host)
    {
        AccountAccessPopupsHelper.EnterEmailPopup();
        Submit(host, "sign_in_email", Address);
        host.Until(() => PopupsScheduler.ContainsPopup("email_verification_popup"), "the popup for the code");
        CloseMessage(host);
        Submit(host, "email_verification_popup", server.Control.Codes[Address]);
    }

    /// <summary>The message with the code comes a moment after the popup that asks for it.</summary>
    static void CloseMessage(PlayingHost host)
    {
        host.Until(() => PopupsScheduler.ContainsPopup("generic_message_lb"), "the message");
        PopupsScheduler.Dismiss("generic_message_lb");
    }

    static void Submit(PlayingHost host, string popup, string text)
    {
        var form = PopupsScheduler.GetPopupFromList(popup)!.SceneObject!;
        form.GetInChildren<TextField>()!.Text = text;
        var submit = form.FindDeepChild("Submit")!;
        host.Until(() => submit.Get<Button>()!.IsInteractable, "the button to wake");
        host.Click(submit);
    }
}
