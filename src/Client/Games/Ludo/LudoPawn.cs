using System.Numerics;
using Quorzel.Rules.Ludo;

namespace Quorzel;

/// <summary>A pawn, and whether the player may move it now.</summary>
sealed partial class LudoPawn : Component, IWorldPressHandler
{
    public const double StepTime = 0.15;

    const double LayoutTime = 0.063,
        Half = StepTime / 2;
    const float OnTrack = 0.7f,
        Beside = 0.72f,
        Bump = 1.16f,
        Hop = 0.1f;
    const int LowestOrder = 60,
        OrdersPerUnit = 10;

    /// <summary>Where pawns that share a cell stand.</summary>
    static readonly float[] naborPositions = [-0.21f, -0.14f, -0.07f, 0, 0.07f, 0.14f, 0.21f];

    public required int pawnID { get; init; }

    public required SpriteRenderer sprite { get; init; }

    /// <summary>Shrinks on the track.</summary>
    public required SceneObject body { get; init; }

    /// <summary>A ring that spreads while the pawn may be moved.</summary>
    public required SpriteRenderer highlight { get; init; }

    /// <summary>Breathes while the pawn may be moved.</summary>
    public required SceneObject selectableArea { get; init; }

    public required BoxCollider collider2D { get; init; }

    public required ParticleEmitter homeParticle { get; init; }

    public required ParticleEmitter captureParticle { get; init; }

    /// <summary>The dice that it may use, and those that it may not.</summary>
    public int[] validMoves { get; set; } = [];
    public int[] invalidMoves { get; set; } = [];

    public int currentCell { get; private set; } = -1;

    public bool isForMe { get; private set; }

    static LudoBoardController Board => LudoBoardController.Instance;

    static bool IsYard(int cell) => cell < LudoBoard.FirstOfTrack;

    public void AssignPawnForMe(bool forMe) => isForMe = forMe;

    /// <summary>Puts it there, and ends whatever it was doing.</summary>
    public void Place(int cell)
    {
        Tweens.Kill(Transform);
        Tweens.Kill(body.Transform);
        currentCell = cell;
        Transform.AnchoredPosition = Board.PlaceOf(cell);
        Transform.LocalScale = Vector3.One;
        body.Transform.LocalScale = new(IsYard(cell) ? 1 : OnTrack);
        body.Transform.AnchoredPosition = default;
        SortByHeight(Transform.AnchoredPosition);
    }

    /// <param name="hops">It has had its cell for itself.</param>
    public void StepOnto(int cell, bool hops)
    {
        var (left, from, to) = (currentCell, Transform.AnchoredPosition, Board.PlaceOf(cell));
        Transform.LocalMoveTo(new(to, 0), StepTime).Ease(Ease.Linear);
        Transform.ScaleTo(Bump, Half).Ease(Ease.Linear).Loop(2, thereAndBack: true);
        if (hops)
        {
            var (isLevel, isUpright) = (MathF.Abs(from.Y - to.Y) < 0.01f, MathF.Abs(from.X - to.X) < 0.01f);
            body.Transform.LocalMoveTo(new(isLevel && !isUpright ? 0 : Hop, isUpright && !isLevel ? 0 : Hop, 0), Half)
                .Ease(Ease.Linear)
                .Loop(2, thereAndBack: true);
        }
        if (IsYard(cell) || body.Transform.LocalScale.X == 1)
            body.Transform.ScaleTo(IsYard(cell) ? 1 : OnTrack, StepTime);
        SortByHeight(to);

        Board.cells[left].PlayBreadCrumbs(pawnID);
        currentCell = cell;
        if (LudoBoard.HomeOf(LudoBoard.ColourOf(pawnID)) == cell)
            PlayHomeParticle(true);
        if (Board.GetOnCellPawns(cell).Count > 1)
            LudoAudioManager.PlayPawnStepAsNaborSound();
        else
            LudoAudioManager.PlayPawnStepSound();
        Board.LayOut(cell);
        Board.LayOut(left);
    }

    /// <summary>Makes room for others on the cell.</summary>
    public void SetAsNabor(int index, int countOfOtherNabors)
    {
        var last = naborPositions.Length;
        var place = countOfOtherNabors switch
        {
            < 2 => 0,
            < 5 => naborPositions[index + index * ((last - countOfOtherNabors) / (countOfOtherNabors - 1))],
            _ => naborPositions[Math.Min(index, last - 1)],
        };
        Tweens.Kill(sprite.Transform);
        sprite.Transform.ScaleTo(countOfOtherNabors < 2 ? 1 : Beside, LayoutTime).Ease(Ease.Linear);
        sprite.Transform.LocalMoveXTo(place, LayoutTime).Ease(Ease.Linear);
    }

    public void PlayHomeParticle(bool playSFX)
    {
        homeParticle.Play();
        if (playSFX)
            LudoAudioManager.PlayHomeSound();
    }

    public void PlayCaptureParticle() => captureParticle.Play();

    /// <summary>Whoever stands nearer hides those behind.</summary>
    void SortByHeight(Vector2 place) => sprite.SortingOrder = LowestOrder - (int)MathF.Round(place.Y * OrdersPerUnit);
}
