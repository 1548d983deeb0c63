namespace Quorzel.Engine;

/// <summary>Loads and unloads scenes at the start of a frame, so that no frame shows two of them or none.</summary>
sealed class SceneLoader
{
    readonly Queue<(Action Work, TaskCompletionSource Done)> requests = new();

    public List<Scene> Loaded { get; } = [];

    /// <summary>Holds the objects that outlive scene changes.</summary>
    public Scene Kept { get; } = new("Kept");

    public Scene Active { get; private set; } = new("Empty");

    public SceneLoader() => Loaded.AddRange([Kept, Active]);

    public Task Request(Action work)
    {
        var done = new TaskCompletionSource();
        requests.Enqueue((work, done));
        return done.Task;
    }

    public void Advance()
    {
        for (var left = requests.Count; left > 0; left--)
        {
            var (work, done) = requests.Dequeue();
            try
            {
                work();
                done.SetResult();
            }
            catch (Exception exception)
            {
                Guard.Report(exception, work.Target);
                done.SetException(exception);
            }
        }
    }

    public void Load(string name, bool beside)
    {
        var template = Resources.Load<Template>("Scenes/" + name) ?? throw new InvalidOperationException($"There is no scene {name}");
        if (!beside)
        {
            foreach (var old in Loaded.Where(scene => scene != Kept).ToList())
                Unload(old);
        }
        var scene = new Scene(name);
        Loaded.Add(scene);
        if (!beside)
            Active = scene;
        template.Build().PlaceIn(scene);
    }

    public void Unload(string name)
    {
        if (Loaded.Find(scene => scene != Kept && scene.Name == name) is not { } scene)
            return;
        Unload(scene);
        if (scene != Active)
            return;
        Active = Loaded.Find(other => other != Kept) ?? new("Empty");
        if (!Loaded.Contains(Active))
            Loaded.Add(Active);
    }

    void Unload(Scene scene)
    {
        // The second time for what handlers have placed there while the rest went.
        for (var pass = 0; pass < 2; pass++)
        {
            foreach (var root in scene.Items.ToList())
                root.DestroyNow();
        }
        if (scene != Kept)
            Loaded.Remove(scene);
    }

    public void UnloadAll()
    {
        foreach (var scene in Loaded.ToList())
            Unload(scene);
    }
}
