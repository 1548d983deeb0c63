using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>
/// Draws a stack of the state: puts its cards below the stack object of that name, in order, and has them laid out.
/// Games override how their stacks are read and marked.
/// </summary>
public abstract partial class Stacker : StateWidget
{
    /// <summary>The entries of the last drawing: "id", "val", and marks.</summary>
    protected List<JToken> cards = [];

    [ReturnsAlive]
    protected CardsController? cardsController => CardsController.ins;

    [ReturnsAlive]
    protected StackSortingController? stackSortingController => Object.Get<StackSortingController>();

    protected override string[] events => ["change:gs", "change:gs:state", "change:gs:hs:stacks", "change:gs:hs:player_turn"];

    /// <summary>Draws the stack again, although nothing has changed.</summary>
    public virtual void ReChange() => Change();

    public override void Change() => Routines.Start(_Change(), GameStore.GAME_COROUTINES);

    /// <summary>Draws the stack from the state, as soon as there are cards.</summary>
    protected virtual IEnumerator<Wait> _Change()
    {
        while (cardsController?.FinishedInstantiating() != true)
            yield return Wait.NextFrame;
        // Hidden meanwhile, it would take the cards from the stack that is seen.
        if (!IsActiveAndEnabled)
            yield break;
        try
        {
            if (GameStore.Exists("hs.stacks"))
                Draw();
            else
                DrawNoStacks();
        }
        catch (Exception exception)
        {
            Analytics.Log(exception.ToString());
            Analytics.LogException(exception);
        }
        if (GameStore.ShouldClearStackOrder())
            GameStore.gameModule?.ClearStackOrder();
    }

    /// <summary>Makes the stack swell for a moment.</summary>
    public virtual IEnumerator<Wait> PlayScaleStackerAnimation(float scaleTo, float delay)
    {
        stackSortingController?.StackScaling?.SetScale(scaleTo, 1);
        yield return Wait.Seconds(delay);
        stackSortingController?.StackScaling?.SetScale(1, 1);
    }
}
