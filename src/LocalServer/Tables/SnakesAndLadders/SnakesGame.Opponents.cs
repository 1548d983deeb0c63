/*
 * Chooses the next action for a seat by looking ahead in the race. Choose answers an open task
 * first, then looks for a useful power-up through FindUseful and IsUseful, and otherwise rolls.
 * The forecasts rest on EndOf, which asks the race where a number of steps would lead.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.LocalServer.Tables.SnakesAndLadders;

sealed partial class SnakesGame
{
    /// <summary>Beyond so many blocks others are too far away to be worth a power-up.</summary>
    const int Near = 24;

    /// <summary>
    /// The order of the cases matters: an offer or a choice of steps must be answered before
    /// anything else, and no second power-up is sought once one was used.
    /// </summary>
    public override JObject Choose(int seat) =>
        task switch
        {
            Task.Take => new() { ["action"] = "claim_lootbox", ["index"] = Best(race.Offer(seat)) },
            Task.Choose => new() { ["action"] = "progress_powerup_action", ["steps"] = BestSteps(seat) },
            _ when !hasUsedPowerUp && FindUseful(seat) is { } slot => new()
            {
                ["action"] = "activate_powerup",
                ["index"] = slot,
                ["steps"] = -1,
            },
            _ => new() { ["action"] = "roll_dice" },
        };

    /// <summary>What helps in most places.</summary>
    static int Best(IReadOnlyList<PowerUpKind> offer)
    {
        // The earlier in this list, the better. A new kind must be added here, since a missing one
        // gets index −1 and would win over all others.
        PowerUpKind[] order =
        [
            PowerUpKind.Progress,
            PowerUpKind.Shield,
            PowerUpKind.Reverse,
            PowerUpKind.SwitchPlayers,
            PowerUpKind.DoubleRollValue,
            PowerUpKind.FreezeLadders,
            PowerUpKind.DestroyPowerUps,
        ];
        return offer.Select((kind, index) => (index, Rank: Array.IndexOf(order, kind))).MinBy(choice => choice.Rank).index;
    }

    /// <summary>
    /// Of several steps with the same end, the fewest are taken.
    /// </summary>
    int BestSteps(int seat) => Enumerable.Range(1, Six).MaxBy(steps => EndOf(seat, steps, isThrown: false));

    /// <summary>
    /// Where the race foresees no walk, the seat counts as staying where it is.
    /// </summary>
    int EndOf(int seat, int steps, bool isThrown = true) => race.Foresee(seat, steps, isThrown)?.End ?? race.Positions[seat];

    int? FindUseful(int seat)
    {
        // Takes the first useful slot in the order held, not the best of them.
        var slot = race.Held[seat].FindIndex(kind => race.MayActivate(seat, kind) && IsUseful(seat, kind));
        return slot < 0 ? null : slot;
    }

    bool IsUseful(int seat, PowerUpKind kind)
    {
        var here = race.Positions[seat];
        var others = Enumerable.Range(0, Seats).Where(other => other != seat).ToArray();
        // These ends are for ordinary throws, whereas Progress below is judged by steps that are
        // chosen, not thrown.
        var (ends, ahead) = (
            Enumerable.Range(1, Six).Select(steps => EndOf(seat, steps)).ToArray(),
            others.Max(other => race.Positions[other])
        );
        // SwitchPlayers is judged by the place mirrored in the standings: at 20 among 10, 20, 40
        // and 50, one is behind, so the second from the front, 40, is compared with 20 + Six.
        // Shield needs at least two throws out of six that end further back. The last case, for
        // any other kind, asks that somebody is ahead and that another holds a power-up, though
        // not necessarily the same player.
        return kind switch
        {
            PowerUpKind.Progress => !race.Affects(PowerUpKind.Reverse, seat)
                && Enumerable.Range(1, Six).Max(steps => EndOf(seat, steps, isThrown: false)) is var best
                && (best >= here + Six || best == race.Plan.Count),
            PowerUpKind.Shield => ends.Count(end => end < here) >= 2,
            PowerUpKind.SwitchPlayers => race.Positions.Order().ElementAt(Seats - 1 - race.Positions.Count(position => position < here))
                > here + Six,
            PowerUpKind.DoubleRollValue => here + 2 * Six <= race.Plan.Count && !race.Affects(PowerUpKind.Reverse, seat),
            PowerUpKind.Reverse => others.Any(other => race.Positions[other] > Six && Math.Abs(race.Positions[other] - here) < Near),
            PowerUpKind.FreezeLadders => others.Any(other =>
                Enumerable.Range(1, Six).Any(steps => race.Plan.On(race.Positions[other] + steps)?.Kind == ObstacleKind.Ladder)
            ),
            _ => ahead > here && others.Any(other => race.Held[other].Count > 0),
        };
    }
}
