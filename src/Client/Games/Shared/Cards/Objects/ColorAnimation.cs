using SkiaSharp;

namespace Quorzel;

/// <summary>Fades a mask in when its object is shown, and out before it hides it. Disabled, it leaves the mask as it is.</summary>
public sealed class ColorAnimation : Component
{
    const float In = 2.5f,
        Out = 5;

    SKColor currentColor;
    double startTime;
    float speed;

    [ReturnsAlive]
    public SpriteRenderer Sprite => Object.Get<SpriteRenderer>()!;

    public void EnableObject()
    {
        if (speed == -Out)
            Start(In);
        Object.SetActive(true);
    }

    public void DisableObject() => Start(-Out);

    /// <summary>Shows the mask fully.</summary>
    public void CancelDisableObject()
    {
        speed = 0;
        Sprite.Color = currentColor.WithAlpha(byte.MaxValue);
    }

    public void DisableAfterSeconds(float seconds) => CallLater(DisableObject, seconds);

    public void UpdateColor(SKColor color)
    {
        if (SignedIn.Settings is { custom_color_animation_cards: true })
            Sprite.Color = currentColor = color;
    }

    protected override void WhenCreated() => currentColor = Sprite.Color;

    protected override void WhenEnabled()
    {
        Fade(0);
        Start(In);
    }

    protected override void Step()
    {
        if (speed == 0)
            return;
        var done = Math.Clamp((float)(Time.Game - startTime) * MathF.Abs(speed), 0, 1);
        Fade(speed > 0 ? done : 1 - done);
        if (done < 1)
            return;
        if (speed < 0)
            Object.SetActive(false);
        speed = 0;
    }

    protected override void WhenDisabled()
    {
        speed = 0;
        // The sprite may be gone already.
        if (Object.TryGet<SpriteRenderer>(out var sprite))
            sprite.Color = currentColor;
    }

    /// <param name="speed">The share of the way done in a second; negative to fade out.</param>
    void Start(float speed) => (this.speed, startTime) = (speed, Time.Game);

    void Fade(float share) => Sprite.Color = currentColor.WithAlpha((byte)MathF.Round(currentColor.Alpha * share));
}
