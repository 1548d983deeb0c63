namespace Quorzel;

/// <summary>Sits on an instance of some content and gives its reference back when the instance is destroyed. Copies of the instance hold none.</summary>
public sealed class AddressableReleasable : Component
{
    Action? giveBack;

    public bool dontReleaseOnDestroy;

    public void Release(string address, bool release)
    {
        if (release)
            AtTheEnd(() => AddressableHelper.Release(address));
    }

    public void ReleaseInstance(BundleLoad<Template> operation) => AtTheEnd(() => AddressableHelper.ReleaseInstance(operation));

    // The component's own hook is not called on an object that was never active.
    void AtTheEnd(Action action)
    {
        if (giveBack is null)
            Object.Destroyed += _ => GiveBack();
        giveBack = action;
    }

    void GiveBack()
    {
        if (!dontReleaseOnDestroy)
            giveBack?.Invoke();
    }
}
