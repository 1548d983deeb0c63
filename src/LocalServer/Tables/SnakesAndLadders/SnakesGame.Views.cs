using Newtonsoft.Json.Linq;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.LocalServer.Tables.SnakesAndLadders;

sealed partial class SnakesGame
{
    const double RaisedBy = 0.2;

    public override void Describe(JObject state, Viewer viewer)
    {
        var (isPlaying, isAsked) = (State == TableState.Playing, State == TableState.Playing && Pause is null);
        state["hs"] = State is TableState.Dealing or Seating ? new JObject() : new JObject { ["player_turn"] = Turn };
        state["seating_dice"] = new JArray(seating.Dice);
        state["assigned_seats"] = new JArray(seating.Order);
        state["animation"] = isSeatingShown;
        state["board"] = DescribeBoard();
        state["players_positions"] = new JArray(race.Positions);
        state["playback"] = new JArray(playback);
        state["move_animation"] = isMoving;
        state["pass_player"] = passed;
        state["max_powerups"] = Race.Slots;
        state["player_powerups"] = new JArray(race.Held.Select(Names));
        state["active_powerups"] = new JArray(
            race.Active.Select(power => new JObject
            {
                ["type"] = NameOf(power.Kind),
                ["affected_players"] = new JArray(power.Affected),
                ["owner"] = power.Owner,
            })
        );
        state["can_use_powerup"] = isAsked && task == Task.Throw && !hasUsedPowerUp;
        state["must_pick_powerup"] = isPlaying && task == Task.Take;
        state["powerups_in_lootbox"] = isPlaying && task == Task.Take ? Names(race.Offer(Turn)) : [];
        state["final_result"] = FinalResult(race.Positions, isPlaying || winner is not { } first ? null : [first]);
    }

    JObject DescribeBoard() =>
        new()
        {
            ["blocks"] = new JArray(
                Enumerable
                    .Range(0, race.Plan.Count + 1)
                    .Select(block => new JObject { ["height_offset"] = race.Plan.Raised.Contains(block) ? RaisedBy : 0 })
            ),
            ["obstacles"] = new JArray(
                race.Plan.Obstacles.Where(obstacle => obstacle.Kind != ObstacleKind.LootBox)
                    .Select(obstacle => new JObject
                    {
                        ["id"] = obstacle.Id,
                        ["from"] = obstacle.From,
                        ["to"] = obstacle.To,
                        ["type"] = Wire(obstacle.Kind),
                    })
            ),
            ["lootboxes"] = new JArray(
                race.Plan.Obstacles.Where(obstacle => obstacle.Kind == ObstacleKind.LootBox)
                    .Select(box => new JObject
                    {
                        ["id"] = box.Id,
                        ["position"] = box.From,
                        ["powerups"] = Names(race.Boxes[box.From]),
                    })
            ),
        };

    static JArray Names(IEnumerable<PowerUpKind> kinds) => new(kinds.Select(NameOf));

    static string NameOf(PowerUpKind kind) =>
        kind switch
        {
            PowerUpKind.SwitchPlayers => "switch_players",
            PowerUpKind.Progress => "progress",
            PowerUpKind.DestroyPowerUps => "destroy_power_ups",
            PowerUpKind.Shield => "shield",
            PowerUpKind.DoubleRollValue => "double_roll_value",
            PowerUpKind.FreezeLadders => "freeze_ladders",
            _ => "reverse",
        };

    static string Wire(ObstacleKind kind) => kind.ToString().ToLowerInvariant();
}
