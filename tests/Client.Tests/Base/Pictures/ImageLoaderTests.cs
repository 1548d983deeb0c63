/*
 * Checks how ImageLoader fetches pictures, shares them in memory, keeps them on the disk and hands
 * them to callbacks and targets. The device field holds the web, disk and clock and outlives the
 * hosts it starts, so a second device.Start in one test is a restart with the files of the first.
 * Load runs frames until a picture is there or has failed. The number of requests in
 * device.Web.Asked then tells whether a picture came from the web or from a cache.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace Quorzel.Client.Tests.Pictures;

public class ImageLoaderTests
{
    const string Url = "https://pictures.example/a.png";

    readonly PictureWeb device = new();

    /// <summary>
    /// What befalls the cache after the first start has filled it: a damaged, missing or unreadable
    /// picture file, a ruined index, or a disk that takes no more writes.
    /// </summary>
    public enum Trouble
    {
        DamagedFile,
        MissingFile,
        UnreadableFile,
        LostIndex,
        DiskFull,
    }

    /// <summary>
    /// Returns null for a load that failed; an exception inside the task would be thrown here.
    /// </summary>
    static Sprite? Load(TestHost host, string? url = Url)
    {
        var loading = ImageLoader.LoadSpriteAsync(url);
        host.Until(() => loading.IsCompleted, "the picture");
        return loading.GetAwaiter().GetResult();
    }

    [Fact]
    public void A_picture_asked_for_many_times_at_once_is_fetched_once_and_never_again()
    {
        using (var host = device.Start())
        {
            var order = new List<int>();
            var textures = new HashSet<Texture>();
            for (var i = 0; i < 20; i++)
            {
                // The loop variable is shared by the closures and would be 20 by the time they
                // run; the copy keeps the number of each.
                var place = i;
                ImageLoader
                    .LoadTexture(Url, true, 3, texture =>
                    {
                        // Noted before the throw, so the careless callback counts towards the
                        // twenty as well.
                        order.Add(place);
                        textures.Add(texture);
                        if (place == 10)
                            throw new InvalidOperationException("careless");
                    })
                    .Forget();
            }
            host.ExpectError("careless");
            host.Until(() => order.Count == 20);
            // The last to ask is served first, and the exception from number 10 keeps none of the
            // others from being called.
            Assert.Equal(Enumerable.Range(0, 20).Reverse(), order);
            Assert.Single(textures);
            Assert.Same(textures.Single(), Load(host)!.Texture);
        }
        using (var host = device.Start())
        {
            var texture = Load(host)!.Texture!;
            Assert.Equal((6, 4), (texture.Width, texture.Height));
            // In a picture of 6 by 4, (5, 3) is the last pixel, so the file was decoded to its
            // end.
            Assert.Equal(SKColors.Teal, SKBitmap.FromImage(texture.Image).GetPixel(5, 3));
        }
        Assert.Single(device.Web.Asked);
    }

    /// <summary>
    /// The first start fetches once, and the trouble costs a second request, whose result is stored
    /// for the third start. With a full disk nothing can be stored, so the third start has to fetch
    /// again, which makes 3.
    /// </summary>
    [Theory]
    [InlineData(Trouble.DamagedFile, 2)]
    [InlineData(Trouble.MissingFile, 2)]
    [InlineData(Trouble.UnreadableFile, 2)]
    [InlineData(Trouble.LostIndex, 2)]
    [InlineData(Trouble.DiskFull, 3)]
    public void Whatever_happens_to_a_cached_picture_it_is_shown(Trouble trouble, int fetched)
    {
        // The file in the cache is named after the MD5 of the address.
        var file = "/data/ImageLoader/" + ImageLoader.CreateMD5(Url);
        using (var host = device.Start())
            Load(host);
        // Flipping the lowest bit of each byte keeps the length, so the damage shows in the
        // content alone.
        if (trouble == Trouble.DamagedFile)
            device.Disk.Write(file, device.Disk.Read(file).Select(part => (byte)(part ^ 1)).ToArray(), false);
        if (trouble is Trouble.MissingFile or Trouble.DiskFull)
            device.Disk.Delete(file);
        if (trouble == Trouble.LostIndex)
            device.Disk.Write("/data/ImageLoader.sav", [1, 2, 3], false);
        // The read fault is limited to this one file, so the index can still be read and still
        // lists the picture.
        device.Disk.Fault = (work, path) =>
            (trouble, work) switch
            {
                (Trouble.UnreadableFile, DiskWork.Read) when path == file => new UnauthorizedAccessException("denied"),
                (Trouble.DiskFull, DiskWork.Write) => new IOException("disk full"),
                _ => null,
            };
        using (var host = device.Start())
            Assert.NotNull(Load(host));
        device.Disk.Fault = null;
        using (var host = device.Start())
            Assert.NotNull(Load(host));
        Assert.Equal(fetched, device.Web.Asked.Count);
    }

    [Fact]
    public void A_failed_load_keeps_nobody_waiting()
    {
        using var host = device.Start();
        // No address, a scheme that is not supported and an address without a host end in null,
        // not in an exception.
        Assert.Null(Load(host, null));
        Assert.Null(Load(host, "ftp://pictures.example/a.png"));
        Assert.Null(Load(host, "http://"));
        // In turn no answer, an error status, and a success that holds no picture.
        foreach (var answer in new[] { null, ScriptedWeb.Text("gone", 404), ScriptedWeb.Text("no picture") })
        {
            device.Answer = answer;
            // A second caller waits for the same address and must be released by the failure too.
            var joined = ImageLoader.LoadSpriteAsync(Url);
            Assert.Null(Load(host));
            host.Until(() => joined.IsCompleted);
        }
        // A failure is not remembered, so the same address works as soon as the web delivers a
        // picture.
        device.Answer = new(200, PictureWeb.Picture, []);
        Assert.NotNull(Load(host));
    }

    [Fact]
    public void A_picture_that_would_fill_the_memory_is_refused_by_its_header()
    {
        // A PNG can be a small file and still unpack to 25 million pixels, so its length says
        // nothing about the memory it needs.
        using var large = new SKBitmap(new SKImageInfo(5000, 5000, SKColorType.Gray8));
        Assert.Null(Texture.Decode(large.Encode(SKEncodedImageFormat.Png, 100).Span));
    }

    /// <summary>
    /// Pictures are kept for 3 days here. With re-caching a use starts the time anew, so two steps
    /// of 3 days need one request. Without it, day 3 is still in time and day 4 is not; a use on
    /// day 2 does not prolong the time, so day 4 fetches again.
    /// </summary>
    [Theory]
    [InlineData(true, 4, 4, 1)]
    [InlineData(false, 3, 0, 1)]
    [InlineData(false, 4, 0, 2)]
    [InlineData(false, 2, 2, 2)]
    public void Pictures_stay_for_their_days_and_longer_if_each_use_counts(
        bool reCache,
        int daysUntilUse,
        int daysUntilNextUse,
        int fetched
    )
    {
        // The first use comes at once and fills the cache. With re-caching the steps are cut to 3
        // days, so a 4 moves the clock by 3.
        foreach (var days in new[] { 0, daysUntilUse, daysUntilNextUse })
        {
            ((ManualClock)device.Platform.Clock).Advance(TimeSpan.FromDays(reCache ? Math.Min(days, 3) : days).TotalSeconds);
            using var host = device.Start();
            var shown = false;
            ImageLoader.LoadTexture(Url, reCache, 3, _ => shown = true).Forget();
            host.Until(() => shown);
        }
        Assert.Equal(fetched, device.Web.Asked.Count);
    }

    [Fact]
    public void Above_a_common_limit_the_oldest_that_nobody_shows_leaves_the_memory()
    {
        using var host = device.Start();
        // Each picture has 10.5 million pixels; three of them may stay in memory, a fourth is too
        // much.
        device.Answer = new(200, PictureWeb.Paint(3000, 3500), []);
        var image = new Image();
        Scenes.Place(new() { Components = { image } });
        // ToList loads them one after the other. Number 0 is the oldest but is shown by the image,
        // so 1 and 2 have to go to make room for 3 and 4.
        var pictures = Enumerable.Range(0, 5).Select(place => LoadAndForget(host, place, place == 0 ? image : null)).ToList();
        // A weak reference loses its target at a collection, so without this the dropped pictures
        // would still seem to be held.
        GC.Collect();
        Assert.Equal([true, false, false, true, true], pictures.Select(picture => picture.TryGetTarget(out _)));
        Assert.Same(image.Sprite!.Texture, Load(host, $"{Url}?0")!.Texture);
    }

    /// <summary>
    /// Kept apart from the test's own method so that no leftover local there holds the sprite when
    /// the collection runs.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference<Texture> LoadAndForget(TestHost host, int place, Image? image)
    {
        var sprite = Load(host, $"{Url}?{place}")!;
        if (image != null)
            image.Sprite = sprite;
        host.Frames(2);
        return new(sprite.Texture!);
    }

    [Fact]
    public void Above_a_common_limit_the_oldest_files_go()
    {
        string[] names = ["oldest", "older", "newer"];
        using (device.Start())
        {
            foreach (var name in names)
                device.Disk.Write("/data/ImageLoader/" + name, [1], false);
            // The index claims 56 million pixels for each of these files of a single byte, so the
            // limit must go by the index and not by the length of the file. The times are 9, 8 and
            // 7 minutes ago, well within the 3 days, so age removes none of them.
            StorageHelper.ES3_Save(
                "CachedImages",
                names
                    .Index()
                    .ToDictionary(
                        name => name.Item,
                        name => new CachedImageInfo
                        {
                            cachedTime = Time.UtcNow.AddMinutes(name.Index - 9),
                            daysToCache = 3,
                            width = 8000,
                            height = 7000,
                        }
                    ),
                EasySaveFile.ImageLoader
            );
        }
        using var host = device.Start();
        // The new picture adds 24 pixels to 168 million. Dropping the oldest leaves about 112
        // million, which is within the limit.
        Load(host);
        Assert.Equal([false, true, true], names.Select(name => device.Disk.Exists("/data/ImageLoader/" + name)));
    }

    [Fact]
    public void A_journey_round_the_world_ages_no_picture()
    {
        // The zones are UTC-13 and then UTC+11, so local time leaps ahead by 24 hours while the
        // clock itself is not advanced. Kept for 0 days, the picture would be expired at the
        // second start if its age were taken from local time.
        foreach (var hours in new[] { 13, -11 })
        {
            ((ManualClock)device.Platform.Clock).Zone = TimeZoneInfo.CreateCustomTimeZone(
                $"{hours}",
                TimeSpan.FromHours(-hours),
                null,
                null
            );
            using var host = device.Start();
            var shown = false;
            ImageLoader.LoadTexture(Url, false, 0, _ => shown = true).Forget();
            host.Until(() => shown);
        }
        Assert.Single(device.Web.Asked);
    }

    [Fact]
    public void Only_those_who_still_exist_are_called_back()
    {
        using var host = device.Start();
        var (closed, open) = (Scenes.Place(new("Closed")), Scenes.Place(new("Open")));
        var called = new List<string>();
        // The loader looks for the scene object that a callback has captured and leaves the
        // callback out if that object is destroyed or null.
        ImageLoader.LoadSprite(Url, Calling(called, "closed", closed));
        ImageLoader.LoadSprite(
            Url,
            Calling(called, "open", open),
            new() { Identifier = "first", CallbackWithIdentifier = (_, identifier) => called.Add(open.IsActive ? identifier! : "") }
        );
        ImageLoader.LoadSprite(Url, Calling(called, "nobody", null));
        closed.DestroyNow();
        Load(host);
        // The callback with an identifier comes before the plain one of the same request.
        Assert.Equal(["first", "open"], called);
        // The owner is found through two nested holders and past a null in the array.
        Assert.True(ImageLoader.IsTargetValid(new Holder { Next = new() { Next = new() { Held = [null, open] } } }));
    }

    [Fact]
    public void Pictures_are_shown_on_what_can_show_them()
    {
        using var host = device.Start();
        var image = new Image { Color = SKColors.Red };
        var large = new Image();
        var renderer = new SpriteRenderer();
        var raw = new TextureImage();
        var hidden = Scenes.Place(
            new("Shown")
            {
                ActiveSelf = false,
                Transform = { Size = new(50, 50) },
                Components = { image },
            }
        );
        Scenes.Place(new() { Components = { large } });
        Scenes.Place(new() { Components = { renderer } });
        Scenes.Place(new() { Components = { raw } });
        ImageLoader.LoadSpriteToTarget(Url, image);
        ImageLoader.LoadSpriteToTarget(Url, large, options: new() { ScaleMultiplier = 1.5f });
        ImageLoader.LoadSpriteToTarget(Url, renderer, options: new() { CenterPivot = true });
        ImageLoader.LoadSpriteToTargetAsync(Url, raw).Forget();
        host.Until(() => raw.Texture != null);
        // Showing a picture also activates the hidden object and turns the red tint white, while a
        // size set beforehand stays.
        Assert.Equal((true, SKColors.White, new Vector2(50)), (hidden.IsActive, image.Color, image.Transform.Size));
        // No size was set here, so it follows from the picture: 6 by 4, times 1.5.
        Assert.Equal(new Vector2(9, 6), large.Transform.Size);
        // The pivot goes with the request and not with the address: the same picture is centred
        // for the renderer and keeps a pivot of zero for the image.
        Assert.Equal(new Vector2(0.5f), renderer.Sprite!.Pivot);
        Assert.Equal(Vector2.Zero, image.Sprite!.Pivot);
    }

    [Fact]
    public void A_known_picture_comes_before_its_place_is_built()
    {
        using var host = device.Start();
        Load(host);
        var image = new Image();
        ImageLoader.LoadSpriteToTarget(Url, image);
        host.Until(() => image.Sprite != null, "the picture");
    }

    [Fact]
    public void A_late_picture_does_not_replace_what_its_target_shows_by_then()
    {
        using var host = device.Start();
        var known = Load(host, "https://pictures.example/known.png")!.Texture;
        var image = new Image();
        Scenes.Place(new() { Components = { image } });
        // This request is still under way when the next one, for a picture already in memory,
        // takes over the same target.
        ImageLoader.LoadSpriteToTarget(Url, image);
        ImageLoader.LoadSpriteToTarget("https://pictures.example/known.png", image);
        // Waits for the slower picture, so that its late arrival has had the chance to overwrite
        // the target.
        Assert.NotNull(Load(host));
        Assert.Same(known, image.Sprite!.Texture);
    }

    [Fact]
    public void A_profile_picture_is_asked_for_by_its_address_first()
    {
        const string asked = "https://graph.facebook.com/7/picture?redirect=false";
        using var host = device.Start();
        // The device still answers with the bytes of a picture, but for this address the loader
        // expects JSON with the real address in data.url, so the load fails.
        Assert.Null(Load(host, asked));
        device.Web.Answer = request =>
            request.Address.Host == "graph.facebook.com"
                ? ScriptedWeb.Text(new JObject { ["data"] = new JObject { ["url"] = Url } }.ToString())
                : new(200, PictureWeb.Picture, []);
        Assert.NotNull(Load(host, asked));
        Assert.Equal(Url, device.Web.Asked[^1].Address.AbsoluteUri);
    }

    [Fact]
    public void Sizes_are_told_in_the_largest_unit_that_fits()
    {
        // Units step by 1024: 1000 stays in bytes and 1536 becomes 1.5 KB. GB is the largest unit,
        // so 5 shifted by 40 bits gives 5120 GB.
        Assert.Equal(["1000 B", "1.5 KB", "5120 GB"], new[] { 1000, 1536, 5L << 40 }.Select(ImageLoader.GetReadableByes));
    }

    /// <summary>A callback in a closure of its own.</summary>
    static Action<Sprite> Calling(List<string> called, string name, SceneObject? owner) =>
        _ => called.Add(owner == null ? name + " without owner" : name);

    /// <summary>
    /// Nests references and an array, so that the search for a callback's owner has more than one
    /// level to walk through.
    /// </summary>
    sealed class Holder
    {
        public Holder? Next;
        public SceneObject?[] Held = [];
    }
}
