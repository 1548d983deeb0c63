/*
 * Lets the computer play pool. Ponder takes down the position and returns a function that works
 * out the move, as a called pocket or a closed shot. LeadUpTo opens such a shot again and turns it
 * into the gestures that others see before it is struck.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Physics;

namespace Quorzel.LocalServer.Tables.Pool;

sealed partial class PoolGame
{
    public override JObject Choose(int seat) => Ponder(seat)();

    public override Func<JObject> Ponder(int seat)
    {
        // Rules and ball positions are copied and the seed is drawn now, so the returned function
        // plans on the position of this moment and leaves the game's Random alone.
        var (table, position) = (State == Practising ? practice[seat].Scene : scene, rules.Copy());
        var target = State == Practising ? practice[seat].Target : (Vec?)null;
        var opponent = new PoolOpponent(
            new(Random.Next()),
            position,
            [.. table.Balls.Select(ball => (ball.number, new Vec(ball.center.x, ball.center.y)))]
        );
        return () =>
        {
            var plan = target is { } goal ? opponent.Approach(goal) : opponent.Choose();
            // The pocket comes from a planned shot, so planning goes first. Once it is called,
            // MustCall is false and the next choice is the shot itself.
            if (target is null && position.MustCall)
                return new() { ["action"] = "call_pocket", ["pocket"] = plan.Pocket };
            var shot = new JObject
            {
                ["force"] = (float)plan.Shot.Force,
                ["direction"] = ToJson(plan.Shot.Direction.Unit),
                ["distance_from_center"] = ToJson(plan.Shot.Offset),
                ["incline_angle"] = 0f,
            };
            if (plan.CueBall is { } place)
                shot["cue_ball_position"] = ToJson(place);
            return new() { ["action"] = "shoot", ["shot_info"] = table.Close(shot) };
        };
    }

    /// <summary>He turns the cue, comes nearer to where he wants it, and draws it back.</summary>
    public override IEnumerable<(JObject Gesture, TimeSpan Lasts)> LeadUpTo(int seat, JObject action)
    {
        // Practice shots, other actions and shots that cannot be opened get no gestures.
        if (State != TableState.Playing || (string?)action["action"] != "shoot" || scene.Open((string)action["shot_info"]!) is not { } shot)
            yield break;
        if (shot["cue_ball_position"] is { } place)
        {
            yield return (new() { ["direction"] = place, ["type"] = "move" }, TimeSpan.FromSeconds(0.9));
            yield return (new() { ["direction"] = place, ["type"] = "drop" }, TimeSpan.FromSeconds(0.3));
        }
        var (x, y) = ((double)shot["direction"]![0]!, (double)shot["direction"]![1]!);
        // Adds the direction's perpendicular, scaled by off: at most 0.5 turns the cue by about 27
        // degrees, then 0.05 by about 3, and 0 ends exactly on the shot.
        foreach (var (off, seconds) in new[] { (Random.NextDouble() - 0.5, 0.7), (0.1 * (Random.NextDouble() - 0.5), 0.6), (0, 0.7) })
            yield return (new() { ["direction"] = ToJson(new(x - off * y, y + off * x)), ["type"] = "cue" }, TimeSpan.FromSeconds(seconds));
        var force = (double)shot["force"]!;
        yield return (new() { ["type"] = "cue_force", ["force"] = force / 2 }, TimeSpan.FromSeconds(0.2));
        yield return (new() { ["type"] = "cue_force", ["force"] = force }, TimeSpan.FromSeconds(0.4));
        yield return (new() { ["type"] = "shoot" }, TimeSpan.Zero);
    }

    static JArray ToJson(Vec place) => new((float)place.X, (float)place.Y);
}
