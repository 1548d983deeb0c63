/*
 * Checks how the client finds, downloads, verifies and releases content listed in catalogues, both
 * the built-in ones and those from the web. The constructor wires a scripted web that serves a
 * JSON catalogue built from locations and answers other requests with device.Answer, which a test
 * may change midway. Start brings up a host on the same device, with settings that name two web
 * catalogues, and waits for initialisation to end. Since device outlives its hosts, a second Start
 * in one test acts as a restart with the same disk.
 */
using System.Security.Cryptography;
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Pictures;

namespace Quorzel.Client.Tests.Content;

public class ContentTests
{
    const string CatalogueUrl = "https://content.example/Android/c.json";

    readonly PictureWeb device = new();
    readonly JArray locations = [Location("Happy", "emote", "on_initialize"), Location("Crown", "badge")];

    /// <summary>
    /// How many more catalogue requests fail before one is answered. It drops by one with each
    /// request for a .json address and may go below zero, which still means success.
    /// </summary>
    int catalogueFailures;

    public ContentTests() =>
        device.Web.Answer = request =>
        {
            if (!request.Address.AbsolutePath.EndsWith(".json", StringComparison.Ordinal))
                return device.Answer;
            return catalogueFailures-- > 0 ? null : ScriptedWeb.Text(new JObject { ["locations"] = locations }.ToString());
        };

    /// <summary>
    /// Size and hash are taken from PictureWeb.Picture, so a download matches the catalogue only
    /// with exactly those bytes.
    /// </summary>
    static JObject Location(string address, params string[] labels) =>
        new()
        {
            ["address"] = address,
            ["labels"] = new JArray(labels),
            ["picture"] = $"../pictures/{address}.png",
            ["size"] = PictureWeb.Picture.Length,
            ["sha256"] = Convert.ToHexString(SHA256.HashData(PictureWeb.Picture)),
        };

    ClientHost Start()
    {
        // The order matters: the host first, then the assets and the settings with the catalogue
        // addresses, and initialisation last, because it works from those addresses.
        var host = device.Start();
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.MergeUserSettings(
                new()
                {
                    addressable_catalogs_urls =
                    [
                        new JObject
                        {
                            ["name"] = "liveops",
                            ["url"] = "https://content.example",
                            ["catalog"] = "c.json",
                        },
                        new JObject
                        {
                            ["name"] = "other",
                            ["url"] = "https://other.example",
                            ["catalog"] = "c.json",
                        },
                    ],
                }
            )
        );
        var initialized = AddressableHelper.InitializeAsync();
        host.Until(() => initialized.IsCompleted, "the catalogues");
        return host;
    }

    /// <summary>
    /// Runs frames until the task has ended. GetResult then returns at once, and throws the task's
    /// own exception rather than an AggregateException.
    /// </summary>
    static T? Outcome<T>(TestHost host, Task<T?> task)
    {
        host.Until(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    [Fact]
    public void Everything_in_the_built_in_catalogue_can_be_shown()
    {
        using var host = Start();
        Resources.Register(typeof(StartScene).Assembly);
        Bundles.Initialize();
        // Reads the built-in catalogue files directly as JSON, so a new entry there is tested
        // without a change here.
        var locations = Resources
            .FilesIn(Bundles.BuiltInCatalogues)
            .SelectMany(path => JObject.Parse(Resources.Load<TextFile>(path)!.Text)["locations"]!);
        Assert.All(locations, location =>
        {
            var shown = Bundles.Load<Template>((string)location["address"]!).Finish()!.Build();
            // What is built by code has its own.
            if (Resources.HasTemplate((string)location["resource"]!))
                return;
            // The check works both ways: an entry with a figure must build a skeleton that can
            // play, and one without must not. The same goes for sound.
            Assert.Equal(location["figure"] != null, shown.Get<SkeletonPlayer>()?.Skeleton.OrNull()?.HasAnimation("play") == true);
            Assert.Equal(location["sound"] != null, shown.Get<SoundSource>()?.Clip != null);
        });
        // An unknown address yields the placeholder of its kind. The kind badge, tried afterwards,
        // has none and yields null.
        foreach (
            var (kind, placeholder) in new[]
            {
                ("emote", "emote_404"),
                ("card_back", "back_card_404"),
                ("game_table", "animated_table_404"),
                ("profile_cover", "animated_profile_cover_404"),
            }
        )
            Assert.Equal(placeholder, AddressableHelper.LoadWaitForCompletion("unknown", kind)!.Path);
        Assert.Null(AddressableHelper.LoadWaitForCompletion("unknown", "badge"));
        Assert.NotNull(AddressablesSpriteLoader.LoadSpriteSync("Backgrounds/GameBackground.png"));
        Assert.NotNull(AddressablesSpriteLoader.LoadSpriteSync("Backgrounds/CompBackground.png"));
        Assert.Null(AddressablesSpriteLoader.LoadSpriteSync("Backgrounds/Unknown.png"));
    }

    [Fact]
    public void Content_from_the_web_is_fetched_once_for_all()
    {
        // Two catalogue requests fail first, so the first start has to ask for the catalogue three
        // times.
        catalogueFailures = 2;
        using (var host = Start())
        {
            var template = AddressableHelper.Load("Happy", "emote");
            var sprite = AddressablesSpriteLoader.LoadSprite("Happy", remote: true);
            Assert.Same(AddressableHelper.LoadWaitForCompletion("Happy", "emote"), Outcome(host, template));
            Assert.Equal(6, Outcome(host, sprite)!.Rect.Width);
            Assert.Equal("Happy", Outcome(host, template)!.Path);
        }
        using (Start())
            Assert.NotNull(AddressableHelper.LoadWaitForCompletion("Happy", "emote"));
        // The first start makes three catalogue requests and one for the picture, which the
        // template and the sprite share. The second makes one catalogue request and takes the
        // picture from the disk.
        Assert.Equal(3 + 1 + 1, device.Web.Asked.Count);
        Assert.DoesNotContain(device.Web.Asked, request => request.Address.Host == "other.example");
    }

    [Fact]
    public void Only_what_the_catalogue_promises_is_taken_and_a_failed_load_can_be_repeated()
    {
        using var host = Start();
        // Three bytes match neither the size nor the hash in the catalogue, so both ways of
        // loading return null.
        device.Answer = new(200, [1, 2, 3], []);
        Assert.Null(Outcome(host, AddressableHelper.Load("Happy", "emote")));
        Assert.Null(AddressablesSpriteLoader.LoadSpriteSync("Happy", remote: true));
        host.Frames(2);
        device.Answer = new(200, PictureWeb.Picture, []);
        // Every write now fails, yet the right bytes must be usable without having been stored.
        device.Disk.Fault = (work, _) => work == DiskWork.Write ? new IOException("disk full") : null;
        Assert.NotNull(Outcome(host, AddressableHelper.Load("Happy", "emote")));
        Assert.NotNull(AddressablesSpriteLoader.LoadSpriteSync("Happy", remote: true));
    }

    [Fact]
    public void Content_is_let_go_with_its_last_instance()
    {
        using var host = Start();
        var template = AddressableHelper.LoadWaitForCompletion("emote_404");
        var parent = Scenes.Place(new("Seats") { ActiveSelf = false });
        var first = AddressableHelper.Instantiate("emote_404", "emote", template, parent)!;
        var second = AddressableHelper.Instantiate("emote_404", "emote", template, parent)!;
        // The end of a copy must not count against the two instances made by Instantiate. If it
        // did, the copy and first would bring a count of two to zero, and the template would be
        // dropped while second still lives.
        first.Copy().DestroyNow();
        first.DestroyNow();
        Assert.Same(template, AddressableHelper.LoadWaitForCompletion("emote_404"));
        second.DestroyNow();
        Assert.NotSame(template, AddressableHelper.LoadWaitForCompletion("emote_404"));

        var placeholder = AddressableHelper.Instantiate("night", "card_back", null, parent)!;
        Assert.Equal("back_card_404(Clone)", placeholder.Name);
        Assert.Null(AddressableHelper.Instantiate("night", "badge", null, parent));
    }

    [Theory]
    [InlineData("badge", 200)]
    [InlineData("badge", 500)]
    [InlineData("card_back", 200)]
    public void Start_up_goes_on_whatever_becomes_of_a_download(string label, int status)
    {
        using var host = Start();
        device.Answer = new(status, PictureWeb.Picture, []);
        var goesOn = false;
        // Returns the bytes still to be fetched for the label: the size of Crown for badge, and 0
        // for card_back, which no web location carries. The callback must run after a status of
        // 500 as well.
        var size = AddressableHelper.DownloadDependencies(label, () => goesOn = true);
        Assert.Equal(label == "badge" ? PictureWeb.Picture.Length : 0, size);
        host.Until(() => goesOn);
        // After a 200 nothing is left to fetch; after a 500 the full size still is.
        Assert.Equal(status == 200 ? 0 : PictureWeb.Picture.Length, AddressableHelper.DownloadDependencies(label));
    }

    [Fact]
    public void Without_any_catalogue_it_gives_up_after_some_attempts()
    {
        var attempts = 0;
        void Count(LogLine line) => attempts += line.Text.StartsWith("Reinitializing", StringComparison.Ordinal) ? 1 : 0;
        // Starts the device directly and not through Start, so no catalogue addresses are set and
        // initialisation must come to an end by itself.
        using var host = device.Start();
        Log.Written += Count;
        var initialized = AddressableHelper.InitializeAsync();
        host.Until(() => initialized.IsCompleted);
        // The event is static, so the handler would otherwise outlive this test.
        Log.Written -= Count;
        Assert.Equal(3, attempts);
        Assert.Null(AddressableHelper.LoadWaitForCompletion("emote_404"));
    }
}
