namespace Quorzel;

/// <summary>Something of the outside that has to be started before or after the player is known.</summary>
public interface AsyncTask
{
    Task Run();
}

/// <summary>Starts what is enqueued, one after another, each queue once a run.</summary>
public static class SDKInitializer
{
    public enum LoadingTime
    {
        BeforeLoadUser,
        AfterLoadUser,
    }

    sealed class Queues
    {
        public readonly Queue<AsyncTask>[] Waiting = [new(), new()];
        public readonly bool[] AreDone = new bool[2];
    }

    const double initializeCooldown = 0.05;

    static readonly PerRun<Queues> queues = new(() => new());

    public static bool IsDone(LoadingTime loadingTime) => queues.Value.AreDone[(int)loadingTime];

    public static void Enqueue(AsyncTask task, LoadingTime loadingTime) => queues.Value.Waiting[(int)loadingTime].Enqueue(task);

    public static async Task Run(LoadingTime loadingTime)
    {
        var waiting = queues.Value.Waiting[(int)loadingTime];
        await Wait.Seconds(initializeCooldown);
        while (waiting.TryDequeue(out var task))
        {
            var name = task.GetType().Name;
            var start = Time.SinceStart;
            Analytics.Log("Init_SDK " + name);
            try
            {
                await task.Run();
                LogSDKEvent(name, timeout: false, (float)(Time.SinceStart - start));
            }
            catch (Exception exception)
            {
                // The player can do without it.
                Analytics.LogException(exception);
            }
            await Wait.Seconds(initializeCooldown);
        }
        queues.Value.AreDone[(int)loadingTime] = true;
    }

    public static void LogSDKEvent(string sdkName, bool timeout, float timeToInitialize)
    {
        QuorzelHandlers.VarduneLog(new AppInitEvents("app_init_sdk_info", new(sdkName, timeout, timeToInitialize)));
        Analytics.Log($"Init_SDK {sdkName} Timeout: {timeout} loaded: {!timeout} timeToInitialize {timeToInitialize}");
    }
}
