namespace Quorzel.Bench;

/// <summary>The engine on a picture in memory, and what many frames on it cost.</summary>
sealed class Stage : IDisposable
{
    /// <summary>Frames that do not count.</summary>
    public const int WarmUp = 300;

    readonly ManualClock clock;
    readonly Driver driver = new();

    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="folder">Takes the files, if they would fill the memory that is measured.</param>
    public Stage(int width = 540, int height = 1170, string? folder = null)
    {
        var platform = Platform.InMemory(width, height);
        if (folder is not null)
            platform = platform with { Data = new DataFolder(new Disk(), folder) };
        clock = (ManualClock)platform.Clock;
        Window = (MemoryWindow)platform.Window;
        Host = new GameHost(platform);
        Log.Written += Print;
        Scenes.Place(new SceneObject("Driver") { Components = { driver } });
    }

    public GameHost Host { get; }

    public MemoryWindow Window { get; }

    /// <summary>Runs frames after some that do not count. The change is made in the frame's steps, by its number.</summary>
    public Costs Measure(int frames, Action<int>? change = null, Action? between = null)
    {
        driver.Change = change;
        for (var i = 0; i < WarmUp; i++)
            Next();
        var costs = new Costs(frames);
        for (var i = 0; i < frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = ThreadTime.Milliseconds;
            Next();
            costs.Add(Host.Cost, ThreadTime.Milliseconds - start, GC.GetAllocatedBytesForCurrentThread() - before);
            between?.Invoke();
        }
        return costs;
    }

    public void Dispose()
    {
        Host.Dispose();
        Log.Written -= Print;
    }

    void Next()
    {
        clock.Advance(1 / 60.0);
        Host.Frame();
    }

    static void Print(LogLine line)
    {
        if (line.Level != LogLevel.Info)
            Console.Error.WriteLine(line.Text);
    }

    sealed class Driver : Component
    {
        public Action<int>? Change;
        int frame;

        protected override void Step() => Change?.Invoke(frame++);
    }
}
