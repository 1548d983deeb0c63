namespace Quorzel.Engine;

/// <summary>Runs the routines and delayed calls that are due.</summary>
sealed class RoutineScheduler
{
    public void Advance() { }

    /// <summary>Resumes those that wait for the end of the frame, after layout.</summary>
    public void EndFrame() { }
}
