using Quorzel.Rules.Physics;
using Quorzel.Rules.Physics.Pool;

namespace Quorzel.LocalServer.Tables.Pool;

/// <summary>What a shot did, as far as the rules ask.</summary>
/// <param name="FirstHit">The ball that the cue ball met first, or 0.</param>
/// <param name="Potted">In the order in which they fell.</param>
/// <param name="ReachedCushion">Some ball did, after the first had been hit.</param>
/// <param name="SpreadTo">How many balls but the cue ball met a cushion.</param>
sealed record ShotStory(int FirstHit, IReadOnlyList<(int Ball, int Pocket)> Potted, bool ReachedCushion, int SpreadTo)
{
    public bool IsCueBallPotted => Potted.Any(potted => potted.Ball == 0);

    public static ShotStory Of(ExternalPhysics.Pool.SimulationResponse shot) =>
        Of(shot.collisions!.Select(hit => (hit.body_a, hit.body_b)), shot.pottings!.Select(potted => (potted.body, potted.pocket)));

    public static ShotStory Of(PoolReplay shot) =>
        Of(shot.Contacts.Select(hit => (hit.Ball, hit.Other)), shot.Pottings.Select(potted => (potted.Ball, potted.Pocket)));

    static ShotStory Of(IEnumerable<(int One, int Other)> contacts, IEnumerable<(int, int)> potted)
    {
        var (first, reached, spread) = (0, false, new HashSet<int>());
        foreach (var (one, other) in contacts)
        {
            if (other < PoolReplay.Balls)
            {
                if (first == 0 && (one == 0 || other == 0))
                    first = one + other;
                continue;
            }
            reached |= first != 0;
            if (one != 0)
                spread.Add(one);
        }
        return new(first, [.. potted], reached, spread.Count);
    }
}
