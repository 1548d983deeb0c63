namespace Quorzel.Engine;

/// <summary>
/// Content that can change without a new version of the application: it is asked for by address and found by label.
/// Built-in catalogues list what ships with it; others, loaded from the web, add pictures that are downloaded.
/// </summary>
public static class Bundles
{
    /// <summary>Where the catalogues lie that ship with the application, a file for each feature.</summary>
    public const string BuiltInCatalogues = "Content";

    /// <summary>The one animation that figures among the content have. It plays once when one appears.</summary>
    const string FigureAnimation = "play";

    sealed class State
    {
        public Dictionary<string, BundleLocation> Locations { get; set; } = ReadBuiltIn();
        public BundleFiles Files { get; } = new(GameHost.Current.Platform.Data.Inner("Bundles"), GameHost.Current.Platform.Web);
    }

    static readonly PerRun<State> state = new(() => new());

    static State Now => state.Value;

    /// <summary>Begins afresh with the built-in catalogues. False if there are none.</summary>
    public static bool Initialize() => (Now.Locations = ReadBuiltIn()).Count > 0;

    /// <summary>Adds the locations of a catalogue, which replace those of the same address, and gives their number; none if it cannot be had.</summary>
    public static async Task<int?> LoadCatalogue(Uri address)
    {
        var answer = await GameHost.Current.Platform.Web.Send(new("GET", address));
        if (!answer.IsSuccess)
            return null;
        try
        {
            var added = BundleCatalogue.Read(answer.Text, address);
            foreach (var location in added)
                Now.Locations[location.Address] = location;
            return added.Count;
        }
        catch (InvalidDataException exception)
        {
            Log.Warning($"{address}: {exception.Message}");
            return null;
        }
    }

    /// <summary>All that have one of the labels, or one of these addresses.</summary>
    public static IReadOnlyList<BundleLocation> Locate(params IEnumerable<string> keys)
    {
        var wanted = keys.ToHashSet();
        return Now.Locations.Values.Where(location => wanted.Contains(location.Address) || location.Labels.Any(wanted.Contains)).ToList();
    }

    /// <summary>Bytes to download until all that a label or address names is there.</summary>
    public static long DownloadSize(string key) => Missing(key).Sum(file => file.Size);

    /// <summary>Downloads all that a label or address names. False if anything of it cannot be had.</summary>
    public static async Task<bool> Download(string key) => !(await Task.WhenAll(Missing(key).Select(Now.Files.Get))).Contains(null);

    /// <summary>Loads a template or a sprite. A picture can be had as either.</summary>
    public static BundleLoad<T> Load<T>(string address)
        where T : EngineObject
    {
        if (!Now.Locations.TryGetValue(address, out var location))
            return new(Task.FromResult<T?>(null));
        if (location.File is not { } file)
            return new(Task.FromResult(OwnResource<T>(location)));
        var download = Now.Files.Get(file);
        return new(
            Task.Run(async () =>
                await download is { } content && Texture.Decode(content, address) is { } texture
                    ? As<T>(location, new Sprite(texture))
                    : null
            )
        );
    }

    /// <summary>Deletes downloaded files: all of them, or only those that no catalogue names any more. False if the disk refuses.</summary>
    public static bool ClearCache(bool unusedOnly = false)
    {
        try
        {
            Now.Files.Clean(unusedOnly ? FilesOf(Now.Locations.Values) : []);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Bundles cannot be deleted: {exception.Message}");
            return false;
        }
    }

    static Dictionary<string, BundleLocation> ReadBuiltIn() =>
        Resources
            .FilesIn(BuiltInCatalogues)
            .SelectMany(path => BundleCatalogue.Read(Resources.Load<TextFile>(path)!.Text))
            .ToDictionary(location => location.Address);

    static IEnumerable<BundleFile> Missing(string key) => FilesOf(Locate(key)).Where(file => !Now.Files.Has(file));

    /// <summary>Their own files, and those of what they need.</summary>
    static HashSet<BundleFile> FilesOf(IEnumerable<BundleLocation> locations)
    {
        var files = new HashSet<BundleFile>();
        var seen = new HashSet<BundleLocation>();
        var left = new Stack<BundleLocation>(locations);
        while (left.TryPop(out var location))
        {
            if (!seen.Add(location))
                continue;
            if (location.File is { } file)
                files.Add(file);
            foreach (var need in location.Needs)
            {
                if (Now.Locations.TryGetValue(need, out var needed))
                    left.Push(needed);
            }
        }
        return files;
    }

    static T? OwnResource<T>(BundleLocation location)
        where T : EngineObject =>
        location.Resource is { } path ? Resources.Load<T>(path) ?? As<T>(location, Resources.Load<Sprite>(path)) : null;

    static T? As<T>(BundleLocation location, Sprite? sprite)
        where T : EngineObject
    {
        if (sprite == null || typeof(T) != typeof(Template))
            return sprite as T;
        return (T)(EngineObject)new Template(location.Address, () => Show(location, sprite));
    }

    static SceneObject Show(BundleLocation location, Sprite sprite)
    {
        var shown = new SceneObject
        {
            Transform = { Size = location.IsInWorld ? default : sprite.Rect.Size },
            Components =
            {
                location.IsInWorld
                    ? new SpriteRenderer { Sprite = sprite }
                    : new Image { Sprite = sprite, KeepsProportions = true },
            },
        };
        if (location.Figure is { } figure)
            shown.Components.Add(new SkeletonPlayer { Skeleton = Resources.Load<Skeleton>(figure), FirstAnimation = FigureAnimation });
        if (location.Sound is { } sound)
            shown.Components.Add(new SoundSource { Clip = Resources.Load<SoundClip>(sound) });
        return shown;
    }
}
