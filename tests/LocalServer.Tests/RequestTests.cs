using System.Net;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tests;

public sealed class RequestTests : IAsyncLifetime
{
    readonly string texts = Directory.CreateTempSubdirectory().FullName;
    LocalServerHost server = null!;
    TestClient client = null!;

    public async Task InitializeAsync()
    {
        File.WriteAllText(Path.Combine(texts, "a.csv"), "Key,Type,Desc,Arabic [ar],English [en]\r\nhome,Text,,الرئيسية,Home\r\n");
        File.WriteAllText(Path.Combine(texts, "b.csv"), "quit,Text,,خروج,\"Quit, now\"");
        server = await LocalServerHost.StartAsync(new() { AnswerDelay = TimeSpan.Zero, TextsFolder = texts });
        client = new TestClient(server.Address);
        await client.SignIn();
    }

    public async Task DisposeAsync()
    {
        client.Dispose();
        await server.DisposeAsync();
        Directory.Delete(texts, recursive: true);
    }

    [Theory]
    [InlineData("/ar/api/v4/main/reload_user_data", HttpStatusCode.OK)]
    [InlineData("/en/api/v3/main/reload_user_data", HttpStatusCode.OK)]
    [InlineData("/ar//api/v4//main/reload_user_data?a=/b", HttpStatusCode.OK)]
    [InlineData("/ar/api/v4/main/no_such_thing", HttpStatusCode.NotFound)]
    public async Task Paths_are_read_leniently(string path, HttpStatusCode expected) =>
        Assert.Equal(expected, (await client.Post(path, method: "GET")).Status);

    [Fact]
    public async Task Items_come_one_for_each_entry_in_the_order_asked_without_those_that_nobody_lists()
    {
        async Task<JToken> Ask(string key, params object[] values) =>
            (await client.Post("/ar/api/v4/items/", new() { [key] = new JArray(values) }, "GET")).Body["items"]!;

        // A formation, an emote and a cue, each from a feature of its own.
        Assert.Equal([8801, 3, 8001, 3], (await Ask("id", 8801, 3, 8001, 999_999, "x", 3)).Select(item => (int)item["id"]!));
        Assert.Equal(["Sad", "Happy"], (await Ask("name", "Sad", "Nobody", "Happy")).Select(item => (string?)item["name"]));
    }

    [Fact]
    public async Task Forms_are_read_like_json()
    {
        using var http = new HttpClient();
        using var form = new FormUrlEncodedContent([new("device_id", "ß &=1"), new("user[login]", "x")]);
        Assert.Equal(
            HttpStatusCode.Created,
            (await http.PostAsync(new Uri(server.Address, "ar/api/v3/main/create_user"), form)).StatusCode
        );
        Assert.Equal(
            "x",
            (string?)
                (await server.Log.WaitFor(entry => entry.Name == "POST main/create_user" && entry.Content?["user"] is not null)).Content![
                    "user"
                ]!["login"]
        );
    }

    [Fact]
    public async Task The_translation_sheet_joins_the_fragments_under_one_header()
    {
        var (_, sheet) = await client.Send("GET", "/ar/api/v4/translations/sheet?v=3");
        Assert.Equal("Key,Type,Desc,Arabic [ar],English [en]\nhome,Text,,الرئيسية,Home\nquit,Text,,خروج,\"Quit, now\"\n", sheet);
    }

    [Theory]
    [InlineData("pictures/countries/jo.png", "image/webp", "RIFF")]
    [InlineData("pictures/avatars/1001.png", "image/png", "\u0089PNG")]
    [InlineData("pictures/banners/clubs.png", "image/png", "\u0089PNG")]
    public async Task Pictures_say_of_which_kind_they_are(string path, string type, string begin)
    {
        using var http = new HttpClient();
        using var picture = await http.GetAsync(new Uri(server.Address, path));
        Assert.Equal(type, picture.Content.Headers.ContentType!.MediaType);
        Assert.StartsWith(begin, Encoding.Latin1.GetString(await picture.Content.ReadAsByteArrayAsync()), StringComparison.Ordinal);
    }

    [Fact]
    public async Task A_station_names_its_songs_in_their_own_letters()
    {
        using var http = new HttpClient();
        using var sound = await http.GetStreamAsync(new Uri(server.Address, "radio/1"));
        var start = new byte[512];
        await sound.ReadExactlyAsync(start);
        Assert.Contains("TITLE=ليالي الياسمين", System.Text.Encoding.UTF8.GetString(start), StringComparison.Ordinal);
    }
}
