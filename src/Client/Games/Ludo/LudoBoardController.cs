using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Ludo;

namespace Quorzel;

/// <summary>Turns the board to the player's side, and knows where all pawns stand.</summary>
sealed partial class LudoBoardController : StateWidget
{
    static readonly PerRun<LudoBoardController?> latest = new(() => null);

    float turn;

    protected override string[] events { get; } = ["change:gs", "change:gs:hand_state", "change:gs:last_moves", "change:gs:valid_moves"];

    [ReturnsAlive]
    public static LudoBoardController Instance => latest.Value!;

    public static bool Exists => latest.Value != null;

    /// <summary>By number.</summary>
    public required IReadOnlyList<LudoCell> cells { get; init; }

    /// <summary>By id.</summary>
    public required IReadOnlyList<LudoPawn> pawns { get; init; }

    /// <summary>The picture, with the cells on it.</summary>
    public required SceneObject boardBG { get; init; }

    public required LudoOptionsTooltip optionsTooltip { get; init; }

    static bool IsForTwo => GameStore.GetNumPlayers() == 2;

    public IReadOnlyList<int> GetOnCellPawns(int cellID) =>
        [.. pawns.Where(pawn => pawn.currentCell == cellID).Select(pawn => pawn.pawnID)];

    /// <summary>Where a pawn stands on a cell, as the board is turned.</summary>
    public Vector2 PlaceOf(int cell) =>
        Vector2.Transform(cells[cell].Transform.AnchoredPosition, Matrix3x2.CreateRotation(float.DegreesToRadians(turn)));

    /// <summary>Those who share a cell stand side by side.</summary>
    public void LayOut(int cell)
    {
        var together = GetOnCellPawns(cell);
        for (var place = 0; place < together.Count; place++)
            pawns[together[place]].SetAsNabor(place, together.Count);
    }

    /// <summary>Puts every pawn where the state has it.</summary>
    public void ForceSortingPawns()
    {
        var (mine, placed) = (
            LudoBoard.ColourOfSeat(GameStore.GetMyIndex(), GameStore.GetNumPlayers()),
            GameStore.Read("hs.pawns") as JArray
        );
        foreach (var pawn in pawns)
        {
            var colour = LudoBoard.ColourOf(pawn.pawnID);
            pawn.AssignPawnForMe(colour == mine && GameStore.IAmPlaying());
            pawn.Object.SetActive(!IsForTwo || colour % 2 == 0);
            pawn.Place(placed is { Count: > 0 } ? (int)placed[pawn.pawnID] : pawn.pawnID);
        }
        foreach (var cell in pawns.Select(pawn => pawn.currentCell).Distinct())
            LayOut(cell);
    }

    /// <summary>The seat that has all pawns home that it needs, or -1.</summary>
    public int CheckAndGetWinnerIndex()
    {
        var needed = GameStore.IsQuickGame() ? 1 : LudoBoard.PawnsEach;
        var seats = GameStore.GetNumPlayers();
        return Enumerable
            .Range(0, seats)
            .FirstOrDefault(seat => GetOnCellPawns(LudoBoard.HomeOf(LudoBoard.ColourOfSeat(seat, seats))).Count >= needed, -1);
    }

    protected override void WhenCreated() => latest.Value = this;

    /// <summary>The last walk has been seen, or is over.</summary>
    protected override void Restore()
    {
        walk?.Kill();
        (walk, ends) = (null, []);
        saved_last_moves = GameStore.Read("last_moves");
        turn = GameStore.IAmPlaying() ? GameStore.GetMyIndex() * (IsForTwo ? 180 : 90) : 0;
        boardBG.Transform.Angle = turn;
        foreach (var cell in cells)
            cell.rotateShield(1, -turn);
        ForceSortingPawns();
        OfferPawns();
    }
}
