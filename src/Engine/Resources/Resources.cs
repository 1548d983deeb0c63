using System.Reflection;

namespace Quorzel.Engine;

/// <summary>
/// Everything that is loaded by path: templates, sprites, sounds, texts, fonts and sheets of sprites. Paths are
/// exact in case; an unknown one, or one of another type, gives none, as an ordinary answer.
/// </summary>
public static class Resources
{
    sealed class State
    {
        public readonly Dictionary<(string Path, Type Type), EngineObject> Registered = [];
        public readonly Dictionary<(string Path, Type Type), EngineObject> Loaded = [];

        // What was unloaded and is still in use somewhere is given again, not made twice.
        public readonly Dictionary<(string Path, Type Type), WeakReference<EngineObject>> Unloaded = [];
        public readonly Dictionary<(string Path, Type Type), Task<EngineObject?>> UnderWay = [];
        public readonly List<AssetFolder> Folders = [];
    }

    static readonly PerRun<State> state = new(() => new State());

    static State Now => state.Value;

    /// <summary>All registered paths of templates.</summary>
    public static IEnumerable<string> TemplatePaths =>
        Now.Registered.Keys.Where(key => key.Type == typeof(Template)).Select(key => key.Path).Order(StringComparer.Ordinal);

    /// <summary>Registers every template that an assembly names in its attributes.</summary>
    public static void Register(Assembly assembly)
    {
        foreach (var attribute in AssemblyNotes.Of<TemplateAttribute>(assembly))
            Register(new Template(attribute.Path, attribute.Build));
    }

    public static void Register(Template template) => Register(template.Path, template);

    public static void Register(string path, EngineObject asset) => Now.Registered[(path, asset.GetType())] = asset;

    /// <summary>Adds the files of a folder.</summary>
    public static void Mount(string folder) => Now.Folders.Add(new AssetFolder(folder));

    public static T? Load<T>(string path)
        where T : EngineObject
    {
        var key = (path, typeof(T));
        if (Now.Registered.TryGetValue(key, out var known) || Now.Loaded.TryGetValue(key, out known))
            return (T)known;
        if (Now.Unloaded.Remove(key, out var reference) && reference.TryGetTarget(out known) && known != null)
            return (T)(Now.Loaded[key] = known);
        if (Now.UnderWay.Remove(key, out var begun) && begun.GetAwaiter().GetResult() is { } ready)
            return (T)(Now.Loaded[key] = ready);
        foreach (var folder in Now.Folders)
        {
            if (folder.Load(path, typeof(T)) is { } loaded)
                return (T)(Now.Loaded[key] = loaded);
        }
        return null;
    }

    /// <summary>Begins to load a file beside the main thread. Whoever asks for it before it is ready waits for the rest.</summary>
    public static void Prepare<T>(string path)
        where T : EngineObject
    {
        var key = (path, typeof(T));
        if (
            !Now.Registered.ContainsKey(key)
            && !Now.Loaded.ContainsKey(key)
            && !Now.UnderWay.ContainsKey(key)
            && Now.Folders.Find(folder => folder.Has(path)) is { } home
        )
            Now.UnderWay[key] = Task.Run(() => home.Load(path, typeof(T)));
    }

    /// <summary>Whether anything lies at the path; nothing is built to find out.</summary>
    public static bool Exists(string path) =>
        Now.Registered.Keys.Any(key => key.Path == path) || Now.Folders.Exists(folder => folder.Has(path));

    /// <summary>The paths of all files below a folder.</summary>
    public static IEnumerable<string> FilesIn(string folder) =>
        Now
            .Folders.SelectMany(mounted => mounted.Paths)
            .Where(path => path.StartsWith(folder + "/", StringComparison.Ordinal))
            .Order(StringComparer.Ordinal);

    public static bool HasTemplate(string path) => Now.Registered.ContainsKey((path, typeof(Template)));

    /// <summary>Lets go of what was loaded from files. Whatever is still in use lives on and is given again when asked for.</summary>
    public static void UnloadUnused()
    {
        foreach (var (key, asset) in Now.Loaded)
            Now.Unloaded[key] = new(asset);
        Now.Loaded.Clear();
    }
}
