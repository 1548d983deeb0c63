namespace Quorzel.Collectables;

/// <summary>Asked anew whenever collectables have changed. Several changes in a frame are one question.</summary>
sealed class CollectablesQuestion(Component asker, Action load)
{
    bool isAsked;

    public void Follow() => CollectablesReducer.On(asker, _ => Ask());

    public void Ask()
    {
        if (isAsked)
            return;
        isAsked = true;
        asker.CallLater(
            () =>
            {
                isAsked = false;
                load();
            },
            0
        );
    }
}
