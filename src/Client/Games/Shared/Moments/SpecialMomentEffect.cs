namespace Quorzel.Games.SpecialMoments;

/// <summary>Lets an effect's particles fly and its sounds be heard when they are wanted, wherever that is.</summary>
public sealed class SpecialMomentEffect : Component
{
    List<ParticleEmitter> effects = [];
    List<SoundSource> sounds = [];
    float[] startEmissions = [];

    /// <summary>Tells how far the charge has come. Only effects on a held card have it.</summary>
    public SpecialMomentFrame? Frame { get; private set; }

    /// <param name="parent">Takes the effect there first.</param>
    public void Play(SceneObject? parent = null)
    {
        if (parent != null)
        {
            Object.SetParent(parent, keepWorldPose: false);
            (Transform.LocalPosition, Transform.LocalScale, Transform.LocalRotation) = (
                default,
                System.Numerics.Vector3.One,
                System.Numerics.Quaternion.Identity
            );
        }
        foreach (var effect in effects)
            effect.Play(withChildren: false);
        foreach (var sound in sounds)
        {
            sound.Volume = SoundManager.GetVolume();
            sound.Play();
        }
    }

    public void Stop()
    {
        effects.ForEach(static effect => effect.Stop(withChildren: false));
        sounds.ForEach(static sound => sound.Stop());
    }

    /// <param name="multiplier">Of the particles that the effect sends out by itself.</param>
    public void UpdateEmission(float multiplier)
    {
        for (var i = 0; i < effects.Count; i++)
            effects[i].Rate = startEmissions[i] * multiplier;
    }

    protected override void WhenCreated()
    {
        (effects, sounds) = (
            Object.GetAllInChildren<ParticleEmitter>(includeInactive: true),
            Object.GetAllInChildren<SoundSource>(includeInactive: true)
        );
        startEmissions = [.. effects.Select(static effect => effect.Rate)];
        Frame = Object.GetInChildren<SpecialMomentFrame>(includeInactive: true);
    }
}

/// <summary>A line round the card that closes while it is charged.</summary>
public sealed class SpecialMomentFrame : Component
{
    public required Image fillImage { get; init; }

    public void UpdateFill(float share) => fillImage.FillAmount = share;
}
