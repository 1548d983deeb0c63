using System.Numerics;
using SkiaSharp;

namespace Quorzel;

// Players who own a coloured seat have sparks of that colour, which ride on the end of the ring.
sealed partial class TimerCircleUI
{
    const float ScalesPerSecond = 2.5f;

    /// <summary>The colour of the seat, seen only when the player has one.</summary>
    public Image glowImage = null!;
    public ParticleEmitter glowADD = null!,
        particlesEmit = null!;

    /// <summary>Turns with the end of the ring.</summary>
    public Transform sparksTimerParticleHolder = null!;

    float currentTargetScaleParticle,
        currentScaleParticle;

    /// <summary>Lets the glow grow and shrink.</summary>
    public void ScaleParticle()
    {
        if (currentScaleParticle == currentTargetScaleParticle)
            return;
        var way = currentTargetScaleParticle - currentScaleParticle;
        // Along the diagonal of all three axes.
        var step = ScalesPerSecond * Time.Delta / MathF.Sqrt(3);
        currentScaleParticle = MathF.Abs(way) <= step ? currentTargetScaleParticle : currentScaleParticle + MathF.CopySign(step, way);
        glowADD.Transform.LocalScale = new Vector3(currentScaleParticle);
        if (currentScaleParticle == 0)
            glowADD.Object.SetActive(false);
    }

    public static void ChangeColor(ParticleEmitter particles, SKColor color) => particles.ColorOverLife = [color.WithAlpha(255)];

    protected override void Step() => ScaleParticle();

    void ShowSparks(bool isRunning)
    {
        var isLit = isRunning && glowImage.Object.IsActive;
        sparksTimerParticleHolder.Object.SetActive(isLit);
        currentTargetScaleParticle = isLit ? 1 : 0;
        if (!isLit)
            return;
        glowADD.Object.SetActive(true);
        ChangeColor(glowADD, glowImage.Color);
        ChangeColor(particlesEmit, glowImage.Color);
    }
}
