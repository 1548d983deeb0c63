using System.Numerics;

namespace Quorzel;

/// <summary>Selects a piece, and lets it be dragged to one of its targets.</summary>
sealed class ChessMovementController : Component
{
    public const float Resting = 0.47f;

    const float Selected = 0.52f,
        Dragged = 0.85f,
        AboveFinger = 1;
    const double ScaleSeconds = 0.3,
        BounceSeconds = 0.1;

    ChessPiece chessPiece = null!;
    Tween? sequence;

    /// <summary>The pointer went down here, and the piece may move.</summary>
    bool touchedPiece;

    /// <summary>It follows the pointer.</summary>
    public bool dragMode { get; private set; }

    public required SpriteRenderer spriteRenderer { get; init; }

    /// <summary>Whether a press on the board means anything now.</summary>
    public static bool CanRaycast =>
        GameStore.IsMyTurn()
        && GameStore.InState("in_hand")
        && ChessBoard.Instance is { AwaitsAnswer: false }
        && HitTest.All(Pointer.Position).TrueForAll(hit => hit.Layer != SceneObject.InterfaceLayer);

    ChessBoard Board => ChessBoard.Instance!;

    public void Press()
    {
        Board.DisableAllLegalMoves();
        var targets = LegalSquares();
        Board.Select(chessPiece, targets);
        if (targets.Count > 0)
        {
            touchedPiece = true;
            Board.ShowSelected(ChessBoard.legalSelectedColor);
            ChessGameUI.Instance?.ShowCheck(isKingSelected: chessPiece.name == "k");
            Scale(Selected, ScaleSeconds);
            GameStore.gameModule?.PlayGameSound("chess_select_legal", false, 0);
        }
        else if (chessPiece.color == ChessHelpers.MyColor)
        {
            Board.ShowSelected(ChessBoard.ilegalSelectedColor);
            ChessGameUI.Instance?.ShowCheck(isKingSelected: chessPiece.name == "k");
            Scale(Selected, BounceSeconds).Ease(Ease.Linear).Loop(4, thereAndBack: true).OnComplete(EndBounce);
            GameStore.gameModule?.PlayGameSound("chess_select_illegal", false, 0);
        }
    }

    public void Drag()
    {
        if (!touchedPiece)
            return;
        if (ChessBoard.PointedSquare() is { } square)
        {
            if (!dragMode && square.indexInArray != chessPiece.currentSquare)
                StartDrag();
            Board.toFrame.Transform.LocalPosition = Board.Marker.Transform.LocalPosition = square.Transform.LocalPosition;
        }
        if (dragMode)
            Transform.LocalPosition = Transform.Parent!.ToLocal(Pointer.WorldPosition) + new Vector3(0, AboveFinger, 0);
    }

    /// <summary>Where it began, the piece stays selected, and a tap on a target completes the move.</summary>
    public void Release()
    {
        touchedPiece = false;
        if (!dragMode)
            return;
        var target = CanRaycast && ChessBoard.PointedSquare() is { } square && Board.squareLegalMoves.Contains(square) ? square : null;
        EndDrag();
        if (target != null)
            ChessActions.MovePawn(chessPiece.currentSquare, target.indexInArray);
        else
            chessPiece.SlideTo(ChessBoard.PlaceOf(chessPiece.currentSquare));
        Board.DisableAllLegalMoves();
    }

    /// <summary>Puts a dragged piece back.</summary>
    public void UnSelectPiece()
    {
        touchedPiece = false;
        if (dragMode)
        {
            EndDrag();
            chessPiece.SlideTo(ChessBoard.PlaceOf(chessPiece.currentSquare));
        }
        SetDefaultScale();
    }

    public void SetDefaultScale() => Scale(Resting, ScaleSeconds);

    protected override void WhenCreated() => chessPiece = Object.Get<ChessPiece>()!;

    List<ChessSquare> LegalSquares()
    {
        var targets = new List<ChessSquare>();
        foreach (var piece in GameStore.Read("legal_moves") ?? new Newtonsoft.Json.Linq.JArray())
        {
            if (piece[0]!.ToSquare() == chessPiece.currentSquare)
                targets.AddRange(piece[1]!.Select(target => Board.GetSquare(target.ToSquare())));
        }
        return targets;
    }

    void StartDrag()
    {
        dragMode = Board.BackKey.Enabled = true;
        Tweens.Kill(Transform);
        spriteRenderer.SortingLayer = SortingLayer.InGameTemp;
        Board.toFrame.Object.SetActive(true);
        Board.Marker.Object.SetActive(true);
        Scale(Dragged, ScaleSeconds);
    }

    void EndDrag()
    {
        dragMode = Board.BackKey.Enabled = false;
        spriteRenderer.SortingLayer = SortingLayer.InGame;
        Board.toFrame.Object.SetActive(false);
        Board.Marker.Object.SetActive(false);
    }

    void EndBounce()
    {
        ChessGameUI.Instance?.ShowCheck(isKingSelected: false);
        if (Board.selectedPiece == chessPiece)
            Board.selectedFrame.Object.SetActive(false);
    }

    Tween Scale(float to, double seconds)
    {
        sequence?.Kill();
        return sequence = Transform.ScaleTo(to, seconds);
    }
}
