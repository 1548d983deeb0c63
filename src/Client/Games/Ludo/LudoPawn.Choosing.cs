using SkiaSharp;

namespace Quorzel;

// How the player picks a pawn.
sealed partial class LudoPawn
{
    bool isPressed;

    /// <summary>Lets the pawn be tapped, if it is the player's own.</summary>
    public void SetControlable(bool controllable)
    {
        if (!isForMe || collider2D.Enabled == controllable)
            return;
        collider2D.Enabled = controllable;
        Tweens.Kill(Tag);
        highlight.Object.SetActive(controllable);
        highlight.Color = SKColors.White.WithAlpha(0);
        highlight.Transform.LocalScale = selectableArea.Transform.LocalScale = System.Numerics.Vector3.One;
        if (!controllable)
            return;
        selectableArea.Transform.ScaleTo(1.16f, 0.5).Loop(thereAndBack: true).WithId(Tag);
        highlight.Transform.ScaleTo(1.8f, 1).Loop().WithId(Tag);
        highlight.FadeTo(1, 0.5).Loop(thereAndBack: true).WithId(Tag);
    }

    void IWorldPressHandler.OnWorldPress() => isPressed = HitTest.Top(Pointer.Position) is null;

    void IWorldPressHandler.OnWorldRelease()
    {
        var point = Pointer.WorldPosition;
        if (isPressed && collider2D.Enabled && collider2D.Contains(new(point.X, point.Y)))
            Board.ValidatePawnMovement(pawnID);
        isPressed = false;
    }

    string Tag => $"selectable{pawnID}";
}
