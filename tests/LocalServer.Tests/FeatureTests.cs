/*
 * Checks how a feature plugs into the local server, mostly by running the real server and talking
 * to it as a client. Two nested sample features, Library and Archive, are handed to the host
 * through the shared Options, and each end-to-end test starts its own host from those options or a
 * changed copy. A test signs in with TestClient, then compares the answers with what the sample
 * features put in. Two shorter tests need no server: one inspects the server assembly by
 * reflection, the other the route table's path check.
 */
using System.Net;
using System.Reflection;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Sockets;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests;

public class FeatureTests
{
    sealed class Library : Feature
    {
        public override void AddRequests(RouteTable requests)
        {
            requests.Add("GET", "books/{}", request => ApiAnswer.Ok(new JObject { ["title"] = request.PathValues[0] }));
            // Overlaps with "books/{}", which is entered first and also fits "books/newest". The
            // test expects "Trix for two" here and not "newest", so a lookup that stopped at the
            // first fitting entry would fail.
            requests.Add("GET", "books/newest", _ => ApiAnswer.Ok(new JObject { ["title"] = "Trix for two" }));
            // Same method and path as the entry above, told apart by the condition alone:
            // "ar/books/newest" must get this title, "en/books/newest" the unconditional one.
            requests.Add(
                "GET",
                "books/newest",
                _ => ApiAnswer.Ok(new JObject { ["title"] = "تركس" }),
                when: request => request.Locale == "ar"
            );
        }

        public override void AddCalls(CallTable calls) => calls.Add("library", "borrow", call =>
            {
                // The record belongs to the signed-in player, so the call needs a connection that
                // has one. The list is changed in place and then saved before the reply goes out,
                // so a client that has the reply can count on the save having been called.
                var card = RecordOf<LibraryCard>(call.Connection.Player!);
                card.Borrowed.Add((string)call.Argument(0)!);
                Save();
                call.Reply("borrowed", card.Borrowed.ToJson());
            });

        public override JObject Constants(Uri server) => new() { ["books_per_player"] = 3 };

        public override JObject Settings(ApiRequest visit) =>
            new() { ["new_reading_room"] = NewerScreens, ["banners"] = new JArray("library") };

        public override JObject Profile(Account player, Uri server) =>
            new() { ["books"] = RecordOf<LibraryCard>(player).Borrowed.ToJson() };

        public override JObject Card(Account player, Uri server) => new() { ["reads"] = player.IsResident };

        /// <summary>
        /// The count is read from the feature's own file at each call, so a table shows games that
        /// ended under an earlier server on the same data folder.
        /// </summary>
        public override JObject AtTable(Table table, int seat) =>
            new() { ["game_type"] = "library", ["books_open"] = FileOf<Shelf>("../readers").Games };

        public override void GameEnded(Table table, GameResult result)
        {
            // The name climbs out of its folder on purpose: the test on tables checks that no file
            // lands beside the data folder because of it.
            var shelf = FileOf<Shelf>("../readers");
            shelf.Games++;
            // Saving comes before the message, so once a client has "read_on" the new count has
            // already been handed to Save.
            Save(shelf);
            State.Players.Tell(1001, "read_on", result.Seats.Count(seat => seat.HasWon), result.Seats.Count);
        }

        public override IEnumerable<ContentPicture> Content => [new("bookworm", "badge", () => [1, 2, 3])];
    }

    sealed class Shelf
    {
        public int Games { get; set; }
    }

    sealed class LibraryCard
    {
        /// <summary>
        /// Starts with one title, which makes loading testable: a loader that appended saved titles
        /// to this default would count "Rules of the house" twice.
        /// </summary>
        public List<string> Borrowed { get; set; } = ["Rules of the house"];
    }

    sealed class Archive : Feature
    {
        public override void AddCalls(CallTable calls)
        {
            // Library enters the same call without a condition and stands earlier in Options. For
            // "Manuscript" the first reply must still be "not_lent"; other titles fail the
            // condition and get Library's "borrowed".
            calls.Add(
                "library",
                "borrow",
                call => call.Reply("not_lent", call.Argument(0)),
                when: call => (string?)call.Argument(0) == "Manuscript"
            );
            // Has no condition, so it joins the server's own answer to this call instead of
            // replacing it: the test waits for "coplayers" and then for "archive".
            calls.Add("symposium", "init_symposium", call => call.Reply("archive"));
        }
    }

    static readonly LocalServerOptions Options = new()
    {
        AnswerDelay = TimeSpan.Zero,
        MoreFeatures = [new FeatureAttribute<Library>(), new FeatureAttribute<Archive>()],
    };

    [Fact]
    public void Every_feature_is_entered()
    {
        // Each entry is a closed generic attribute, and its type argument is the feature class.
        // Concrete subclasses of Feature left over after removing these fail the test, so a new
        // feature in the server assembly needs its attribute. Library and Archive live in the test
        // assembly and are not examined.
        var entered = typeof(Feature)
            .Assembly.GetCustomAttributes<FeatureAttribute>()
            .Select(feature => feature.GetType().GenericTypeArguments[0]);
        Assert.Empty(
            typeof(Feature).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Feature)) && !type.IsAbstract).Except(entered)
        );
    }

    /// <summary>
    /// Placeholders are written "{}" and paths have no leading slash. The refusal must come from
    /// Add itself, and as exactly ArgumentException, since Assert.Throws does not accept derived
    /// types.
    /// </summary>
    [Theory]
    [InlineData("books/:id")]
    [InlineData("/books")]
    public void A_path_that_no_request_matches_is_refused(string path) =>
        Assert.Throws<ArgumentException>(() => new RouteTable().Add("GET", path, _ => ApiAnswer.NotFound));

    [Fact]
    public async Task One_class_holds_all_that_a_feature_asks()
    {
        await using var server = await LocalServerHost.StartAsync(Options with { Settings = new() { ["show_nps"] = true } });
        using var client = new TestClient(server.Address);
        var visit = await client.SignIn();
        var settings = visit["user_settings"]!;
        Assert.Equal(3, (int)visit["server_consts"]!["app_consts"]!["books_per_player"]!);
        // The three settings come from different places, Library, the server and the options, and
        // must all survive the merge into one object.
        Assert.Equal(
            (true, true, true),
            ((bool)settings["new_reading_room"]!, (bool)settings["new_player_turn"]!, (bool)settings["show_nps"]!)
        );
        // Library gives a single banner, so a count of 3 shows that arrays from several sources
        // are joined, not overwritten.
        Assert.Equal(3, settings["banners"]!.Count());
        foreach (var (path, title) in new[] { ("en/books/7", "7"), ("en/books/newest", "Trix for two"), ("ar/books/newest", "تركس") })
            Assert.Equal(title, (string?)(await client.Post(path, method: "GET")).Body["title"]);

        var catalogue = settings["addressable_catalogs_urls"]![0]!;
        var folder = $"{catalogue["url"]}/Android/";
        var picture = (await client.Post(folder + catalogue["catalog"], method: "GET")).Body["locations"]![0]!;
        Assert.Equal("bookworm", (string?)picture["address"]);
        // The picture's path is relative to the catalogue's folder. Its bytes 1, 2, 3 must arrive
        // unchanged, read here as three control characters.
        Assert.Equal((HttpStatusCode.OK, "\u0001\u0002\u0003"), await client.Send("GET", folder + picture["picture"]));
    }

    [Fact]
    public async Task Several_features_answer_one_call_together_or_by_its_arguments()
    {
        await using var server = await LocalServerHost.StartAsync(Options);
        using var client = new TestClient(server.Address);
        await client.SignIn();
        await client.Connect();
        await client.Call("library", "borrow", "Manuscript");
        // Index 0 of a received message is its name; the arguments follow from index 1.
        Assert.Equal("not_lent", (string?)(await client.Receive())[0]);
        await client.Call("library", "borrow", "Trix for two");
        Assert.Equal("borrowed", (string?)(await client.Receive())[0]);
        await client.Call("symposium", "init_symposium");
        await client.Receive("coplayers");
        await client.Receive("archive");
    }

    [Fact]
    public async Task The_account_keeps_a_features_record_under_its_name()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            // Each round runs a new server on the same folder, and the old one is disposed at the
            // end of its round. Round one has the default title plus one, 2; round two loads those
            // 2 and adds "Baloot", 3.
            foreach (var (borrowed, title) in new[] { (2, "2026-01-02T03:04:05Z"), (3, "Baloot") })
            {
                await using var server = await LocalServerHost.StartAsync(Options with { DataFolder = folder.FullName });
                using var client = new TestClient(server.Address);
                await client.SignIn();
                await client.Connect();
                await client.Call("library", "borrow", title);
                Assert.Equal(borrowed, (await client.Receive())[1].Count());
                // The title looks like a date so that a JSON reader which turns such strings into
                // dates would be caught: the text must come back character for character, in round
                // two from disk as well.
                Assert.Contains("\"2026-01-02T03:04:05Z\"", (await client.Send("POST", "ar/api/v4/main/load_user")).Text);
            }
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    [Fact]
    public async Task A_feature_speaks_at_tables_hears_how_games_end_and_keeps_files_of_its_own()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            // The expected count of earlier games: 0 without a file, then 1 after the first
            // round's game has been saved.
            foreach (var before in new[] { 0, 1 })
            {
                await using var server = await LocalServerHost.StartAsync(
                    Options with
                    {
                        DataFolder = Path.Combine(folder.FullName, "data"),
                        OpponentPause = TimeSpan.Zero,
                        Settings = new() { ["testing_utility_user"] = true },
                    }
                );
                using var client = new TestClient(server.Address);
                await client.SignIn();
                await client.Connect();
                await client.Call("engine", "play_now", 1, "Vavader", new JObject());
                var table = (await client.Receive("redirectToGame"))[1];
                await client.Call("engine", "get_gs_json", table);
                var state = (await client.Receive("updateEngine"))[2];
                Assert.Equal(("library", before), ((string?)state["game_type"], (int)state["books_open"]!));
                Assert.Equal([false, true, true, true], state["players_info"]!.Select(player => (bool)player["reads"]!));

                await client.Call("engine", "update_game_state", table, new JObject { ["action"] = "start" });
                await client.Call(
                    "engine",
                    "update_game_state",
                    table,
                    new JObject { ["action"] = "testing_utility_result", ["scores"] = new JArray(31, 5, 31, 5) }
                );
                // The scores 31, 5, 31, 5 must yield two winning seats of four, hence 2 and 4
                // after the message name is skipped. Waiting for this message also keeps the
                // server alive until GameEnded has saved the shelf.
                Assert.Equal([2, 4], (await client.Receive("read_on")).Skip(1).Select(count => (int)count));
            }
            // Only "data" may exist in the temporary folder, which proves that "../readers" stayed
            // inside it.
            Assert.Single(folder.GetFileSystemInfos());
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    [Fact]
    public async Task One_option_turns_all_newer_screens_off()
    {
        await using var server = await LocalServerHost.StartAsync(Options with { NewerScreens = false });
        using var client = new TestClient(server.Address);
        var settings = (await client.SignIn())["user_settings"]!;
        // Covers a sample feature's setting and the server's own alike. A missing key fails too,
        // because a null token cannot be cast to bool.
        Assert.All(["new_reading_room", "new_player_turn", "new_game_summary"], name => Assert.False((bool)settings[name]!));
    }
}
