using System.Diagnostics;

namespace Quorzel.Testing;

/// <summary>
/// The engine on a picture in memory with a clock stepped by hand. A logged error that the test has not announced
/// fails it when the host is disposed.
/// </summary>
public partial class TestHost : IDisposable
{
    public const double FrameTime = 1 / 60.0;

    const double UsualPatience = 10,
        MostPatience = 120;

    static readonly TimeSpan tooLong = TimeSpan.FromMinutes(6);

    readonly List<string> expected = [];
    readonly List<LogLine> unexpected = [];
    readonly SynchronizationContext? context;
    bool isForgiving;

    public TestHost(int width = 1080, int height = 2340)
        : this(Platform.InMemory(width, height)) { }

    /// <summary>Runs on a platform that an earlier host has used, as a second start does.</summary>
    public TestHost(Platform platform)
    {
        Log.Written += Watch;
        Engine = new GameHost(platform);
        context = SynchronizationContext.Current;
        Running = this;
    }

    /// <summary>The one that has been made last, until it is disposed.</summary>
    public static TestHost? Running { get; private set; }

    public GameHost Engine { get; }
    public MemoryWindow Window => (MemoryWindow)Engine.Window;
    public ManualClock Clock => (ManualClock)Engine.Clock;

    /// <summary>Seconds of computing that this process gets before something counts as not happening: on a busy machine they take longer.</summary>
    public double RealPatience { get; set; } = Environment.GetEnvironmentVariable("TESTS_BUSY") is null ? UsualPatience : MostPatience;

    /// <summary>Announces an error whose text holds this; it must come before the test ends.</summary>
    public void ExpectError(string text)
    {
        lock (expected)
            expected.Add(text);
    }

    /// <summary>Errors logged within the call are part of what is tried out.</summary>
    public void Forgive(Action action)
    {
        isForgiving = true;
        action();
        isForgiving = false;
    }

    public void Frames(int count = 1)
    {
        TakeContinuations();
        for (var i = 0; i < count; i++)
        {
            Clock.Advance(FrameTime);
            Engine.Frame();
        }
    }

    /// <summary>What is awaited from now on goes on with the frames. The test runner puts its own context back between a test class's constructor and the test.</summary>
    public void TakeContinuations() => SynchronizationContext.SetSynchronizationContext(context);

    public void Seconds(double seconds) => Frames((int)Math.Ceiling(seconds / FrameTime));

    /// <summary>What may explain why something hasn't come.</summary>
    protected virtual string Situation => "";

    /// <summary>Runs frames until the condition holds. Real work on other threads gets its time too.</summary>
    public void Until(Func<bool> holds, string what = "", double seconds = 10)
    {
        if (!Wait(holds, seconds, RealPatience))
            throw new TimeoutException($"Waited {seconds} s in vain{(what == "" ? "" : " for " + what)}{Situation}");
    }

    /// <summary>Until what is seen is what should be; otherwise both are told.</summary>
    public void UntilSame<T>(Func<T> expected, Func<T> seen, string what, double seconds = 10)
    {
        if (!Wait(() => Equals(expected(), seen()), seconds, RealPatience))
            throw new TimeoutException($"Waited {seconds} s in vain for {what}\nExpected: {expected()}\nSeen: {seen()}{Situation}");
    }

    /// <summary>What a task brings that goes on only while frames are drawn.</summary>
    public T Await<T>(Task<T> task, string what = "", double seconds = 10)
    {
        Until(() => task.IsCompleted, what, seconds);
        return task.GetAwaiter().GetResult();
    }

    /// <summary>The same without a result. An await would go on only with a frame, which nobody draws meanwhile.</summary>
    public void Await(Task task, string what = "", double seconds = 10)
    {
        Until(() => task.IsCompleted, what, seconds);
        task.GetAwaiter().GetResult();
    }

    /// <summary>For what may never come: says whether the condition held, and costs a busy machine no more work than an idle one.</summary>
    public bool ComesTrue(Func<bool> holds, double seconds) => Wait(holds, seconds, Math.Min(RealPatience, UsualPatience));

    bool Wait(Func<bool> holds, double seconds, double realPatience)
    {
        // A game that is played to its end asks the server a hundred times.
        var longest = Math.Min(2 * MostPatience, realPatience * Math.Max(1, seconds / 60));
        var (began, real) = (Environment.CpuUsage.TotalTime, Stopwatch.StartNew());
        var until = Clock.Elapsed + seconds;
        while (!holds())
        {
            // Who mostly sleeps hardly computes, and would seem to hang.
            var isLong = (Environment.CpuUsage.TotalTime - began).TotalSeconds > longest || real.Elapsed > tooLong;
            if (Clock.Elapsed >= until && isLong)
                return false;
            Frames();
            if (Clock.Elapsed >= until - seconds / 2)
                Thread.Yield();
        }
        return true;
    }

    /// <summary>Writes the frame to look at.</summary>
    public void SavePng(string path) => Look(() => Window.SavePng(path));

    /// <summary>What the player sees now, also where nobody has looked until then.</summary>
    public byte[] Picture()
    {
        byte[] picture = [];
        Look(() => picture = Window.CopyPixels());
        return picture;
    }

    void Look(Action at)
    {
        var wasSeen = Window.IsSeen;
        Window.IsSeen = true;
        Frames();
        at();
        Window.IsSeen = wasSeen;
    }

    public void Dispose()
    {
        Engine.Dispose();
        Running = null;
        Log.Written -= Watch;
        GC.SuppressFinalize(this);
        if (unexpected.Count > 0)
            throw new InvalidOperationException(
                "Errors were logged:\n" + string.Join("\n", unexpected.Select(line => line.Text + "\n" + line.Exception))
            );
        if (expected.Count > 0)
            throw new InvalidOperationException("Announced errors did not come: " + string.Join(", ", expected));
    }

    void Watch(LogLine line)
    {
        if (line.Level != LogLevel.Error || isForgiving)
            return;
        // Any thread may log.
        lock (expected)
        {
            var announced = expected.FindIndex(text => line.Text.Contains(text, StringComparison.Ordinal));
            if (announced >= 0)
                expected.RemoveAt(announced);
            else
                unexpected.Add(line);
        }
    }
}
