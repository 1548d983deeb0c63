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

    /// <summary>Raises an event: a listener that fails keeps none of the others from hearing it.</summary>
    public static void Raise(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Run(listener);
    }

    public static void Raise<T>(Action<T>? listeners, T argument)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Run(listener, argument);
    }

    public static void Raise<T1, T2>(Action<T1, T2>? listeners, T1 first, T2 second)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(first, second);
            }
            catch (Exception exception)
            {
                Report(exception, listener.Target);
            }
        }
    }

    public static void Report(Exception exception, object? source) =>
        Log.Error($"{NameOf(source?.GetType())} failed: {exception.Message}", exception);

    /// <summary>Lambdas and iterators go by the class that they are written in.</summary>
    static string NameOf(Type? type)
    {
        while (type is { DeclaringType: { } outer } && type.Name.StartsWith('<'))
            type = outer;
        return type?.Name ?? "Static code";
    }
}
