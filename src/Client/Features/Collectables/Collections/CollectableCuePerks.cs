using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>What a cue does for its player, in four bars.</summary>
sealed class CollectableCuePerks : KitObject
{
    public const float Height = 84;

    readonly CuePerk power = new("power"),
        spin = new("spin"),
        aim = new("aim"),
        time = new("time");

    public CollectableCuePerks()
        : base("CuePerks")
    {
        Components.Add(new VerticalGroup { Spacing = 8, Alignment = Alignment.MiddleCenter });
        Children.Add(Pair(power, spin));
        Children.Add(Pair(aim, time));
        Object.SetActive(false);
    }

    /// <summary>Items that are no cues have none.</summary>
    /// <param name="exceedLimit">The bars are longer than usual.</param>
    public void Render(Item? item, bool exceedLimit)
    {
        Object.SetActive(item?.pool_cue_details is not null);
        if (item?.pool_cue_details is not { } details)
            return;
        var scale = new Cue { exceeded_limit = exceedLimit };
        power.Show(details.power, scale, roundsUp: true);
        spin.Show(details.spin, scale, roundsUp: true);
        aim.Show(details.aim, scale, roundsUp: true);
        time.Show(details.time, scale, roundsUp: true);
    }

    static SceneObject Pair(CuePerk first, CuePerk second) =>
        new Row("Pair", Theme.Space.BetweenBlocks, Alignment.MiddleCenter) { Children = { first, second } };
}
