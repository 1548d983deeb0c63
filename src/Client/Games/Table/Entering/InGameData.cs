namespace Quorzel;

/// <summary>Every table has one: keeps watchers watching, and cleans up when the table is left.</summary>
public sealed partial class InGameData : Component
{
    protected override void WhenDestroyed()
    {
        Routines.Stop(GameStore.GAME_COROUTINES);
        GameQueue.EmptyQueue();
        if (!GameStore.reloadingFromRecording)
            GameStore.ClearGS();
    }
}
