using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Home;

public sealed class PlayerPanelTests : IAsyncLifetime
{
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Usual);

    public async Task DisposeAsync() => await server.DisposeAsync();

    static SceneObject Find(string name) => StartScene.Current!.Object.FindDeepChild(name)!;

    static Vector3[] Corners(string name)
    {
        var corners = new Vector3[4];
        Find(name).Transform.GetWorldCorners(corners);
        return corners;
    }

    [Fact]
    public void The_club_is_ones_own_or_awaited_or_the_last_that_was_dissolved()
    {
        using var host = new PlayingHost(server, new());
        host.ComeHome();
        var (user, settings) = (SignedIn.User!, SignedIn.Settings!);
        Assert.False(Find("PlayerPanel/Row/Club").IsActive);

        (settings.show_deleted_clubs_list, user.deletedClubsList) = (true, [new Group { id = 3, name = "Gone" }]);
        Show("Gone", DesignConsts.GRAY2);
        settings.unapproved_group = new() { id = 2, name = "Awaited" };
        Show("Awaited", DesignConsts.WHITE);
        user.group = new() { id = 1, name = "Mine" };
        Show("Mine", DesignConsts.WHITE);

        // On a short screen the player stands beside the header's buttons, and there is no room for the club.
        host.Window.Resize(new(1080, 1620));
        host.Until(() => !Find("PlayerPanel/Row/Club").IsActive, "the short screen");
        Assert.False(OurSceneManager.GetActiveHeaderTitle()!.titleButton.Object.IsActive);

        void Show(string name, SkiaSharp.SKColor color)
        {
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUserSettings(settings));
            var label = Find("PlayerPanel/Row/Club/Name").GetInChildren<Label>()!;
            Assert.Equal((name, color), (label.Text, label.Color));
        }
    }

    [Fact]
    public void The_way_back_to_a_table_takes_no_room_from_the_player()
    {
        using var host = new PlayingHost(server, new());
        host.Window.Resize(new(1080, 2250));
        host.ComeHome();
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateCurrentGame, new JObject { ["id"] = 42, ["module"] = "Engine::Vavader" });
        host.Until(() => Scenes.Find("BackToTable") is { IsActive: true }, "the way back");
        host.Frames(2);
        var (player, card) = (Corners("PlayerPanel"), Corners("GameCard"));
        Assert.True(card[1].Y < player[0].Y);
    }

    [Fact]
    public void Tokens_and_membership_stand_above_the_game_in_every_window()
    {
        using var host = new PlayingHost(server, new());
        host.ComeHome();
        foreach (var size in new SkiaSharp.SKSizeI[] { new(1600, 900), new(1080, 2250) })
        {
            host.Window.Resize(size);
            host.Seconds(0.5);
            Assert.True(Corners("GameCard")[1].Y < Corners("Bar/Row/Tokens")[0].Y);
        }
    }

    [Fact]
    public void The_call_to_verify_closes_by_itself_and_opens_again_by_hand()
    {
        using var host = new PlayingHost(server, new());
        host.ComeHome();
        host.Until(() => Find("AlertMessage/Clip/Body").IsActive, "the call");
        host.Until(() => !Find("AlertMessage/Clip/Body").IsActive, "its end", 12);
        host.Click(Find("AlertMessage/Tab"));
        host.Until(() => Find("AlertMessage").Transform.Size.Y > 250, "the call again");
        host.Seconds(0.2);
        host.Click("Verify");
        host.Until(() => OurSceneManager.GetActiveScene() == "Settings", "the way to verify");
    }

    [Fact]
    public void A_locked_screen_says_so_and_leads_back_home()
    {
        using var host = new PlayingHost(server, new());
        Resources.Register(new Template("Scenes/Clubs", () => new("Clubs")));
        host.ComeHome();
        SignedIn.User!.level = FTUE.Helpers.ClubsUnlockLevel() - 1;
        NavBarController.Instance!.CallScreenByName("Clubs");
        host.Until(() => PopupsScheduler.ContainsPopup("locked_clubs_popup"), "the lock");
        host.PressKey(Key.Escape);
        host.Until(() => OurSceneManager.GetActiveScene() == "Home", "home");

        host.Until(() => !OurSceneManager.loadingScene, "the end of the way");
        SignedIn.User.level++;
        FTUE.Helpers.UnlockClubsScene();
        host.Until(() => PopupsScheduler.ContainsPopup("clubs_onboarding"), "what clubs offer");
        host.Seconds(2);
        host.Click("Continue");
        host.Until(() => !PopupsScheduler.ContainsPopup("clubs_onboarding"), "the club's screen");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_beginner_goes_from_each_locked_tab_to_each_other_tab(bool isNewer)
    {
        await using var beginners = await LocalServerHost.StartAsync(
            FastServer.Usual with
            {
                Level = 1,
                Settings = new() { ["use_new_routes_management"] = isNewer },
            }
        );
        using var host = new PlayingHost(beginners, new());
        host.ComeHome();
        foreach (
            var tab in "Clubs Store Clubs AllGames Clubs AllEvents Store AllEvents AllGames AllEvents Home Clubs Home AllEvents Clubs".Split()
        )
        {
            host.Until(() => !OurSceneManager.loadingScene, "the end of the way before " + tab);
            NavBarController.Instance!.CallScreenByName(tab);
            host.Until(() => OurSceneManager.GetActiveScene() == tab && !OurSceneManager.loadingScene, tab);
            host.Until(() =>
                FTUE.Helpers.IsActiveSceneLocked() == PopupsScheduler.TopPopupId?.StartsWith("locked_", StringComparison.Ordinal) is true
            );
            Assert.Single(StartScene.Current!.Screens.Children, screen => screen.IsActive);
        }
    }
}
