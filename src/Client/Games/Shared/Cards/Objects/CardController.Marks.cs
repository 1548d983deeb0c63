using System.Numerics;
using SkiaSharp;

namespace Quorzel;

// What lies over the face.
public sealed partial class CardController
{
    static readonly SKColor targeted = new(213, 51, 0, 128);

    /// <summary>The veil over a card that may not be played.</summary>
    public ColorAnimation invalidMask { get; set; } = null!;

    /// <summary>Draws attention to the card.</summary>
    public ColorAnimation burnMask { get; set; } = null!;

    public ColorAnimation miniMask { get; set; } = null!;

    public SpriteRenderer dimLayer { get; set; } = null!;

    public SpriteRenderer corner { get; set; } = null!;

    public SpriteRenderer cardPointer { get; set; } = null!;

    /// <summary>Pulses the pointer by its value "scale".</summary>
    public Animator? cardPointerAnimator { get; set; }

    /// <summary>It may not be played now.</summary>
    public bool InValid { get; private set; }

    /// <summary>Where a dragged card aims.</summary>
    public Transform CardPointer => cardPointer.Transform;

    /// <summary>From the middle of the card to there, in the world; none while it does not aim.</summary>
    internal Vector2? AimsFrom =>
        cardPointer.Object.ActiveSelf
            ? new(CardPointer.Position.X - Transform.Position.X, CardPointer.Position.Y - Transform.Position.Y)
            : null;

    static bool HasPointer => SignedIn.Settings is not { hide_sniper_card: true };

    /// <param name="useForOtherStacks">Masks it outside the player's own hand too.</param>
    public void EnableInvalidMask(bool value, bool useForOtherStacks)
    {
        InValid = value;
        if (value && (useForOtherStacks || Object.Parent?.Tag == CardTable.HandTag))
            invalidMask.EnableObject();
        else if (invalidMask.Object.ActiveSelf)
            invalidMask.DisableObject();
    }

    /// <param name="disableAfterSeconds">−1 leaves it.</param>
    /// <param name="force">At once, without fading.</param>
    public void EnableMiniMask(bool enable, float disableAfterSeconds = -1, SKColor? customColor = null, bool force = false)
    {
        miniMask.Enabled = !force;
        miniMask.Object.SetActive(enable && !(force && disableAfterSeconds != -1));
        if (disableAfterSeconds != -1)
            miniMask.DisableAfterSeconds(disableAfterSeconds);
        if (customColor is { } color)
            miniMask.UpdateColor(color);
    }

    /// <param name="disableAfterSeconds">−1 leaves it.</param>
    /// <param name="force">At once, without fading.</param>
    public void EnableBurnMask(bool value, float disableAfterSeconds = -1, SKColor? customColor = null, bool force = false)
    {
        if (!value)
        {
            burnMask.DisableObject();
            if (force)
                burnMask.Object.SetActive(false);
            return;
        }
        if (customColor is { } color)
            burnMask.UpdateColor(color);
        burnMask.Enabled = !force;
        burnMask.Object.SetActive(true);
        if (disableAfterSeconds != -1)
            burnMask.DisableAfterSeconds(disableAfterSeconds);
    }

    /// <param name="color">As HTML writes it; empty for no mark.</param>
    public void SetCorner(string color)
    {
        var isShown = color != "" && !GameStore.recording;
        corner.Object.SetActive(isShown);
        if (isShown)
            corner.Color = Colors.Parse(color);
    }

    public bool IsCornerEnabled() => corner.Object.ActiveSelf;

    /// <summary>0 takes the shade away.</summary>
    public void DimCard(float alpha)
    {
        dimLayer.Object.SetActive(alpha != 0);
        if (alpha != 0)
            dimLayer.Color = dimLayer.Color.WithAlpha(Opacity(alpha));
    }

    /// <summary>Shows where a dragged card aims, just outside its lower left corner.</summary>
    public void EnableCardPointer(bool value)
    {
        cardPointer.Object.SetActive(value && HasPointer);
        if (value)
        {
            var reach = (new Vector2(CardScaling.Width, CardScaling.Height) + cardPointer.Size) / 2;
            CardPointer.LocalPosition = new(-reach, CardPointer.LocalPosition.Z);
        }
        else if (HasPointer)
        {
            cardPointerAnimator.OrNull()?.SetBool("scale", false);
        }
        else
        {
            EnableBurnMask(false, force: true);
        }
    }

    /// <summary>Shows that the pointer is over something that takes the card.</summary>
    /// <param name="fromFire">That is the discard pile.</param>
    public void AnimateCardPointer(bool scale, bool fromFire)
    {
        if (HasPointer)
            cardPointerAnimator.OrNull()?.SetBool("scale", scale);
        else if (fromFire || !scale)
            EnableBurnMask(scale, customColor: targeted, force: true);
    }
}
