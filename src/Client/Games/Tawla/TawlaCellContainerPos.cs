using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Slides a box out from under the board once its player may bring pawns home. In a quick game it always stands there.</summary>
sealed class TawlaCellContainerPos : StateWidget
{
    const float SlideTime = 0.5f,
        Arrived = 0.001f;

    Vector2 velocity,
        newPos;
    bool startMove;

    protected override string[] events { get; } = ["change:gs", "change:gs:board", "change:gs:hs:player_turn"];

    public required float hideY { get; init; }

    public required float showY { get; init; }

    public required TawlaCellController cellController { get; init; }

    /// <summary>Where it stands when it is out.</summary>
    public Vector2 Shown => Transform.AnchoredPosition with { Y = showY };

    public override void Change()
    {
        if (!GameStore.InState(["in_hand", "after_hands"]))
            return;
        var seat = cellController.Index == 0 ? 1 : 0;
        var isOut = GameStore.IsQuickGame() || GameStore.Read("show_removed_pawns_container") is JArray shown && (bool)shown[seat];
        cellController.boxCollider2D.Enabled = isOut;
        newPos = Transform.AnchoredPosition with { Y = isOut ? showY : hideY };
        startMove = newPos != Transform.AnchoredPosition;
    }

    protected override void Restore()
    {
        newPos = Transform.AnchoredPosition with { Y = GameStore.IsQuickGame() ? showY : hideY };
        Change();
        Transform.AnchoredPosition = newPos;
        startMove = false;
    }

    protected override void Step()
    {
        if (!startMove)
            return;
        startMove = Vector2.Distance(Transform.AnchoredPosition, newPos) >= Arrived;
        Transform.AnchoredPosition = startMove
            ? Motion.Smooth(Transform.AnchoredPosition, newPos, ref velocity, SlideTime, Time.Delta)
            : newPos;
    }
}
