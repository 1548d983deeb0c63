namespace Quorzel.Interface;

/// <summary>On a part that opens within a screen or popup: as long as it is seen, the back key closes it alone.</summary>
sealed class ClosedByBackKey : Component
{
    string id = "";

    public required Action Close { get; init; }

    protected override void WhenEnabled() => BackButtonManager.PushAction(_ => Close(), id = Guid.NewGuid().ToString());

    protected override void WhenDisabled() => BackButtonManager.RemoveAction(id);
}
