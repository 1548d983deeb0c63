using System.Diagnostics;

namespace Quorzel.Client.Tests;

/// <summary>Lets a server's time pass with the frames of the client that plays on it, and no faster than the network can follow.</summary>
sealed class Pacemaker : Component
{
    /// <summary>Game time in which tests expect the answer to a click.</summary>
    const double Answer = 0.5;

    /// <summary>How many seconds may pass in one: a server that a busy machine holds up must not miss the rest of a game.</summary>
    const double Fastest = 200;

    readonly Stopwatch sinceLast = Stopwatch.StartNew();
    double clicked = double.MinValue,
        ahead;

    public required Action Beat { get; init; }

    protected override void Step()
    {
        Beat();
        if (Pointer.WentUp)
            clicked = Engine.Time.Unscaled;
        ahead = Math.Max(0, ahead + Engine.Time.UnscaledDelta / Fastest - sinceLast.Elapsed.TotalSeconds);
        sinceLast.Restart();
#pragma warning disable RS0030 // The network takes real time to answer, and a turn must not be over by then.
        if (OurWebSocket.Instance is null)
            Thread.Sleep(TimeSpan.FromMilliseconds(4));
        else if (Engine.Time.Unscaled - clicked < Answer)
            Thread.Sleep(TimeSpan.FromMilliseconds(2));
        else if (ahead > 0.001)
            Thread.Sleep(TimeSpan.FromMilliseconds(1));
#pragma warning restore RS0030
    }
}

static class ServerPace
{
    /// <summary>From now on. A <see cref="PlayingHost"/> sees to it by itself.</summary>
    public static void RunWith(this SteppedTime time, TestHost host)
    {
        var last = host.Clock.Elapsed;
        var pacemaker = new Pacemaker
        {
            Beat = () =>
            {
                var now = host.Clock.Elapsed;
                time.Pass(TimeSpan.FromSeconds((now - last) * time.Speed));
                last = now;
            },
        };
        Scenes.Keep(Scenes.Place(new SceneObject("ServerTime") { Components = { pacemaker } }));
    }
}
