using Quorzel.Games.SpecialMoments;
using Quorzel.Haptics;
using Quorzel.Interface;

[assembly: Template<Quorzel.KingOfHeartsCardEffect>(Quorzel.KingOfHeartsCardEffect.Path)]

namespace Quorzel;

/// <summary>A bar below the king that fills while he is held, among sparks.</summary>
sealed class KingOfHeartsCardEffect : Component, ITemplate
{
    public const string Path = "Games/SpecialMoments/Trix/KingOfHeartsCardEffect";

    const float TimerDuration = 1.5f,
        MinimumDurationForShake = TimerDuration / 2 - 0.2f,
        BeforePlaying = 0.1f,
        ShakesAtFirst = 0.4f,
        ShakesAtLast = 0.7f;

    /// <summary>In units of the card.</summary>
    const float BarHeight = 0.28f,
        BelowCard = 0.45f;

    float holdDuration;
    bool shakeEffectConsumed,
        isCompleted;

    public required SceneObject progressBar { get; init; }
    public required Image progressBarFillArea { get; init; }
    public required ParticleEmitter chargingParticles { get; init; }
    public required ParticleEmitter chargingCompleted { get; init; }

    public static SceneObject Build()
    {
        var (look, size) = (MomentLook.All[0], CardDesign.Current.Size);
        var fill = new RoundedImage
        {
            Color = Theme.Brass,
            Radius = BarHeight / 2,
            TakesRays = false,
            FillFrom = I18n.IsCurrentLangRTL() ? Side.Right : Side.Left,
            FillAmount = 0,
        };
        var bar = new SceneObject("Bar")
        {
            ActiveSelf = false,
            Transform = { LocalPosition = new(0, -size.Y / 2 - BelowCard, 0), Size = new(size.X, BarHeight) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night,
                    Radius = BarHeight / 2,
                    OutlineColor = Theme.Line,
                    OutlineWidth = 0.03f,
                    TakesRays = false,
                },
            },
            Children =
            {
                new("Fill") { Transform = { Size = new(size.X, BarHeight) }, Components = { fill } },
            },
        };
        var charging = look.Particles(size.X, new(0.1f, 0.6f), new(0.07f, 0.18f), new(0.5f, 0.9f), rate: 30, area: new(1.1f, 1.45f));
        var completed = look.Flash(2.6f * size.X, 0.6f);
        return new("KingOfHeartsCardEffect")
        {
            Components =
            {
                new SortingGroup { SortingLayer = SortingLayer.ParticlesInGame, SortsAtRoot = true },
                new KingOfHeartsCardEffect
                {
                    progressBar = bar,
                    progressBarFillArea = fill,
                    chargingParticles = charging,
                    chargingCompleted = completed,
                },
            },
            Children =
            {
                new("Charging") { Components = { charging } },
                new("Completed") { Components = { completed } },
                bar,
            },
        };
    }

    /// <summary>To be called every frame while he is held.</summary>
    /// <param name="isDoubled">He lies among the player's open cards.</param>
    public void ShowEffect(bool isDoubled)
    {
        if (!progressBar.ActiveSelf)
        {
            progressBar.SetActive(true);
            chargingParticles.Play();
            QuorzelHaptics.Vibrate();
        }
        holdDuration += Time.Delta;
        progressBarFillArea.FillAmount = holdDuration / TimerDuration;
        if (holdDuration > MinimumDurationForShake && !shakeEffectConsumed)
        {
            shakeEffectConsumed = true;
            SpecialMomentsHelper.ShakeTable(ShakesAtFirst);
        }
        if (holdDuration <= TimerDuration || isCompleted)
            return;
        isCompleted = true;
        chargingCompleted.Play();
        CallLater(() => PlayAnimatedCard(isDoubled), BeforePlaying);
    }

    public void HideEffect()
    {
        if (holdDuration == 0)
            return;
        (holdDuration, isCompleted) = (0, false);
        chargingParticles.Stop();
        progressBar.SetActive(false);
    }

    void PlayAnimatedCard(bool isDoubled)
    {
        if (!isCompleted)
            return;
        SpecialMomentsHelper.ShakeTable(ShakesAtLast);
        HideEffect();
        QuorzelHaptics.Vibrate();
        TrixUIController.Instance?.PlayKingOfHeartsAnim(isDoubled);
    }
}
