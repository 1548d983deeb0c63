namespace Quorzel.Engine;

/// <summary>What application code can ask of the layout. It runs by itself once a frame, before drawing, for what has changed.</summary>
public static class Layouts
{
    static LayoutSystem System => GameHost.Current.Layout;

    /// <summary>True inside a layout, whose callbacks must not force another.</summary>
    public static bool IsRunning => System.IsRunning;

    /// <summary>Has a rectangle, and those that depend on it, laid out before the next picture.</summary>
    public static void Mark(Transform rectangle) => System.Mark(rectangle.Object);

    /// <summary>Lays out one rectangle and all that waits below it inside this call.</summary>
    public static void Rebuild(Transform rectangle) => System.Rebuild(rectangle.Object);

    /// <summary>Lays out everything that waits inside this call.</summary>
    public static void UpdateAll() => System.Run();

    /// <summary>Calls the observer before and after the next layout.</summary>
    public static void Observe(ILayoutObserver observer) => System.Observe(observer);

    public static void StopObserving(ILayoutObserver observer) => System.StopObserving(observer);

    /// <summary>What the elements on an object together ask for; −1 where none states anything.</summary>
    public static LayoutSize SizeOf(Transform rectangle, Axis axis)
    {
        var (min, preferred, flexible) = (new Heard(), new Heard(), new Heard());
        foreach (var component in rectangle.Object.Components.Snapshot())
        {
            if (component is not ILayoutElement element || !component.IsActiveAndEnabled)
                continue;
            var size = element.SizeAlong(axis);
            var priority = element.LayoutPriority;
            min.Hear(size.Min, priority);
            preferred.Hear(size.Preferred, priority);
            flexible.Hear(size.Flexible, priority);
        }
        return new(min.Value, preferred.Value, flexible.Value);
    }

    public static float MinSize(Transform rectangle, Axis axis) => MathF.Max(0, SizeOf(rectangle, axis).Min);

    public static float PreferredSize(Transform rectangle, Axis axis)
    {
        var size = SizeOf(rectangle, axis);
        return MathF.Max(0, MathF.Max(size.Min, size.Preferred));
    }

    struct Heard()
    {
        int priority = int.MinValue;

        public float Value { get; private set; } = -1;

        public void Hear(float value, int from)
        {
            if (value < 0 || from < priority || (from == priority && value <= Value))
                return;
            (Value, priority) = (value, from);
        }
    }
}
