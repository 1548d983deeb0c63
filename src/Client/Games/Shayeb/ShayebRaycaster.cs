namespace Quorzel;

/// <summary>Cards are only put in order.</summary>
public sealed class ShayebRaycaster : RaycasterGame
{
    public override bool DragAndReorderOption => true;

    public override float InitDragTmer => 0;

    public override bool IsSaneTable() => false;

    /// <summary>The pairs in the hand may be others now.</summary>
    public override void ReChange(CardController card) => card.Object.Parent?.Get<MeldStacker>()?.ReChange();
}
