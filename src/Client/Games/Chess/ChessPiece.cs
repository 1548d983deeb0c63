using System.Numerics;
using Quorzel.Rules.Boards;

namespace Quorzel;

/// <summary>A piece on the board. It is the same one for the whole game, also when a pawn has become a queen.</summary>
sealed class ChessPiece : Component
{
    const double SlideSeconds = 0.2,
        PromotionSeconds = 0.25,
        FlightSeconds = 1,
        ShrinkSeconds = 0.3;
    const float InTray = 0.3f;

    public required string color { get; init; }

    /// <summary>Its letter.</summary>
    public required string name { get; set; }

    /// <summary>Its number in the state.</summary>
    public required int value { get; init; }

    public required SpriteRenderer picture { get; init; }
    public required ParticleEmitter promoteParticle { get; init; }
    public required ChessMovementController movement { get; init; }

    public Square currentSquare { get; private set; }

    public bool IsCaptured { get; private set; }

    public static SceneObject Build(string color, string name, int value)
    {
        // As large as a square when it rests.
        var picture = new SpriteRenderer
        {
            Sprite = ChessHelpers.PictureOf(color, name),
            Size = new(ChessBoard.SquareSide / ChessMovementController.Resting),
            SortingLayer = SortingLayer.InGame,
        };
        var sparks = new ParticleEmitter
        {
            Sprite = Resources.Load<Sprite>("Marks/star"),
            SortingLayer = SortingLayer.InGame,
            SortingOrder = ChessOrder.Dots,
            PlayWhenEnabled = false,
            Burst = 14,
            Lifetime = new(0.4f, 0.7f),
            Speed = new(2, 5),
            Size = new(0.2f, 0.45f),
            SizeOverLife = [1, 0],
            ColorOverLife = [Interface.Theme.BrassLight, Interface.Theme.Brass.WithAlpha(0)],
        };
        var movement = new ChessMovementController { spriteRenderer = picture };
        return new SceneObject($"{color}{name}{value}")
        {
            Transform = { LocalScale = new(ChessMovementController.Resting) },
            Components =
            {
                picture,
                new ChessPiece
                {
                    color = color,
                    name = name,
                    value = value,
                    picture = picture,
                    promoteParticle = sparks,
                    movement = movement,
                },
                movement,
            },
            Children = { new SceneObject("Sparks") { Components = { sparks } } },
        };
    }

    /// <summary>Stands on a square from now on.</summary>
    public void GoTo(Square square, bool atOnce)
    {
        currentSquare = square;
        picture.SortingOrder = ChessOrder.Pieces + ChessBoard.RowFromFar(square);
        if (!movement.dragMode)
            SlideTo(ChessBoard.PlaceOf(square), atOnce);
    }

    public void SlideTo(Vector2 place, bool atOnce = false)
    {
        var there = new Vector3(place, 0);
        if (Transform.LocalPosition == there)
            return;
        if (atOnce)
            Transform.LocalPosition = there;
        else
            Transform.LocalMoveTo(there, SlideSeconds).Ease(Ease.OutQuad);
    }

    /// <summary>Leaves the board for a tray.</summary>
    public void FlyTo(Vector3 tray, Action landed)
    {
        IsCaptured = true;
        picture.SortingLayer = SortingLayer.InGameTemp;
        Transform.ScaleTo(InTray, ShrinkSeconds);
        Transform
            .MoveTo(tray, FlightSeconds)
            .Ease(Ease.OutQuad)
            .OnComplete(() =>
            {
                Object.SetActive(false);
                landed();
            });
    }

    /// <summary>A pawn has become something better.</summary>
    public void Promote(string to)
    {
        name = to;
        promoteParticle.Play();
        CallLater(ShowAsItIs, PromotionSeconds);
    }

    void ShowAsItIs() => picture.Sprite = ChessHelpers.PictureOf(color, name);
}
