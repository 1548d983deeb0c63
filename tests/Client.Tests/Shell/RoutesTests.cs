/*
 * Checks the history of the newer router, the numbers it hands to screens, and the way from a link
 * to a route or a popup. RouteNameParser turns a link into a route name and its values;
 * DeepLinking decides whether to follow it and goes through the router, whose state is read here
 * from RouteHistory. The tests put their own Club behind the InClubNew template, and its static
 * fields record what it was shown and let a test make it refuse.
 */
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Shell;

/// <summary>What only the newer router knows: numbers, values of links, and screens that would rather keep the player.</summary>
public class RoutesTests : IDisposable
{
    sealed class Club : QuorzelRouteRenderer
    {
        /// <summary>
        /// Static because the template makes its Club objects out of the test's reach. The values
        /// outlive a test, so the constructor has to reset both fields.
        /// </summary>
        public static readonly List<string> Shown = [];
        public static bool KeepsPlayer;

        public override RouteUIConfiguration UIConfiguration { get; } = new() { Name = "InClub", ShowNavbar = false };

        /// <summary>
        /// Refuses the back key alone, and only while KeepsPlayer is set.
        /// </summary>
        public override bool ShouldLeaveRoute(string from, string to, bool fromBackButton) => !(KeepsPlayer && fromBackButton);

        /// <summary>
        /// Adds the number and the value of "tab" without a gap: 5 with tab x gives "5x", and no
        /// number with no values gives an empty text.
        /// </summary>
        public override void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters) =>
            Shown.Add($"{moduleId}{parameters?.GetValueOrDefault("tab")}");
    }

    readonly ScreensHost host = new(isNewer: true);

    public RoutesTests()
    {
        Club.Shown.Clear();
        Club.KeepsPlayer = false;
        // The host is a field with an initializer and so exists before this body runs. The
        // template has to be registered before a test loads the route.
        Resources.Register(
            new Template("Scenes/InClubNew", () => new SceneObject { Components = { new Club() }, Children = { new SceneObject("Panel") } })
        );
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Shows the path with its number where a route has one, else the bare name.
    /// </summary>
    static string[] History => [.. RoutesManager.RouteHistory.Select(route => route.Path ?? route.Name)];

    void Load(string path)
    {
        RoutesManager.LoadRoute(path);
        host.Arrive();
    }

    /// <summary>
    /// Store, Clubs and InGame give up their place when the player moves on, while clubs pile up,
    /// even two in a row. Home cuts the way back to the first Home and adds itself again, but at
    /// Home it adds nothing. An unknown name leaves the history alone.
    /// </summary>
    [Theory]
    [InlineData("Store", "Splash Home Store")]
    [InlineData("Store Clubs", "Splash Home Clubs")]
    [InlineData("Clubs InClubNew/5 Home", "Splash Home Home")]
    [InlineData("Home", "Splash Home")]
    [InlineData("Nowhere", "Splash Home")]
    [InlineData("InClubNew/5 InClubNew/7", "Splash Home InClubNew/5 InClubNew/7")]
    [InlineData("InGame InClubNew/5 InGame", "Splash Home InClubNew/5 InGame")]
    public void Remembers_the_way(string visited, string left)
    {
        foreach (var path in visited.Split(' '))
            Load(path);
        Assert.Equal(left.Split(' '), History);
    }

    [Fact]
    public void One_screen_shows_each_club_in_turn()
    {
        Load("InClubNew/5");
        var screen = Scenes.Find("InClubNew(Clone)");
        Load("InClubNew/7");
        host.GoBack();
        // The screen object stays the same from 5 to 7 and back, so it has to be told the number
        // on each move. Only the step back beyond the first club destroys it.
        Assert.Equal(["5", "7", "5"], Club.Shown);
        Assert.Same(screen, Scenes.Find("InClubNew(Clone)"));
        host.GoBack();
        Assert.True(screen == null);
    }

    [Fact]
    public void A_club_that_had_to_be_made_anew_shows_what_it_did()
    {
        Load("InClubNew/5");
        // Puts another screen between the two clubs. On the way back Club must be told 5 again, so
        // the number has to come from the remembered route and not from an object.
        Load("Settings");
        Load("InClubNew/7");
        host.GoBack();
        host.GoBack();
        Assert.Equal(["5", "7", "5"], Club.Shown);
    }

    [Fact]
    public void A_reload_passes_no_number()
    {
        Load("InClubNew/5");
        OurSceneManager.ReloadScene();
        // The second entry is empty because the reload hands over neither number nor values. The
        // history still holds the 5.
        Assert.Equal(["5", ""], Club.Shown);
        Assert.Equal(["Splash", "Home", "InClubNew/5"], History);
    }

    [Fact]
    public void A_screen_may_keep_the_player()
    {
        Load("InClubNew/5");
        Club.KeepsPlayer = true;
        host.PressKey(Key.Escape);
        host.Arrive();
        Assert.Equal("InClubNew", OurSceneManager.GetActiveScene());
        // Says that it comes from the back button, just as the refused key did, so it is force
        // that overrules the screen.
        RoutesManager.GoBackFromRoute(fromBackButton: true, force: true);
        host.Arrive();
        Assert.Equal("Home", OurSceneManager.GetActiveScene());
    }

    [Fact]
    public void The_splash_comes_twice_after_a_reset()
    {
        Load("Store");
        RoutesManager.LoadRoute("Splash");
        // Waits for the history as well as for the scene.
        host.Until(() => History.Length == 2 && OurSceneManager.GetActiveScene() == "Splash");
        Assert.Equal(["Splash", "Splash"], History);
    }

    /// <summary>
    /// The language is skipped in either case, and a slash at the end does no harm. A number makes
    /// the difference between a list and one of its members: clubs/42 becomes InClubNew/42, but
    /// clubs alone becomes Clubs. An unknown word passes as it is, so a name from here is not yet
    /// proof of a screen; a hyphen in the name of a value yields null.
    /// </summary>
    [Theory]
    [InlineData("https://www.quorzel.com/en/clubs/42", "InClubNew/42")]
    [InlineData("https://www.quorzel.com/ar/clubs", "Clubs")]
    [InlineData("https://www.quorzel.com/en/competitions/7", "InCompetitionNew/7")]
    [InlineData("https://www.quorzel.com/en/games/9001", "InGame/9001")]
    [InlineData("https://www.quorzel.com/EN/store/", "Store")]
    [InlineData("https://www.quorzel.com/en/divisions/tarneeb", null)]
    [InlineData("https://www.quorzel.com/en/some_word?tab=x", "some_word")]
    [InlineData("https://www.quorzel.com/en/clubs?a-b=x", null)]
    [InlineData("", null)]
    public void A_link_names_a_route(string link, string? route) => Assert.Equal(route, RouteNameParser.GetRouteNameFromUrl(link));

    [Theory]
    [InlineData("quorzel://clubs/5", "InClubNew")]
    [InlineData("https://go.quorzel.com/www.quorzel.com/en/clubs/5", "InClubNew")]
    [InlineData("https://www.quorzel.com/en/clubs?a=1&a=2", "Clubs")]
    [InlineData("https://www.quorzel.com/en/collectable_items", "Home")]
    [InlineData("https://www.quorzel.com/en/CollectableItems", "Home")]
    [InlineData("https://other.example/en/clubs/5", "Home")]
    public void Only_our_own_links_open_a_screen_and_only_one_that_is_meant_for_the_player(string link, string screen)
    {
        // With this template the screen does exist, so staying at Home shows that the link was
        // refused and not that nothing was found. Clubs opens in spite of its doubled value,
        // although GetParameters throws on such a link.
        Resources.Register(new Template("Scenes/CollectableItems", () => new SceneObject()));
        DeepLinking.CheckDeepLinks();
        DeepLinking.GoTo(link);
        host.Arrive();
        Assert.Equal(screen, OurSceneManager.GetActiveScene());
    }

    /// <summary>
    /// The popup has to go both when the link names the club on display and when it names another
    /// one shown by the same screen.
    /// </summary>
    [Theory]
    [InlineData("clubs/5")]
    [InlineData("clubs/7")]
    public void A_link_to_the_screen_on_display_uncovers_it(string page)
    {
        Load("InClubNew/5");
        PopupsScheduler.Show(new BasePopup("above") { Message = "Look at this club" });
        DeepLinking.GoTo("quorzel://" + page);
        host.Until(() => !PopupsScheduler.ContainsPopup("above"), "a free view");
    }

    [Fact]
    public void A_link_opens_its_popup_with_what_else_it_says_but_no_part_of_a_screen()
    {
        // Both name something that must not be opened as a popup through a link, and the list has
        // to stay empty.
        foreach (var part in new[] { "Shell/Header", "Prefabs/Popups/Games/ZevizOvev/BankPopUp" })
        {
            DeepLinking.GoTo("https://www.quorzel.com/en/home?popup=" + part);
            host.Arrive();
            Assert.True(PopupsScheduler.IsListEmpty());
        }
        DeepLinking.GoTo("https://www.quorzel.com/en/store?popup=Settings/ChooseLanguagePopup&tab=x");
        host.Arrive();
        // The popup's ID is "popup_link_" followed by the template from the link, and the other
        // values of the link become its parameters.
        var popup = PopupsScheduler.GetPopupFromList("popup_link_Settings/ChooseLanguagePopup")!;
        Assert.True(popup.Parameters!.TryGetValue<string>("tab", out var tab) && tab == "x");
    }

    [Fact]
    public void Values_of_a_link_are_not_decoded()
    {
        var values = RouteNameParser.GetParameters("https://www.quorzel.com/en/clubs/5?popup=Some/Template&tab=%20x=y");
        // The value of tab ends before its second "=", so "%20x=y" gives "%20x", with the escape
        // left as written. A name that comes twice throws, so callers must be ready for that.
        Assert.Equal(("Some/Template", "%20x"), (values["popup"], values["tab"]));
        Assert.Equal(2, values.Count);
        Assert.Throws<ArgumentException>(() => RouteNameParser.GetParameters("https://www.quorzel.com/en/clubs?a=1&a=2"));
    }
}
