using System.Numerics;

namespace Quorzel.Home;

public sealed partial class HomeGameCardManager
{
    const string CardAnim = "CardAnim";
    const double BeforeMotion = 0.05;
    const float BannerFrom = -44,
        BannerTo = 33,
        IconTo = 191.05f,
        IconTurn = -36.9f;

    static readonly Vector3 iconFrom = new(50, -350, 0),
        iconScale = new(1.5f);

    void AnimateGameCard()
    {
        ResetElements();
        CancelCalls(DoAnimate);
        this.CallLater(DoAnimate, BeforeMotion);
    }

    void ResetElements()
    {
        Tweens.Kill(CardAnim);
        nameHolder.LocalScale = Vector3.Zero;
        banner.Transform.LocalPosition = new(0, BannerFrom, 0);
        icon.Transform.LocalPosition = iconFrom;
        icon.Transform.LocalScale = iconScale;
        icon.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(IconTurn));
    }

    void DoAnimate()
    {
        nameHolder.ScaleTo(1, 0.5).Ease(Ease.OutBack).After(0.2).WithId(CardAnim);
        banner.Transform.LocalMoveYTo(BannerTo, 0.5).Ease(Ease.InOutQuart).After(0.15).WithId(CardAnim);
        icon.Transform.LocalMoveTo(new(0, IconTo, 0), 0.9).Ease(Ease.InOutBack).After(0.2).WithId(CardAnim);
        icon.Transform.ScaleTo(1, 1).Ease(Ease.Linear).After(0.2).WithId(CardAnim);
        icon.Transform.LocalTurnTo(Quaternion.Identity, 0.8).Ease(Ease.OutBack).After(0.2).WithId(CardAnim);
    }
}
