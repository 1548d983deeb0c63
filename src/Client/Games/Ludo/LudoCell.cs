using System.Numerics;
using Quorzel.Rules.Ludo;
using SkiaSharp;

namespace Quorzel;

/// <summary>A cell of the board, with the trail that pawns leave there. Safe ones have a shield.</summary>
sealed class LudoCell : Component
{
    const float ShieldSize = 0.9f,
        TrailSize = 0.5f;

    /// <summary>One for each colour of pawns.</summary>
    public static readonly SKColor[] bcColors = [new(0xFFB3263F), new(0xFF2A6AA0), new(0xFFD99A2B), new(0xFF1E7D58)];

    public required int cellID { get; init; }

    /// <summary>The yards have none.</summary>
    public SpriteRenderer? breadcrumb { get; init; }

    public SpriteRenderer? shield { get; init; }

    public static SceneObject Build(int cell, Vector2 place)
    {
        var trail = cell >= LudoBoard.FirstOfTrack ? LudoTable.Picture("trail", new(TrailSize), 2) : null;
        var shield = LudoBoard.SafeCells.Contains(cell) ? LudoTable.Picture("shield", new(ShieldSize), 200) : null;
        var item = new SceneObject($"Cell{cell}")
        {
            Transform = { AnchoredPosition = place },
            Components =
            {
                new LudoCell
                {
                    cellID = cell,
                    breadcrumb = trail,
                    shield = shield,
                },
            },
        };
        if (trail is not null)
            item.Children.Add(new SceneObject("Trail") { ActiveSelf = false, Components = { trail } });
        if (shield is not null)
            item.Children.Add(new SceneObject("Shield") { ActiveSelf = false, Components = { shield } });
        return item;
    }

    public void rotateShield(int myIndex, float val)
    {
        if (shield != null)
            shield.Transform.Angle = myIndex * val;
    }

    /// <summary>A pawn has left.</summary>
    public void PlayBreadCrumbs(int pawnID)
    {
        if (breadcrumb == null)
            return;
        var trail = breadcrumb.Object;
        Tweens.Kill(trail.Transform);
        Tweens.Kill(breadcrumb);
        SetBreadcrumbColor(pawnID);
        trail.SetActive(true);
        trail.Transform.LocalScale = Vector3.Zero;
        Tweens
            .Sequence()
            .Append(trail.Transform.ScaleTo(1, 0.1).Ease(Ease.Linear))
            .Join(breadcrumb.FadeTo(0.9f, 0.08).Ease(Ease.Linear))
            .Append(trail.Transform.ScaleTo(0.75f, 0.04).Ease(Ease.Linear))
            .Join(breadcrumb.FadeTo(1, 0.04).Ease(Ease.Linear))
            .Append(trail.Transform.ScaleTo(0.65f, 0.125).Ease(Ease.Linear))
            .Join(breadcrumb.FadeTo(0, 0.125).Ease(Ease.Linear))
            .Call(() => trail.SetActive(false));
    }

    public void SetBreadcrumbColor(int pawnID) => breadcrumb!.Color = bcColors[LudoBoard.ColourOf(pawnID)].WithAlpha(184);

    /// <summary>Shows that nobody is taken here.</summary>
    public void SafeCell()
    {
        if (shield == null)
            return;
        var sign = shield.Object;
        Tweens.Kill(sign.Transform);
        Tweens.Kill(shield);
        sign.SetActive(true);
        sign.Transform.LocalScale = Vector3.Zero;
        shield.Color = SKColors.White.WithAlpha(0);
        Tweens
            .Sequence()
            .Append(sign.Transform.ScaleTo(1, 0.4).Ease(Ease.OutBack))
            .Join(shield.FadeTo(1, 0.2).Ease(Ease.Linear))
            .Interval(0.5)
            .Append(shield.FadeTo(0, 0.2).Ease(Ease.Linear))
            .Call(() => sign.SetActive(false));
    }
}
