using static Quorzel.Rules.Physics.ExternalPhysics.ShootIt;

namespace Quorzel.Games.ShootIt;

/// <summary>The crowd, and what is heard of a shot.</summary>
sealed class ShootItAudioController : Component
{
    const int BallAudioEventID = 0,
        BorderAudioEventID = 100,
        GoalNetAudioEventID = 102;

    /// <summary>A softer touch of a puck is not heard.</summary>
    const float LeastForce = 25;

    const string StadiumCrowdAmbient = "ShootIt/StadiumCrowdAmbient",
        CrowdGoalReaction = "ShootIt/CrowdGoalReaction",
        CrowdWinningReaction = "ShootIt/CrowdWinningReaction",
        CrowdFoulReaction = "ShootIt/CrowdFoulReaction";

    /// <summary>How loud the crowd murmurs while it reacts to something.</summary>
    const float Hushed = 0.2f;

    readonly Match match = ShootIt.Match;

    public required SoundSource ambient { get; init; }
    public required SoundSource cheers { get; init; }
    public required SoundSource sighs { get; init; }

    public static SceneObject Build()
    {
        SoundSource[] sources = [new() { Loop = true, Volume = 0 }, new() { Volume = 0 }, new() { Volume = 0 }];
        return new("Crowd")
        {
            Components =
            {
                sources[0],
                sources[1],
                sources[2],
                new ShootItAudioController
                {
                    ambient = sources[0],
                    cheers = sources[1],
                    sighs = sources[2],
                },
            },
        };
    }

    public static void PlayOneShotAudio(string clip) => SoundManager.PlaySound(clip);

    /// <summary>Each sound with the frame of the replay to which it belongs.</summary>
    public static IEnumerable<(string Clip, int Iteration)> GetAudioEventsFromCollisions(IEnumerable<CollisionInfo> collisions)
    {
        var addedGoalNetSound = false;
        foreach (var collision in collisions)
        {
            if (
                collision.BothCollisionBodiesAreEqual()
                || GetAudioClipForCollision(collision) is not { } clip
                || (clip == OneShotAudio.BallHitGoalNet && addedGoalNetSound)
            )
                continue;
            addedGoalNetSound |= clip == OneShotAudio.BallHitGoalNet;
            yield return (clip, (int)collision.iteration);
        }
    }

    protected override void WhenEnabled()
    {
        Listen(match.OnGoalMomentTriggered, OnGoalMomentTriggered);
        Listen(match.OnFoulMomentTriggered, OnFoulMomentTriggered);
    }

    protected override void WhenCreated()
    {
        SoundManager.OnAdjustGameVolume += AdjustVolume;
        SoundManager.Prepare(StadiumCrowdAmbient);
    }

    protected override void WhenDestroyed() => SoundManager.OnAdjustGameVolume -= AdjustVolume;

    protected override void WhenStarted()
    {
        if (SoundManager.isEnabled)
            CallLater(BeginToMurmur, 2);
    }

    void BeginToMurmur()
    {
        Play(ambient, StadiumCrowdAmbient);
        Fade(ambient, 1, seconds: 7);
    }

    /// <summary>The crowd murmurs all the time, and is to be heard less at once.</summary>
    void AdjustVolume(float volume)
    {
        Tweens.Kill(ambient);
        ambient.Volume = match.CurrentGameState == GameState.MatchEnded ? 0 : volume;
    }

    void OnGoalMomentTriggered(GoalMoment moment)
    {
        if (!SoundManager.isEnabled)
            return;
        Tweens.Kill(ambient);
        Play(cheers, moment.IsWinning ? CrowdWinningReaction : CrowdGoalReaction);
        Fade(ambient, Hushed, 0.6);
        Fade(cheers, 1, 1);
        Fade(ambient, moment.IsWinning ? 0 : 1, 1, after: 5);
        Fade(cheers, 0, 1, after: 5);
    }

    /// <summary>They cheer, until they see that it does not count.</summary>
    void OnFoulMomentTriggered(int seat)
    {
        if (!SoundManager.isEnabled)
            return;
        Tweens.Kill(ambient);
        Play(cheers, CrowdGoalReaction);
        Fade(ambient, Hushed, 0.6);
        Fade(cheers, 1, 1);
        Fade(cheers, 0, 1, after: 2);
        CallLater(() => Play(sighs, CrowdFoulReaction), 1.5);
        Fade(sighs, 1, 1, after: 1.5);
        Fade(ambient, 1, 1, after: 5.5);
        Fade(sighs, 0, 1, after: 5.5);
    }

    /// <param name="source">Begins silently.</param>
    static void Play(SoundSource source, string clip)
    {
        Tweens.Kill(source);
        (source.Clip, source.Volume) = (Resources.Load<SoundClip>("Sounds/" + clip), 0);
        source.Play();
    }

    /// <param name="share">Of the volume that the player has chosen.</param>
    static void Fade(SoundSource source, float share, double seconds, double after = 0) =>
        Tweens
            .To(source, static item => item.Volume, static (item, value) => item.Volume = value, share * SoundManager.GetVolume(), seconds)
            .Ease(Ease.OutQuad)
            .After(after);

    static string? GetAudioClipForCollision(CollisionInfo collision)
    {
        var (hasBall, hasNet) = (collision.CollisionHasBody(BallAudioEventID), collision.CollisionHasBody(GoalNetAudioEventID));
        if (collision.CollisionHasPuck())
        {
            return collision.total_force_magnitude <= LeastForce ? null
                : collision.BothCollisionBodiesArePuck() ? OneShotAudio.PuckHitPuck
                : hasBall ? OneShotAudio.PuckHitBall
                : OneShotAudio.PuckHitBorder;
        }
        return !hasBall ? null
            : hasNet ? OneShotAudio.BallHitGoalNet
            : collision.CollisionHasBody(BorderAudioEventID) ? OneShotAudio.BallHitBorder
            : null;
    }
}
