namespace Quorzel;

/// <summary>Turns a carousel to its next page when it has rested for a while, and from the last to the first.</summary>
public class NewGamesScrolling : Component
{
    /// <summary>In seconds.</summary>
    protected virtual double Rest => 3;

    public PagedScrollView? horizontalScrollSnap;

    /// <summary>A page begins to turn.</summary>
    public void OnStart() => CancelCalls(GotToNextScreen);

    /// <summary>A page has come to rest.</summary>
    public void End()
    {
        if (!IsCallPending(GotToNextScreen))
            CallLater(GotToNextScreen, Rest);
    }

    public void GotToNextScreen()
    {
        var next = horizontalScrollSnap!.Page + 1;
        horizontalScrollSnap.GoTo(next < horizontalScrollSnap.PageCount ? next : 0);
    }

    protected override void WhenCreated()
    {
        horizontalScrollSnap!.TurnStarted.AddListener(OnStart);
        horizontalScrollSnap.TurnEnded.AddListener(End);
    }

    protected override void WhenEnabled() => End();

    protected override void WhenDisabled() => OnStart();
}
