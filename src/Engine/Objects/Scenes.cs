namespace Quorzel.Engine;

/// <summary>The loaded scenes. All of them step and are drawn; new objects go into the active one.</summary>
public static class Scenes
{
    static SceneLoader Loader => GameHost.Current.SceneLoader;

    public static Scene Active => Loader.Active;

    public static IReadOnlyList<Scene> Loaded => Loader.Loaded;

    /// <summary>Replaces all scenes by the one registered as "Scenes/" + name; only kept objects stay.</summary>
    public static Task Load(string name) => Loader.Request(() => Loader.Load(name, beside: false));

    public static Task LoadBeside(string name) => Loader.Request(() => Loader.Load(name, beside: true));

    public static Task Reload() => Load(Active.Name);

    /// <summary>If it was the active one, another takes its place.</summary>
    public static Task Unload(string name) => Loader.Request(() => Loader.Unload(name));

    /// <summary>Brings a dormant object to life in the active scene, or moves a living one to its root.</summary>
    public static SceneObject Place(SceneObject item, Scene? scene = null)
    {
        item.PlaceIn(scene ?? Active);
        return item;
    }

    /// <summary>Lets an object, with its whole tree, outlive scene changes.</summary>
    public static void Keep(SceneObject item) => item.Root.PlaceIn(Loader.Kept);

    /// <summary>An active object by exact name, or by a "/path" from a root.</summary>
    public static SceneObject? Find(string nameOrPath)
    {
        if (!nameOrPath.StartsWith('/'))
            return First(item => item.Name == nameOrPath);
        var parts = nameOrPath.Split('/', 3);
        foreach (var root in Roots())
        {
            if (root.Name != parts[1] || !root.IsActive)
                continue;
            var found = parts.Length < 3 ? root : root.Find(parts[2]);
            if (found is { IsActive: true })
                return found;
        }
        return null;
    }

    public static SceneObject? FindWithTag(string tag) => First(item => item.Tag == tag);

    public static T? FindFirst<T>(bool includeInactive = false)
        where T : class => Roots().Select(root => root.GetInChildren<T>(includeInactive)).FirstOrDefault(found => found is not null);

    public static List<T> FindAll<T>(bool includeInactive = false)
        where T : class => Roots().SelectMany(root => root.GetAllInChildren<T>(includeInactive)).ToList();

    static List<SceneObject> Roots() => Loader.Loaded.SelectMany(scene => scene.Items).ToList();

    static SceneObject? First(Predicate<SceneObject> matches)
    {
        foreach (var scene in Loader.Loaded)
        {
            foreach (var root in scene.Items)
            {
                if (Search(root) is { } found)
                    return found;
            }
        }
        return null;

        SceneObject? Search(SceneObject item)
        {
            if (!item.IsActive)
                return null;
            if (matches(item))
                return item;
            foreach (var child in item.Children)
            {
                if (Search(child) is { } found)
                    return found;
            }
            return null;
        }
    }
}
