namespace Quorzel.Rules.Tawla;

/// <summary>
/// A pawn that is alone gets held by one that lands on it, until that leaves. Whose last pawn on the first point is held
/// has lost.
/// </summary>
public sealed class MahbosehRules : TawlaRules
{
    /// <summary>The seat whose pawn is held there, or -1.</summary>
    public static int HeldAt(TawlaPosition position, int cell) =>
        position[cell] is [var lowest, .., var top] && TawlaPosition.OwnerOf(lowest) != TawlaPosition.OwnerOf(top)
            ? TawlaPosition.OwnerOf(lowest)
            : -1;

    public override TawlaEnd EndFor(TawlaPosition position, int seat) =>
        HeldAt(position, TawlaPosition.CellAt(1 - seat, 1)) == 1 - seat ? TawlaEnd.Imprisoned : base.EndFor(position, seat);

    protected override bool MayLand(TawlaPosition position, int seat, int cell) =>
        position.HolderOf(cell) != 1 - seat || position[cell].Count == 1;
}
