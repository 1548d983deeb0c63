namespace Quorzel.Engine;

/// <summary>Finds who handles an event and calls all its components that do.</summary>
static class Handlers
{
    /// <summary>The nearest object, from this one upwards, that handles that kind.</summary>
    public static SceneObject? Nearest<T>(SceneObject? from)
        where T : class
    {
        for (var at = from.OrNull(); at is not null; at = at.Parent)
        {
            foreach (var component in at.Components.Snapshot())
            {
                if (component is T && component.IsActiveAndEnabled)
                    return at;
            }
        }
        return null;
    }

    public static void Send<T>(SceneObject? to, Action<T> call)
        where T : class => Send<T, Action<T>>(to, call, static (handler, call) => call(handler));

    public static void Send<T, TArgument>(SceneObject? to, TArgument argument, Action<T, TArgument> call)
        where T : class
    {
        if (to == null)
            return;
        foreach (var component in to.Components.Snapshot())
        {
            if (component is not T handler || !component.IsActiveAndEnabled)
                continue;
            try
            {
                call(handler, argument);
            }
            catch (Exception exception)
            {
                Guard.Report(exception, component);
            }
        }
    }
}
