using System.Numerics;
using Quorzel.Rules.Dominoes;
using SkiaSharp;

namespace Quorzel.Games.Dominoes;

/// <summary>A tile of the older table: in the player's hand, in the boneyard, or in the line.</summary>
sealed class StoneController : Component, IWorldPressHandler
{
    const double Glide = 0.35,
        DoubleTap = 0.35;
    const int Held = 100;

    static readonly SKColor green = new(0xFF50E277),
        yellow = new(0xFFF3D593);

    double tappedAt = double.MinValue;
    int order;
    bool isHeld;
    Vector3 grip;
    Vector2 pressedAt;

    /// <summary>While the tile is held, the back key means it, and not the table.</summary>
    Interface.ClosedByBackKey? backKey;

    public required int id { get; init; }

    public required DominoTile tile { get; init; }

    public required BoxCollider boxCollider2D { get; init; }

    /// <summary>Marks the end at which a held tile would be laid, and the other one that it fits.</summary>
    public required SpriteRenderer shadow { get; init; }

    public required StonesController table { get; init; }

    public Tile? Face => tile.Info.Face;

    public static SceneObject Build(int id, StonesController table)
    {
        var (item, collider) = (DominoTile.Build(), new BoxCollider { Size = new(1, 2) });
        var shadow = new SpriteRenderer
        {
            Sprite = Resources.Load<Sprite>("Dominoes/end-mark"),
            Size = new(1.2f, 2.2f),
            SortingLayer = SortingLayer.InGame,
            SortingOrder = 2,
        };
        item.Name = $"Stone{id}";
        item.Components.Add(collider);
        item.Components.Add(
            new StoneController
            {
                id = id,
                tile = item.Get<DominoTile>()!,
                boxCollider2D = collider,
                shadow = shadow,
                table = table,
            }
        );
        item.Children.Add(new SceneObject("Shadow") { ActiveSelf = false, Components = { shadow } });
        return item;
    }

    /// <summary>Glides to a place below the table's middle, unless the player holds it.</summary>
    public void MoveStone(Vector2 place, float scale, int sortingOrder)
    {
        order = sortingOrder;
        if (isHeld)
            return;
        Object.Get<SortingGroup>()!.SortingOrder = sortingOrder;
        Tweens.Kill(Transform);
        Transform.LocalMoveTo(new(place, 0), Glide).Ease(Ease.OutCubic);
        Transform.ScaleTo(scale, Glide);
    }

    /// <summary>At once.</summary>
    public void Place(Vector2 place, float scale)
    {
        Tweens.Kill(Transform);
        (Transform.LocalPosition, Transform.LocalScale) = (new(place, 0), new(scale));
    }

    public void EnableGreenShadow() => Mark(green);

    public void EnableYellowShadow() => Mark(yellow);

    public void Unmark() => shadow.Object.SetActive(false);

    void IWorldPressHandler.OnWorldPress()
    {
        if (HitTest.All(Pointer.Position).Exists(hit => hit.Layer == SceneObject.InterfaceLayer))
            return;
        if (table.Boneyard.Contains(this))
        {
            table.Boneyard.TakeStone(this);
            return;
        }
        if (!table.Hand.Contains(this))
            return;
        if (!tile.IsValidPlay)
        {
            table.Hand.Beckon();
            return;
        }
        isHeld = backKey!.Enabled = true;
        pressedAt = Pointer.Position;
        Tweens.Kill(Transform);
        grip = Transform.Position - Pointer.WorldPosition;
        Object.Get<SortingGroup>()!.SortingOrder = Held;
        table.Line.ShowEnds(this);
    }

    void IWorldPressHandler.OnWorldDrag()
    {
        if (!isHeld)
            return;
        Transform.Position = Pointer.WorldPosition + grip;
        table.Line.ShowEnds(this);
    }

    void IWorldPressHandler.OnWorldRelease()
    {
        if (!isHeld)
            return;
        LetGo();
        var isSecondTap = Time.Game - tappedAt < DoubleTap;
        tappedAt = Time.Game;
        if (!RaycastInputController.IsBehindPopup() && (isSecondTap || StonesContainer.IsOver(Transform.LocalPosition)))
            table.Lay(this, table.Line.EndFor(this));
        else
            PutBack(tappedAt);
    }

    protected override void WhenCreated() => Object.Components.Add(backKey = new() { Enabled = false, Close = TakeBack });

    void TakeBack()
    {
        LetGo();
        table.Hand.Sort();
    }

    void LetGo()
    {
        isHeld = backKey!.Enabled = false;
        table.Line.HideEnds();
    }

    /// <summary>Whoever only taps a tile is told how it is laid.</summary>
    void PutBack(double releasedAt)
    {
        table.Hand.Sort();
        if (RaycastInputController.IsTap(pressedAt))
            CallLater(
                () =>
                {
                    if (tappedAt == releasedAt && !isHeld)
                        RaycastInputController.OnTappedOnce.Raise();
                },
                DoubleTap
            );
    }

    void Mark(SKColor color)
    {
        shadow.Color = color;
        // It stands as the tile does.
        shadow.Object.Transform.Angle = tile.Face.Object.Transform.Angle;
        shadow.Object.SetActive(true);
    }
}
