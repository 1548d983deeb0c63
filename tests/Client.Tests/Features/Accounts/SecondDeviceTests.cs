using System.Net;
using Quorzel.Collectables.Helpers;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_verified_account_opens_on_another_device_which_forgets_its_guest(bool byPassword)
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
            if (byPassword)
                AskForPassword(host);
            else
                Prove(host);
            host.Until(() => PopupsScheduler.ContainsPopup("redirect_account_popup"), "the account that the address belongs to");
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateLastTypedMessage("k_5", "secret"));
            PopupsScheduler.Enqueue(
                new BasePopup("of_the_guest")
                {
                    SnoozeOptions = new() { Cached = true, ScenesToSnooze = ["Home"] },
                }
            );
            CollectablesHelper.OnBoardingState = OnBoardingState.FirstLootBox;
            host.Press("redirect_account_popup", "Confirm");
            host.Until(() => SignedIn.User is { } user && user.id != guest, "the other account", 30);
            host.ComeHome();
            Assert.Empty(UniduxWrapper.State.GetState<ChatState>().lastTypedMessages);
            Assert.False(PopupsScheduler.QueueContainsPopup("of_the_guest"));
            Assert.Equal(OnBoardingState.None, CollectablesHelper.OnBoardingState);

            DeepLinking.GoTo("https://quorzel.com/en/devices");
            host.Until(() => Scenes.FindFirst<DevicesList>()?.Object.GetAllInChildren<DevicesListItem>().Count == 2, "both devices");
            host.Click("NotMine");
            host.Until(
                () => Scenes.FindFirst<DevicesList>()!.Object.GetAllInChildren<DevicesListItem>().Count == 1,
                "the one that is left"
            );
        });
        Assert.Equal(owner, now);
    }

    [Fact]
    public void A_device_that_its_owner_does_not_know_goes_on_as_another_player()
    {
        using var host = new PlayingHost(server, new(), small: true);
        host.ComeHome();
        Prove(host);
        host.Until(AccountAccessHelper.IsEmailVerified, "the account to be verified", 30);
        host.ComeHome();
        var account = SignedIn.User!.id;
        using var owner = new TestClient(server.Address, time);
        host.Await(SignOutOthers(), "the owner", 30);
        host.Until(() => SignedIn.User is { } user && user.id != account, "another account", 30);

        async Task<bool> SignOutOthers()
        {
            await owner.SignIn("owner");
            await owner.Post("accounts/send_otp", new() { ["email"] = Address });
            await owner.Post("accounts/verify_otp", new() { ["otp"] = server.Control.Codes[Address] });
            await owner.Post("accounts/confirm_switch");
            var devices = (await owner.Post("users/devices", method: "GET")).Body["devices"]!;
            var other = devices.Single(static device => !(bool)device["current"]!)["device_id"];
            return (await owner.Post($"users/devices/{other}", method: "DELETE")).Status == HttpStatusCode.OK;
        }
    }

    /// <returns>Who is signed in at the end.</returns>
    long OnDevice(string name, Action<PlayingHost> play)
    {
        using var host = new PlayingHost(server, new(), small: true);
        ((ScriptedDevice)host.Engine.Platform.Device).UniqueIdentifier = name;
        host.ComeHome();
        play(host);
        return SignedIn.User!.id;
    }

    void AskForPassword(PlayingHost host)
    {
        AccountAccessPopupsHelper.SignInWithEmailAndPasswordPopup();
        host.Press("sign_in_with_password", "Forgot");
        host.Submit("forgot_password", Address);
        host.CloseMessage();
        host.Submit("one_time_password_popup", server.Control.Codes[Address]);
    }

    void Prove(PlayingHost host)
    {
        AccountAccessPopupsHelper.EnterEmailPopup();
        host.Submit("sign_in_email", Address);
        host.CloseMessage();
        host.Submit("email_verification_popup", server.Control.Codes[Address]);
    }
}
