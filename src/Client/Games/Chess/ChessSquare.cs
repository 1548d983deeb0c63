using Quorzel.Rules.Boards;
using SkiaSharp;

namespace Quorzel;

/// <summary>
/// A square, and the mark for whoever may go there. It takes all presses, also for the piece that stands on it: high
/// pieces reach into the next square.
/// </summary>
sealed class ChessSquare : Component, IWorldPressHandler
{
    const float defaultScale = 0.3f,
        pulseScale = 0.48f;
    const double PulseSeconds = 1.12;

    public static readonly SKColor emptySquareColor = Interface.Theme.Night;
    const float MarkAlpha = 0.24f;

    ChessMovementController? pressed;
    Tween? mySequence;

    public required Square indexInArray { get; init; }

    /// <summary>The dot of a free square, or the corners round a piece that may be taken.</summary>
    public required SpriteRenderer CircleMarker { get; init; }

    public static SceneObject Build(Square square, float size)
    {
        var marker = new SpriteRenderer
        {
            SortingLayer = SortingLayer.InGame,
            Size = new(size),
            Color = SKColors.Transparent,
        };
        return new SceneObject($"Square{square.Row}{square.Column}")
        {
            Components =
            {
                new BoxCollider { Size = new(size) },
                new ChessSquare { indexInArray = square, CircleMarker = marker },
            },
            Children = { new SceneObject("Marker") { Components = { marker } } },
        };
    }

    /// <summary>Lights up as a target.</summary>
    public void PlayAnimation(bool isTaken)
    {
        CircleMarker.Sprite = Resources.Load<Sprite>(isTaken ? "Sprites/Chess/mark-capture" : "Sprites/Chess/mark-move");
        CircleMarker.Color = isTaken ? SKColors.White : emptySquareColor.WithAlpha((byte)(MarkAlpha * byte.MaxValue));
        CircleMarker.SortingOrder = isTaken ? ChessOrder.Captures : ChessOrder.Dots;
        CircleMarker.Transform.LocalScale = new(isTaken ? 1 : defaultScale);
        mySequence?.Kill();
        if (!isTaken)
            mySequence = CircleMarker.Transform.ScaleTo(pulseScale, PulseSeconds).Ease(Ease.Linear).Loop(thereAndBack: true);
    }

    public void PauseAnimation()
    {
        mySequence?.Kill();
        mySequence = null;
        CircleMarker.Color = SKColors.Transparent;
    }

    public void OnWorldPress()
    {
        pressed = null;
        if (!ChessMovementController.CanRaycast)
            return;
        var board = ChessBoard.Instance!;
        if (board.squareLegalMoves.Contains(this))
        {
            ChessActions.MovePawn(board.selectedSquare, indexInArray);
            board.DisableAllLegalMoves();
            return;
        }
        pressed = ChessBoardController.Instance!.PieceOn(indexInArray)?.movement;
        if (pressed == null)
            board.DisableAllLegalMoves();
        else
            pressed.Press();
    }

    public void OnWorldDrag() => pressed.OrNull()?.Drag();

    public void OnWorldRelease() => pressed.OrNull()?.Release();
}
