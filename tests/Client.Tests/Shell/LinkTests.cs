using System.Collections.Specialized;
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Shell;

public class LinkTests : IDisposable
{
    readonly TestHost host = new();
    readonly Routes routes = new();
    readonly List<string> opened = [];

    public LinkTests()
    {
        ClientStart.Load(host.Engine);
        ClientStart.Begin("nowhere");
        host.Frames(2);
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("/en/teams/", "teams")]
    [InlineData("ar/teams", "teams")]
    [InlineData("/en/teams/5", "team 5")]
    [InlineData("/en/teams/5/join", "join 5")]
    [InlineData("/en/teams/list", "list")]
    [InlineData("/teams", "")]
    [InlineData("/EN/teams", "")]
    [InlineData("/en/", "")]
    public void A_path_finds_its_first_pattern(string path, string expected)
    {
        var table = new Routes(isEmpty: true);
        table.Listen("teams", (_, _) => opened.Add("teams"));
        table.Listen("teams/list", (_, _) => opened.Add("list"));
        table.Listen("teams/:id/join", (_, id) => opened.Add("join " + id));
        table.Listen("teams/:team_id", (_, id) => opened.Add("team " + id));
        table.ExecCallback(path, []);
        Assert.Equal(expected == "" ? [] : [expected], opened);
    }

    [Theory]
    [InlineData("quorzel://clubs/5", "https://www.quorzel.com/en/clubs/5")]
    [InlineData("quorzel://www.quorzel.com/ar/clubs", "https://www.quorzel.com/ar/clubs")]
    [InlineData("quorzel://https://www.quorzel.com/ar/clubs", "https://www.quorzel.com/ar/clubs")]
    [InlineData("https://other.example/clubs", "https://other.example/clubs")]
    public void Our_scheme_stands_for_our_site(string link, string address) => Assert.Equal(address, DeepLinking.ToWebAddress(link));

    [Fact]
    public void A_query_keeps_its_keys_as_they_are()
    {
        var queries = DeepLinking.ParseQueryString("?tab=a&tab=b&x=1=2&name=%20");
        Assert.Equal(("a,b", "", "%20"), (queries["tab"], queries["x"], queries["name"]));
    }

    [Fact]
    public void The_last_link_waits_for_home()
    {
        AppInit.routes!.Listen("first", (_, _) => opened.Add("first"));
        AppInit.routes.Listen("second", (_, _) => opened.Add("second"));
        DeepLink.Open("quorzel://first");
        DeepLink.Open("quorzel://second");
        Assert.Empty(opened);
        DeepLinking.CheckDeepLinks();
        DeepLinking.CheckDeepLinks();
        Assert.Equal(["second"], opened);
    }

    [Fact]
    public void A_feature_answers_links_of_the_table_and_brings_others()
    {
        Routes.Answer("campaigns", (_, _) => opened.Add("campaigns"));
        Routes.Answer("visitors/:id", (_, id) => opened.Add("visitor " + id));
        // The table comes first.
        Routes.Answer("games/mine", (_, _) => opened.Add("mine"));
        var routes = new Routes();
        foreach (var path in new[] { "/en/campaigns", "visitors/5", "games/mine" })
            routes.ExecCallback(path, []);
        Assert.Equal(["campaigns", "visitor 5"], opened);
    }

    [Fact]
    public void No_log_tells_the_password_of_a_table()
    {
        var said = new List<string>();
        void Listen(LogLine line) => said.Add(line.Text);
        Log.Written += Listen;
        DeepLinking.CheckDeepLinks();
        DeepLink.Open("https://www.quorzel.com/en/games/9001?password=s3cret");
        Log.Written -= Listen;
        Assert.Equal("s3cret", UniduxWrapper.State.GetState<GameListState>().gamePassword);
        Assert.Contains(said, line => line.Contains("games/9001", StringComparison.Ordinal));
        Assert.DoesNotContain(said, line => line.Contains("s3cret", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("https://other.example/store", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("mailto:someone@other.example", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("store", false)]
    [InlineData("https://go.quorzel.com/", false)]
    public void Other_pages_are_offered_to_the_browser_and_nothing_else_is(string url, bool isPage)
    {
        DeepLinking.CheckDeepLinks();
        DeepLinking.GoTo(url);
        Assert.Equal(isPage ? [new Uri(url)] : [], Scenes.FindAll<WebPage>().Select(page => page.Url));
    }

    [Fact]
    public void A_number_among_the_games_is_a_table_and_a_word_a_game()
    {
        host.Frames();
        routes.ExecCallback("/en/games/9001", []);
        Assert.Equal(9001, UniduxWrapper.State.GetState<GameListState>().goToGame);
        routes.ExecCallback("/en/games/tarneeb", []);
        Assert.Equal("Vavader", UniduxWrapper.State.GetState<GameListState>().gameName);
    }

    [Fact]
    public void A_campaign_is_claimed_with_every_value_as_text()
    {
        host.Frames();
        routes.ExecCallback("/en/campaigns", new NameValueCollection { ["a"] = "1", ["b"] = "2" });
        host.Frames();
        var claim = ((ScriptedWeb)host.Engine.Platform.Web).Asked.Find(request =>
            request.Address.AbsolutePath.EndsWith("/api/v3/campaigns/claim", StringComparison.Ordinal)
        );
        Assert.Equal("""{"a":"1","b":"2"}""", System.Text.Encoding.UTF8.GetString(claim!.Body!));
    }
}
