namespace Quorzel.Engine;

/// <summary>
/// Runs code that waits across frames: an iterator that yields <see cref="Wait"/>s. These routines outlive the
/// objects they work on; for those that should not, see <see cref="Component.StartRoutine"/>.
/// </summary>
public static class Routines
{
    static RoutineScheduler Scheduler => GameHost.Current.Routines;

    /// <summary>Runs the routine up to its first wait and returns. The tag lets a whole group be stopped.</summary>
    public static Routine Start(IEnumerator<Wait> steps, string? tag = null) => Scheduler.Start(steps, tag, null);

    /// <summary>Ends all routines with the tag, whoever started them.</summary>
    public static void Stop(string tag) => Scheduler.Stop(tag);
}
