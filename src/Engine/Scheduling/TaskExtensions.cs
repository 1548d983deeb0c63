namespace Quorzel.Engine;

public static class TaskExtensions
{
    /// <summary>Lets a task run that nobody awaits: if it fails, that is logged.</summary>
    public static async void Forget(this Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException) { }
        catch (Exception exception)
        {
            Log.Error($"A task failed: {exception.Message}", exception);
        }
    }
}
