using System.Numerics;
using SkiaSharp;

namespace Quorzel;

// How a player comes in: his picture, his name, his cards, and what distinguishes him.
public sealed partial class GameTreeProfile
{
    const double Appears = 0.2,
        Picture = 0.15,
        Plate = 0.25,
        Cards = 0.35,
        BadgeComes = 0.45,
        MarkHops = 0.65;
    const float Fanned = 1.2f,
        GlintSize = 72;

    /// <summary>Where each card of the fan ends, the uppermost first, and when it goes there. It is seen from above the picture's edge.</summary>
    static readonly (Vector2 Place, float Angle, double Leaves)[] fan =
    [
        (new(52, 0), -10, 0.1),
        (new(0, 0), 10, 0.2),
        (new(-52, -18), 30, 0.25),
    ];

    Sequence? entrance,
        hop;

    [ReturnsAlive]
    Image? Badge => avatar.Object.FindDeepChild("Badge")?.Get<Image>();

    /// <summary>The crown, or what stands in its place.</summary>
    [ReturnsAlive]
    SceneObject? Mark =>
        new[] { "Zorva", "Crown" }.Select(loginTextUI.Object.FindDeepChild).FirstOrDefault(static mark => mark != null && mark.ActiveSelf);

    void Enter()
    {
        entrance = Tweens.Sequence();
        var (picture, plateFades) = (avatar.Object.GetOrAdd<TransparencyGroup>(), plate.GetOrAdd<TransparencyGroup>());
        (picture.Alpha, plateFades.Alpha) = (0, 0);
        (avatar.Transform.LocalScale, plate.Transform.LocalScale) = (default, new(0.5f));
        entrance
            .Insert(Picture, picture.FadeTo(1, Appears))
            .Insert(Picture, avatar.Transform.ScaleTo(1, Appears).Ease(Ease.OutBack))
            .Insert(Plate, plateFades.FadeTo(1, Appears))
            .Insert(Plate, plate.Transform.ScaleTo(1, Appears).Ease(Ease.OutBack));
        for (var i = 0; i < fan.Length; i++)
            Deal(cardImages[^(i + 1)], fan[i].Place, fan[i].Angle, Cards + fan[i].Leaves);
        if (Badge is { } badge)
            Stamp(badge);
        entrance.Call(MarkHops, Hop);
    }

    /// <summary>All cards go to the first place together, and from there each to its own.</summary>
    void Deal(Image card, Vector2 place, float angle, double leaves)
    {
        var at = card.Transform;
        card.Color = SKColors.White.WithAlpha(0);
        (at.AnchoredPosition, at.Angle, at.LocalScale) = (default, 45, new(0.4f));
        entrance!
            .Insert(Cards, at.AnchoredMoveTo(AboveEdge(fan[0].Place), Appears))
            .Insert(Cards, card.FadeTo(1, Appears))
            .Insert(Cards, at.ScaleTo(Fanned, 0.3).Ease(Ease.OutCubic))
            .Insert(Cards, at.LocalTurnTo(-15, Appears))
            .Insert(leaves, at.AnchoredMoveTo(AboveEdge(place), Appears).Ease(Ease.OutBack))
            .Insert(leaves, at.LocalTurnTo(angle, Appears).Ease(Ease.OutBack));
    }

    void Stamp(Image badge)
    {
        var at = badge.Transform;
        at.LocalScale = default;
        badge.Color = badge.Color.WithAlpha(0);
        entrance!
            .Call(BadgeComes, () => (at.LocalScale, at.Angle) = (new(1.4f), 20))
            .Insert(BadgeComes, at.ScaleTo(1, Appears).Ease(Ease.OutBack))
            .Insert(BadgeComes, badge.FadeTo(1, Appears).Ease(Ease.OutCubic))
            .Insert(BadgeComes, at.LocalTurnTo(-8, Appears).Ease(Ease.OutBack))
            .Insert(BadgeComes + 0.2, at.LocalTurnTo(4, 0.1).Ease(Ease.OutSine))
            .Insert(BadgeComes + 0.3, at.LocalTurnTo(0, 0.1).Ease(Ease.InSine));
    }

    void Hop()
    {
        if (Mark is not { } mark)
            return;
        var (at, ground) = (mark.Transform, mark.Transform.AnchoredPosition.Y);
        hop = Tweens.Sequence();
        hop.Insert(0, at.ScaleTo(1.2f, 0.1))
            .Insert(0.1, at.AnchoredMoveYTo(ground + 5, 0.1))
            .Call(0.1, () => Shine(at))
            .Insert(0.35, at.AnchoredMoveYTo(ground, 0.15))
            .Insert(0.35, at.ScaleTo(1, 0.15))
            .Insert(0.15, at.LocalTurnTo(8, 0.1))
            .Insert(0.35, at.LocalTurnTo(0, 0.15));
    }

    void Shine(Transform mark)
    {
        skottiePlayer.Object.SetActive(true);
        skottiePlayer.Transform.LocalPosition = Transform.ToLocal(mark.Position) + new Vector3(16, 40, 0);
        skottiePlayer.PlayAnimation();
    }

    /// <summary>Everything is there, whoever sat down or left meanwhile.</summary>
    void Rest()
    {
        entrance?.Kill();
        hop?.Kill(complete: true);
        skottiePlayer.Object.SetActive(false);
        foreach (var part in new[] { avatar.Object, plate })
        {
            part.Transform.LocalScale = Vector3.One;
            part.GetOrAdd<TransparencyGroup>().Alpha = 1;
        }
        if (Badge is { } badge)
            (badge.Transform.LocalScale, badge.Transform.Angle, badge.Color) = (Vector3.One, 0, badge.Color.WithAlpha(255));
    }

    Vector2 AboveEdge(Vector2 place) => place + new Vector2(0, 0.45f * avatar.Transform.Size.Y);
}
