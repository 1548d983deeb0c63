/*
 * Adds a made-up feature to the client through assembly attributes and checks that it turns up in
 * the header, the tiles of home, the count on a tab, the settings and the popups. The entries hold
 * no state of their own: they read the static fields ripe, tiles and isFenced, which ComeHome sets
 * before it starts a client and which presses change. After a press a test calls Refresh on a
 * button before it reads the badge again.
 */
using Quorzel.Client.Tests.Shell;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<EntriesTests.GardenButton>(order: 5)]
[assembly: Quorzel.Entry<EntriesTests.PathButton>(order: 6)]
[assembly: Quorzel.Entry<EntriesTests.GardenTile>(order: 5)]
[assembly: Quorzel.Entry<EntriesTests.GardenCount>]
[assembly: Quorzel.Entry<EntriesTests.GardenSetting>(order: 205)]
[assembly: Quorzel.Entry<EntriesTests.GardenPopup>]
[assembly: Quorzel.Entry<EntriesTests.SecondTile>(order: 100)]
[assembly: Quorzel.Entry<EntriesTests.ThirdTile>(order: 110)]

namespace Quorzel.Client.Tests.Shell;

/// <summary>A feature that nobody else knows of: a garden.</summary>
public sealed class EntriesTests : IAsyncLifetime
{
    /// <summary>
    /// The badges show ripe, and tiles says how many of the three garden tiles are offered. They
    /// are static because the entries are registered by type, so a test has no instance to hand
    /// them to.
    /// </summary>
    static int ripe,
        tiles;
    static bool isFenced;

    LocalServerHost server = null!;

    internal sealed class GardenButton : HeaderButton
    {
        public override string Icon => "gifts";
        public override int Count => ripe;

        public override void Press() => ToastMessage.ShowText("Welcome to the garden");
    }

    internal sealed class PathButton : HeaderButton
    {
        public override string Icon => "gifts";
        public override string Term => "home.features.gifts";
        public override int Count => ripe;

        public override void Press() => ripe = 0;
    }

    /// <summary>
    /// The other two tiles differ from this one only in their threshold: with tiles at 1 this one
    /// alone is offered, with 3 all three are.
    /// </summary>
    internal class GardenTile : HomeTile
    {
        public override string Icon => "gifts";
        public override string Term => "home.features.gifts";
        public override bool IsOffered => tiles > 0;

        /// <summary>
        /// Each press takes one away, so ripe also tells whether a tile was pressed at all.
        /// </summary>
        public override void Press() => ripe--;
    }

    internal sealed class SecondTile : GardenTile
    {
        public override bool IsOffered => tiles > 1;
    }

    internal sealed class ThirdTile : GardenTile
    {
        public override bool IsOffered => tiles > 2;
    }

    internal sealed class GardenCount : TabCount
    {
        public override string Tab => "AllGames";
        public override int Count => ripe;
    }

    internal sealed class GardenSetting : SettingsSwitch
    {
        public override SettingsSection Section => SettingsSection.Account;
        public override string Icon => "gifts";
        public override string Term => "home.features.gifts";
        public override bool IsOn => isFenced;

        public override void Turn(bool isOn) => isFenced = isOn;
    }

    internal sealed class GardenPopup : KeptPopup
    {
        public override bool IsMine(string id) => id == "garden";

        /// <summary>
        /// What is given for the popup, Roses in the test, is stored as it stands under Message.
        /// </summary>
        public override PopupParams Read(string message) => new PopupParams().Set("Message", message);
    }

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Usual);

    public async Task DisposeAsync()
    {
        // Other tests know of the garden too.
        (ripe, tiles) = (0, 0);
        await server.DisposeAsync();
    }

    PlayingHost ComeHome(int offered)
    {
        (ripe, tiles, isFenced) = (3, offered, false);
        // The fields are set first, so that the client already finds them when it builds its home.
        // The assembly is passed along because the entries are registered on it.
        var host = new PlayingHost(server, new(), feature: typeof(EntriesTests).Assembly);
        host.ComeHome();
        host.Seconds(1);
        return host;
    }

    /// <summary>
    /// Reads the text in the badge, which is what a player sees, and not the Count behind it.
    /// </summary>
    static string CountOn(string button) =>
        Scenes.Find(button)!.GetInChildren<Quorzel.Interface.CountBadge>()!.Object.GetInChildren<Label>()!.Text;

    [Fact]
    public void A_feature_enters_every_hub_from_its_own_files()
    {
        using var host = ComeHome(offered: 1);
        Assert.Equal("3", CountOn("GardenButton"));
        Assert.Equal("3", NavBarController.Instance!.tabs.Single(tab => tab.Screen == "AllGames").Count.Text);
        host.Click("GardenTile");
        // The tile has lowered ripe from 3 to 2, but the button in the header is another entry and
        // has to be told to draw again.
        Scenes.FindFirst<GardenButton>()!.Refresh();
        Assert.Equal("2", CountOn("GardenButton"));
        host.Click("GardenButton");
        Assert.Contains(Scenes.FindAll<TextLabel>(), label => label.Text == "Welcome to the garden");
        Assert.True(PopupsActionsBuilder.BuildParameters("garden", "Roses")!.TryGetValue<string>("Message", out _));

        host.ClickInHeader("SettingsHeaderButton");
        host.Until(() => Scenes.Find("GardenSetting") != null && !OurSceneManager.loadingScene, "the settings");
        var row = Scenes.Find("GardenSetting")!;
        host.Until(
            () =>
            {
                if (Camera.WorldToScreen(row.Transform.Position).Y > 200)
                    return true;
                // The row may lie further down the list: each check that fails scrolls one step
                // and lets the host go on, until the row's height on the screen is above 200.
                host.Turn(Scenes.Find("SettingsScroll")!, -1);
                return false;
            },
            "its row"
        );
        // The click lands on the title, so the row as a whole has to work as the switch.
        host.Click(row.FindDeepChild("Title")!);
        Assert.True(isFenced);
    }

    [Fact]
    public void Buttons_that_find_no_room_in_the_header_tell_their_counts_in_its_menu()
    {
        using var host = ComeHome(offered: 0);
        // The badge on the closed menu speaks for PathButton, which is found inside it.
        Assert.Equal("3", CountOn("Others"));
        host.Click("Others/Open");
        Assert.Equal("3", CountOn("PathButton"));
        host.Click("PathButton");
        Scenes.FindFirst<PathButton>()!.Refresh();
        // At a count of 0 the badge is switched off, so the search has to include inactive objects
        // or it would find nothing.
        Assert.False(Scenes.Find("Others")!.GetInChildren<Quorzel.Interface.CountBadge>(includeInactive: true)!.Object.IsActive);

        host.Click("Others/Open");
        var menu = Scenes.Find("Others")!.FindDeepChild("Menu")!;
        // Makes sure that the menu is open before the link is followed; otherwise the last check
        // would prove nothing.
        Assert.True(menu.ActiveSelf);
        host.Engine.OpenLink("quorzel://games");
        host.Until(() => OurSceneManager.GetActiveScene() == "AllGames" && !OurSceneManager.loadingScene, "the games");
        Assert.False(menu.ActiveSelf);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void The_tiles_of_home_scroll_from_the_sixth_on(int offered)
    {
        using var host = ComeHome(offered);
        var strip = Scenes.Find("Features")!.Get<ScrollView>()!;
        // The client may have tiles of its own here, so the expectation comes from the tiles that
        // are active and not from offered. Five still fit; from six on the content has to be wider
        // than the strip.
        var scrolls = strip.Content!.Object.Children.Count(tile => tile.ActiveSelf) > 5;
        Assert.Equal(scrolls, strip.Content.Size.X > strip.Transform.Size.X + 1);

        // The drag begins on a tile on purpose: it must move the strip without counting as a
        // press, so ripe stays at 3.
        host.Press("GardenTile");
        host.DragBy(600, 0);
        host.Release();
        host.Seconds(1);
        Assert.Equal(3, ripe);
        // After a second at rest, a strip with room for all its tiles must not be left shifted,
        // while one that scrolls keeps its new place.
        Assert.Equal(scrolls, strip.Content.AnchoredPosition.X < -1);
    }
}
