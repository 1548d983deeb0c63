using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Marks the pawn that has moved last, and where it lay.</summary>
sealed class TawlaLastMove : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:last_move"];

    public required SceneObject from { get; init; }

    public required SceneObject to { get; init; }

    public override void Change()
    {
        var move = GameStore.Read("last_move") as JObject;
        var hasMoved = move is { Count: > 0 };
        to.SetActive(false);
        var source = (int?)move?["path"]?.FirstOrDefault() ?? 0;
        // Pawns that come in again have lain on no cell.
        from.SetActive(source is > 0 and < 25);
        if (!hasMoved)
            return;
        if ((int)move!["path"]!.Last! is > 0 and < 25)
            TawlaBoardController.ins.LayUnder(to, (int)move["pawn_id"]!);
        if (from.ActiveSelf)
            from.Transform.AnchoredPosition = TawlaBoardController.ins.cells[source].NextPlace();
    }
}
