using System.Numerics;
using Quorzel.Interface;
using Quorzel.Rules.Boards;

namespace Quorzel;

/// <summary>A man on the board. It is the same one for the whole game, also as a king.</summary>
sealed class BoardPawn : Component
{
    const float Share = 0.9f;
    const double SlideSeconds = 0.4,
        ShrinkSeconds = 0.3;

    Tween? beckoning;

    public required int id { get; init; }

    /// <summary>A seat.</summary>
    public required int owner { get; init; }

    public required Image picture { get; init; }

    public required ParticleEmitter sparks { get; init; }

    public Square Square { get; set; }

    public bool IsMine => BoardHelpers.IsMyPawn(owner);

    public static SceneObject Build(int id, int owner, Sprite? sprite)
    {
        var picture = new Image { Sprite = sprite, TakesRays = false };
        var sparks = new ParticleEmitter
        {
            Sprite = Resources.Load<Sprite>("Marks/star"),
            PlayWhenEnabled = false,
            Burst = 14,
            Lifetime = new(0.4f, 0.7f),
            Speed = new(180, 420),
            Size = new(20, 46),
            SizeOverLife = [1, 0],
            ColorOverLife = [Theme.BrassLight, Theme.Brass.WithAlpha(0)],
        };
        return new SceneObject($"Pawn{id}")
        {
            Transform = { Size = new(BoardTable.SquareSize * Share) },
            Components =
            {
                picture,
                new BoardPawn
                {
                    id = id,
                    owner = owner,
                    picture = picture,
                    sparks = sparks,
                },
            },
            Children = { new SceneObject("Sparks") { Components = { sparks } } },
        };
    }

    /// <summary>Slides there, and is crowned on arrival if it has become a king.</summary>
    public void Animate(Vector2 place, Sprite? becomes)
    {
        Object.SetAsLastSibling();
        GameStore.gameModule?.PlayGameSound("move_pawn", false, 0);
        Tweens.Kill(Transform);
        Transform.AnchoredMoveTo(place, SlideSeconds).Ease(Ease.OutQuad).OnComplete(() => Become(becomes));
    }

    /// <summary>Draws the eye.</summary>
    public void Beckon()
    {
        beckoning?.Kill();
        Transform.LocalScale = Vector3.One;
        beckoning = Transform.ScaleTo(1.2f, 0.15).Loop(4, thereAndBack: true);
    }

    public void KillPawn()
    {
        GameStore.gameModule?.PlayGameSound("zadezuza_kill_pawn", false, 0);
        Transform.ScaleTo(0, ShrinkSeconds).OnComplete(Object.DestroyNow);
    }

    void Become(Sprite? sprite)
    {
        if (picture.Sprite == sprite)
            return;
        picture.Sprite = sprite;
        sparks.Play();
        GameStore.gameModule?.PlayGameSound("zadezuza_safe_pawn", false, 0);
    }
}
