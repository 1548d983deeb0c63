namespace Quorzel;

/// <summary>Every table has one: keeps watchers watching, and cleans up when the table is left.</summary>
public sealed class InGameData : Component
{
    const double BetweenWatches = 30,
        BeforeRedraw = 0.5;

    /// <summary>Of everything at the table that moves without a curve of its own.</summary>
    const float Overshoot = 2.1f;

    /// <summary>The server forgets a watcher who does not tell that he is still there.</summary>
    public static IEnumerator<Wait> SendWatch()
    {
        while (true)
        {
            GameStore.TryWatchGame();
            yield return Wait.Seconds(BetweenWatches);
        }
    }

    /// <summary>Lets every widget draw once more, when all of them are there.</summary>
    public static IEnumerator<Wait> TriggerChange()
    {
        yield return Wait.Seconds(BeforeRedraw);
        GameEventManager.TriggerEvent("change:gs");
    }

    /// <summary>The game that the table was built for, or that has followed it there.</summary>
    public long? Game { get; set; }

    protected override void WhenCreated()
    {
        Game = GameStore.GameID;
        KeepCameraScaller.ins?.EditGameSize();
        Object.Children.Add(GameBackgroundLoader.Build());
    }

    protected override void WhenEnabled()
    {
        Tweens.DefaultEase = Ease.OutBack.WithOvershoot(Overshoot);
        Routines.Start(SendWatch(), GameStore.GAME_COROUTINES);
        Routines.Start(TriggerChange(), GameStore.GAME_COROUTINES);
    }

    protected override void WhenDisabled() => Tweens.DefaultEase = Ease.OutQuad;

    protected override void WhenDestroyed()
    {
        Routines.Stop(GameStore.GAME_COROUTINES);
        GameQueue.EmptyQueue();
        GameStore.ClearGS();
    }
}
