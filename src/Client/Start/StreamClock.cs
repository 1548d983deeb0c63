using Quorzel.Shell;
using R3;

[assembly: AtLoad<StreamClock>]

namespace Quorzel.Shell;

/// <summary>Lets streams count game time and frames, within the frame: throttles and debounces stand while the game does.</summary>
sealed class StreamClock : FrameProvider, IAtLoad
{
    public static void AtLoad()
    {
        ObservableSystem.DefaultTimeProvider = GameTimeProvider.Instance;
        ObservableSystem.DefaultFrameProvider = new StreamClock();
        ObservableSystem.RegisterUnhandledExceptionHandler(exception => Log.Error($"A stream failed: {exception.Message}", exception));
    }

    public override long GetFrameCount() => Time.Frame;

    public override void Register(IFrameRunnerWorkItem callback) => Routines.Start(Run(callback));

    static IEnumerator<Wait> Run(IFrameRunnerWorkItem item)
    {
        do yield return Wait.NextFrame;
        while (item.MoveNext(Time.Frame));
    }
}
