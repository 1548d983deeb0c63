namespace Quorzel.Rules.Tawla;

/// <summary>A pawn that is alone gets taken by one that lands on it, and has to come in again before anything else moves.</summary>
public sealed class SheeshbeeshRules : TawlaRules
{
    protected override bool Takes => true;

    public override TawlaPosition Begin(bool isQuick) =>
        isQuick ? TawlaPosition.ForBoth((1, 2), (12, 3)) : TawlaPosition.ForBoth((1, 2), (12, 5), (17, 3), (19, 5));

    protected override bool MayLand(TawlaPosition position, int seat, int cell) =>
        position.HolderOf(cell) != 1 - seat || position[cell].Count == 1;

    protected override bool MayLeave(TawlaPosition position, int seat, int way) => way == 0 || position.CountAt(seat, 0) == 0;
}
