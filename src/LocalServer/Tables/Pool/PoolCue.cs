using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Items;
using Quorzel.Rules.Physics;

namespace Quorzel.LocalServer.Tables.Pool;

/// <summary>What a cue gives to its player's shots, 1 being plain.</summary>
/// <param name="Aim">How much longer the lines are that show where the balls will go, from 0 to 1.</param>
/// <param name="MasseAngle">How steeply it may be held, in degrees.</param>
sealed record PoolCue(int Id, float Power, float Spin, float Aim, float MasseAngle)
{
    const int NeverWearsOut = 1_000_000;

    /// <summary>Belongs to everybody.</summary>
    public static PoolCue Default { get; } = new(8001, 1, 1, 0.5f, 60);

    public ExternalPhysics.Pool.Modifiers Modifiers => new() { power = Power, spin = Spin, max_masse_angle = MasseAngle };

    /// <summary>As the table's state has it.</summary>
    public JObject Describe() => new()
    {
        ["power"] = Power, ["spin"] = Spin, ["max_masse_angle"] = MasseAngle, ["remaining_uses"] = NeverWearsOut, ["repair_cost"] = 0, ["item_version"] = 1,
    };

    /// <summary>As the catalogue has it.</summary>
    public CatalogueItem Item => new(Id, "default_cue", "pool_cue")
    {
        Details = _ => new()
        {
            ["pool_cue_details"] = new JObject
            {
                ["id"] = Id, ["power"] = Power, ["spin"] = Spin, ["aim"] = Aim, ["max_masse_angle"] = MasseAngle, ["max_shots"] = NeverWearsOut,
            },
        },
    };
}
