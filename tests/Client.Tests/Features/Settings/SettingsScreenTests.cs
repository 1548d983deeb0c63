/*
 * Runs the settings screen in a playing client against a local server and checks what its entries
 * show, keep and send. xUnit makes an instance per test, so each test gets a server of its own
 * from InitializeAsync. A test calls Open, which brings the player home, changes the player's data
 * if asked to and waits for the screen; entries are then found by name through Row. What comes of
 * an action is read from the client's state, the disk in memory, the popups or the server's log.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Settings;

namespace Quorzel.Client.Tests.Settings;

public sealed class SettingsScreenTests : IAsyncLifetime
{
    static readonly string[] switches = ["SoundsSetting", "InterfaceSoundsSetting", "AppearOnlineSetting"];

    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Usual);

    public async Task DisposeAsync() => await server.DisposeAsync();

    /// <summary>
    /// The change is applied to the signed-in user and settings and dispatched before the scene is
    /// opened, so that the screen is built from the changed values.
    /// </summary>
    PlayingHost Open(MemoryDisk disk, Action<MeApi>? change = null)
    {
        var host = new PlayingHost(server, disk);
        host.ComeHome();
        if (change is not null)
        {
            var me = new MeApi { user = SignedIn.User, user_settings = SignedIn.Settings };
            change(me);
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(me));
        }
        OurSceneManager.GoToScene("Settings");
        host.Until(() => Scenes.Find("Settings(Clone)") != null, "the settings");
        host.Seconds(1);
        return host;
    }

    /// <summary>
    /// Hidden entries are found as well, which the checks for an IsActive of false rely on.
    /// </summary>
    static SceneObject Row(string name) => Scenes.Find("SettingsScroll")!.FindDeepChild(name)!;

    static bool IsOn(string name) => Row(name).GetInChildren<QuorzelGenericToggle>()!.isOn;

    [Fact]
    public void Switches_are_kept_and_told()
    {
        var disk = new MemoryDisk();
        // The first client is closed before the second opens the same disk, so the last check sees
        // what was kept and not what was still in memory.
        using (var host = Open(disk))
        {
            Assert.Equal("true", StorageHelper.ReadStorage(StorageHelper.SoundKey));
            Assert.All(switches, name => Assert.True(IsOn(name), name));
            Scenes.Find("SettingsScroll")!.Get<ScrollView>()!.VerticalPosition = 0.4f;
            host.Frames(2);
            foreach (var name in switches)
                host.Click(Row(name).Find("Switch")!);
            Assert.False(SoundManager.isEnabled);
            // A click on the title flips the switch too. Sounds go off and on again, which makes
            // the two reports awaited below, while the other two switches stay off.
            host.Click(Row("SoundsSetting").FindDeepChild("Title")!);
            Assert.True(IsOn("SoundsSetting"));
            // The switch and the field are opposites: AppearOnlineSetting off gives an
            // appears_offline of true. The wait has to end before the client is closed, or the
            // next one could start with the old value.
            host.Until(() => SignedIn.User!.appears_offline == true, "the server's answer");
            host.Until(
                () => server.Log.Entries.Count(entry => entry.ToString().Contains("settings_sound_effects_state")) == 2,
                "the reports"
            );
        }
        using var again = Open(disk);
        Assert.Equal(["SoundsSetting"], switches.Where(IsOn));
    }

    [Fact]
    public void The_bar_to_the_table_covers_no_entry_for_good()
    {
        using var host = Open(new());
        // The bar looked up below belongs to a current game, so one is put into the state first.
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateCurrentGame, new JObject { ["id"] = 42, ["module"] = "Engine::Vavader" });
        host.Seconds(1);
        Scenes.Find("SettingsScroll")!.Get<ScrollView>()!.VerticalPosition = 0;
        host.Frames(2);
        // The smallest y of the entry must exceed the largest y of the bar, so that the two do not
        // even touch once the list is at its end.
        Assert.True(Bounds(Row("RegulationsSetting")).Min.Y > Bounds(Scenes.Find("BackToTable")!).Max.Y);

        static Rect Bounds(SceneObject item)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            // Corners 0 and 2 lie opposite each other, so these two give the whole rectangle.
            item.Transform.GetWorldCorners(corners);
            return Rect.Between(new(corners[0].X, corners[0].Y), new(corners[2].X, corners[2].Y));
        }
    }

    [Fact]
    public void Each_player_sees_the_entries_that_lead_somewhere()
    {
        using var host = Open(new(), me =>
        {
            // Entries depend on the player's data: the connected mobile login goes with the entry
            // that disconnects it, and the emptied link to the rules takes RegulationsSetting
            // away.
            me.user!.connected_auths = new() { ["mobile"] = "1" };
            (me.user_settings!.mobile_verification_enabled, me.user_settings.show_devices_list) = (true, true);
            (me.user_settings.can_play_special_moment, me.user_settings.show_special_moments) = (false, false);
            (me.user_settings.show_delete_account, me.user_settings.show_deleted_clubs_list, me.user_settings.rules_and_regulation_link) = (
                false,
                false,
                ""
            );
            me.user_settings.can_play_special_moment = me.user_settings.show_special_moments = false;
        });
        Assert.All(["SwitchAccountSetting", "DisconnectMobileSetting", "DevicesSetting", "HelpSetting", "NotificationsSetting"], name =>
            Assert.True(Row(name).IsActive, name)
        );
        // Server is hidden from this player; the test that sets the role to admin finds it active.
        Assert.All(
            [
                "Server",
                "DebugInfo",
                "RegulationsSetting",
                "AdvancedSetting",
                "DeletedClubsSetting",
                "VibrationsSetting",
                "MomentVibrationsSetting",
            ],
            name => Assert.False(Row(name).IsActive, name)
        );
        // The country is the last label of its row. Its Arabic name is shown as I18n.RTL shapes
        // it, so the expected text has to pass through the same method.
        Assert.Equal(I18n.RTL("الأردن"), Row("CountrySetting").GetAllInChildren<Label>()[^1].Text);

        host.Click("Copy");
        Assert.Equal(SignedIn.User!.player_number, host.Window.Clipboard);
        host.Click("ChangeLogin");
        Assert.True(PopupsScheduler.ContainsPopup("change_login_popup"));
    }

    [Fact]
    public void Feedback_says_that_it_comes_from_the_settings()
    {
        using var host = Open(new());
        SettingsProfileRenderer.DisplayFeedbackPopup();
        host.Seconds(1);
        host.Click(Scenes.FindFirst<FeedbackPopup>()!.inputField);
        host.Type("Bravo!");
        host.Click("Submit");
        host.Until(() => PopupsScheduler.ContainsPopup("feedback_done"), "the server's thanks");
        // Single makes the test fail also if the feedback was sent twice.
        var sent = server.Log.Entries.Single(entry => entry.Name == "POST feedback/feedback").Content!;
        Assert.Equal(("SettingsFeedback", "Engine $main"), ((string?)sent["category"], (string?)sent["sub_category"]));
    }

    [Fact]
    public void Another_server_finds_nothing_of_the_account()
    {
        var disk = new MemoryDisk();
        using var host = Open(disk, me => me.user!.role = "admin");
        // Read now, for SignedIn.User is null by the time the files are searched.
        var login = SignedIn.User!.login!;
        Assert.True(Row("Server").IsActive);
        var field = Row("CustomServer").Get<TextField>()!;
        field.Text = "ftp://elsewhere";
        Row("Connect").Get<Button>()!.Clicked.Raise();
        Assert.True(PopupsScheduler.ContainsPopup("custom_server_http_error"));
        PopupsScheduler.DismissAll();

        field.Text = "HTTP://Elsewhere.test";
        Row("Connect").Get<Button>()!.Clicked.Raise();
        // Pressing Connect signs nobody out yet. That is left to the callback of the
        // confirmation's first button, which is called directly here in place of a click.
        Assert.NotNull(SignedIn.User);
        PopupsScheduler.GetPopupFromList("custom_server_confirmation")!.Buttons![0].Callback!();
        host.Until(() => OurSceneManager.GetActiveScene() == "Splash", "the splash screen");
        Assert.Equal("http://elsewhere.test", StorageHelper.ReadStorage(StorageHelper.WebURL));
        Assert.Null(SignedIn.User);
        Assert.Equal("", StorageHelper.ReadStorage(StorageHelper.SessionKey));
        // Files with "preferences" in their name are not searched. One that Read answers with null
        // counts as not holding the login.
        var files = new DataFolder(disk, "/data");
        Assert.DoesNotContain(files.List().Where(name => !name.Contains("preferences")), name =>
            files.Read(name) is { } text && System.Text.Encoding.UTF8.GetString(text).Contains(login)
        );
    }

    [Fact]
    public void A_picture_of_the_player_s_own_is_read_or_its_fault_is_told()
    {
        using var host = Open(new());
        var device = (ScriptedDevice)GameHost.Current.Platform.Device;
        Texture? picked = null;
        PopupsScheduler.Show(new BasePopup("editor") { Message = "editor" });
        device.Picture = new("/home/huda/me.png", File.ReadAllBytes(Path.Combine(Repository.Folder("assets"), "Marks", "window.png")));
        SettingsProfilePanel.OpenGallery(texture => picked = texture);
        host.Until(() => picked != null, "the picture");

        // As a telephone takes them.
        using var photo = new SkiaSharp.SKBitmap(8064, 6048, SkiaSharp.SKColorType.Gray8, SkiaSharp.SKAlphaType.Opaque);
        device.Picture = new("/home/huda/photo.jpg", photo.Encode(SkiaSharp.SKEncodedImageFormat.Jpeg, 50).ToArray());
        SettingsProfilePanel.OpenGallery(texture => picked = texture);
        // picked still holds the first picture, so a test for null would pass at once and the size
        // has to tell the photo apart. Both sides shrink by 3.9375: 8064 to 2048 and 6048 to 1536.
        host.Until(() => picked != null && (picked.Width, picked.Height) == (2048, 1536), "the photo");

        // Three bytes are no picture, whatever the name says: the callback stays unused and a
        // popup tells the fault.
        device.Picture = new("/home/huda/letter.png", [1, 2, 3]);
        SettingsProfilePanel.OpenGallery(_ => Assert.Fail("That was no picture"));
        host.Until(() => PopupsScheduler.ContainsPopup("no_picture"), "the message");
        PopupsScheduler.Dismiss("no_picture");

        // A null picture is the way back without a choice. The callback stays unused again, and
        // the popup named editor has to be gone in the end.
        device.Picture = null;
        SettingsProfilePanel.OpenGallery(_ => Assert.Fail("There was no picture"));
        host.Until(() => !PopupsScheduler.ContainsPopup("editor"), "the way back");
    }
}
