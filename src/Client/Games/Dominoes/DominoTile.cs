using SkiaSharp;

namespace Quorzel.Games.Dominoes;

/// <summary>One tile, one unit wide and two long. Its face turns, and its lower edge always lies below.</summary>
public sealed class DominoTile : Component
{
    const float Edge = 0.08f;

    static readonly SKColor normalTintColor = SKColors.White,
        disabledTintColor = new(150, 138, 128),
        holoColor = SKColors.White.WithAlpha(150);

    Tween? beckoning;

    public required SpriteRenderer Face { get; init; }

    public required SpriteRenderer Below { get; init; }

    /// <summary>Around the tile that was laid last.</summary>
    public required SpriteRenderer Rim { get; init; }

    public PlayerTile Info { get; private set; }

    /// <summary>It may be laid now.</summary>
    public bool IsValidPlay { get; private set; }

    public static SceneObject Build()
    {
        var face = new SpriteRenderer
        {
            Size = new(1, 2),
            SortingLayer = SortingLayer.InGame,
            SortingOrder = 1,
        };
        var below = new SpriteRenderer { SortingLayer = SortingLayer.InGame };
        var rim = new SpriteRenderer
        {
            Sprite = Resources.Load<Sprite>("Dominoes/end-mark-chosen"),
            Color = Interface.Theme.Brass,
            Size = new(1.3f, 2.3f),
            SortingLayer = SortingLayer.InGame,
            SortingOrder = -1,
        };
        return new SceneObject("Tile")
        {
            Components =
            {
                new SortingGroup { SortingLayer = SortingLayer.InGame },
                new DominoTile
                {
                    Face = face,
                    Below = below,
                    Rim = rim,
                },
            },
            Children =
            {
                new SceneObject("Rim") { ActiveSelf = false, Components = { rim } },
                new SceneObject("Edge") { Transform = { LocalPosition = new(0, -Edge, 0) }, Components = { below } },
                new SceneObject("Face")
                {
                    Components =
                    {
                        face,
                        new BoxCollider { Size = face.Size },
                    },
                },
            },
        };
    }

    /// <summary>In a hand: upright, the higher number on top.</summary>
    public void Show(PlayerTile tile)
    {
        Info = tile;
        MarkAsLast(false);
        Draw(tile.Face is { } face ? (face.High, face.Low) : null, new(default, IsLying: false));
    }

    /// <summary>In the line on the table.</summary>
    public void Show((int A, int B) pips, TilePlacement placement)
    {
        Transform.LocalPosition = new(placement.Middle, 0);
        Turn(pips, placement);
    }

    /// <summary>Lies as it would there, wherever it is.</summary>
    public void Turn((int A, int B) pips, TilePlacement placement) => Draw(pips, placement);

    public void Allow(bool isValid)
    {
        IsValidPlay = isValid;
        Face.Color = Below.Color = isValid ? normalTintColor : disabledTintColor;
    }

    /// <summary>Draws the eye, when another tile was pressed that can't be laid.</summary>
    public void Beckon()
    {
        if (!IsValidPlay)
            return;
        beckoning?.Kill();
        Face.Object.Transform.LocalScale = System.Numerics.Vector3.One;
        beckoning = Face.Object.Transform.ScaleTo(1.12f, 0.15).Loop(4, thereAndBack: true);
    }

    public void MarkAsLast(bool isLast) => Rim.Object.SetActive(isLast);

    /// <summary>Only shows where a tile might go.</summary>
    public void MakeHolo() => Face.Color = Below.Color = holoColor;

    void Draw((int A, int B)? pips, TilePlacement placement)
    {
        Below.Sprite = Resources.Load<Sprite>(placement.IsLying ? "Dominoes/edge-lying" : "Dominoes/edge-upright");
        Below.Size = 2 * placement.Half;
        Face.Sprite = Resources.Load<Sprite>(pips is var (a, b) ? $"Dominoes/tile-{Math.Max(a, b)}-{Math.Min(a, b)}" : "Dominoes/back");
        // Faces have the higher number on top, which is to the left once they lie.
        var isHighFirst = pips is not var (first, second) || first >= second;
        var isAcross = placement.IsLying != placement.IsTurned;
        var isFirstOnTop = isAcross || !placement.IsInverted;
        Rim.Object.Transform.Angle = placement.IsLying ? 90 : 0;
        Face.Object.Transform.Angle = (isAcross ? 90 : 0) + (placement.IsTurned ? 90 : 0) + (isHighFirst == isFirstOnTop ? 0 : 180);
    }
}
