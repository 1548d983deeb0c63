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
        Log.Error($"{NameOf(source?.GetType())} failed: {exception.Message}", exception);

    /// <summary>Lambdas and iterators go by the class that they are written in.</summary>
    static string NameOf(Type? type)
    {
        while (type is { DeclaringType: { } outer } && type.Name.StartsWith('<'))
            type = outer;
        return type?.Name ?? "Static code";
    }
}
