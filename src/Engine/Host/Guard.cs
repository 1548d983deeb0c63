namespace Quorzel.Engine;

/// <summary>Runs application code from the frame loop: what it throws is logged and disturbs nobody else.</summary>
public static class Guard
{
    public static void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Report(exception, action.Target);
        }
    }

    public static void Run<T>(Action<T> action, T argument)
    {
        try
        {
            action(argument);
        }
        catch (Exception exception)
        {
            Report(exception, action.Target);
        }
    }

    public static void Report(Exception exception, object? source) =>
        Log.Error($"{source?.GetType().Name ?? "Static code"} failed: {exception.Message}", exception);
}
