/*
 * Holds the balls of one table and takes a shot from a client's message to the balls at rest.
 * Shoot opens the message with the key of the turn, checks it, runs the simulation and keeps the
 * response; while that is held, IsRunning is true and further shots are ignored. Settle turns the
 * response into a ShotStory and the new balls, then calls Turn, which raises the number and makes
 * new keys. Describe writes the present state for clients, including the key with which they close
 * their next shot.
 */
using System.Security.Cryptography;
using MessagePack;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Physics;
using Quorzel.Rules.Physics.Pool;
using Ball = Quorzel.Rules.Physics.ExternalPhysics.Pool.Ball;

namespace Quorzel.LocalServer.Tables.Pool;

/// <summary>The balls on the cloth, and the shot that is being played among them. Numbers go out as they came in, or clients report a difference.</summary>
sealed class PoolScene
{
    /// <summary>The seconds between two frames of a replay.</summary>
    public const float Frame = 1 / 60f;

    /// <summary>Where a cue ball lies that nobody has put anywhere; the kitchen ends there.</summary>
    public static readonly Vec HeadSpot = new(-0.4755, 0);

    static readonly PoolTable table = new(PoolTable.UsualMeasures);

    /// <summary>
    /// Key, signature and props are renewed together by Close on each turn; lastMessage outlives
    /// the turn, so that a repeat is still known afterwards.
    /// </summary>
    string key = "",
        signature = "",
        props = "",
        lastMessage = "";
    JObject? lastShot,
        replay;
    /// <summary>
    /// Set from an accepted shot until Settle, and so the mark of a running one.
    /// </summary>
    ExternalPhysics.Pool.SimulationResponse? response;

    /// <param name="turns">The number of the first turn.</param>
    public PoolScene(IEnumerable<Ball> balls, int turns)
    {
        Balls = [.. balls];
        Turns = turns;
        // Must follow the assignment of Balls, which it encrypts into props.
        Close();
    }

    public List<Ball> Balls { get; private set; }

    public int Turns { get; private set; }

    public bool IsRunning => response is not null;

    /// <summary>
    /// Without a rotation the ball gets the identity quaternion, which means not turned at all.
    /// </summary>
    public static Ball At(int number, Vec place, float[]? rotation = null) =>
        new()
        {
            number = number,
            center = new((float)place.X, (float)place.Y),
            rotation = rotation ?? [0, 0, 0, 1],
        };

    /// <summary>Whether the cue ball may be put there.</summary>
    public static bool IsFree(IEnumerable<Ball> balls, Vec place, InHand inHand)
    {
        // The slack lets through places that rounding to float has pushed slightly over a limit.
        const double Radius = PoolBall.BallRadius,
            Slack = 0.0005;
        // Refuses outright when the cue ball is not in hand. The sum is finite only if both
        // coordinates are, so NaN and infinity fail here. Any InHand but Anywhere keeps the ball
        // in the kitchen, up to X = -0.475. The cue ball's own old place is no obstacle.
        return inHand != InHand.No
            && double.IsFinite(place.X + place.Y)
            && Math.Abs(place.X) <= table.HalfLength - Radius + Slack
            && Math.Abs(place.Y) <= table.HalfWidth - Radius + Slack
            && (inHand == InHand.Anywhere || place.X <= HeadSpot.X + Slack)
            && balls.All(ball => ball.number == 0 || Distance(ball, place) > 2 * Radius - Slack);
    }

    /// <summary>The place in the kitchen nearest to its spot where the cue ball touches no other.</summary>
    public static Vec FreePlace(IReadOnlyCollection<Ball> balls)
    {
        // Searches a grid of 0.01 from the head spot, up to 0.44 back and 0.4 to either side,
        // nearest first. It asks for 0.0025 more than touching distance, so the result also passes
        // the looser test in IsFree. First throws if no place is free.
        const double Step = 0.01;
        return (
            from back in Enumerable.Range(0, 45)
            from aside in Enumerable.Range(-40, 81)
            orderby back * back + aside * aside
            select HeadSpot + new Vec(-back, aside) * Step
        ).First(place => balls.All(ball => ball.number == 0 || Distance(ball, place) > 2 * PoolBall.BallRadius + Step / 4));
    }

    /// <summary>A shot in the form in which clients send it.</summary>
    public string Close(JObject shot) =>
        Convert.ToBase64String(ShotCipher.For(key).Encrypt(System.Text.Encoding.UTF8.GetBytes(shot.Text())));

    /// <returns>Null if it was not made for this turn.</returns>
    public JObject? Open(string message)
    {
        // Text that is not Base64 and text that does not decrypt end in the catch; decrypted text
        // that is no JSON object gives null through the cast.
        try
        {
            return Json.TryParse(System.Text.Encoding.UTF8.GetString(ShotCipher.For(key).Decrypt(Convert.FromBase64String(message))))
                as JObject;
        }
        catch (Exception failure) when (failure is FormatException or CryptographicException)
        {
            return null;
        }
    }

    /// <summary>Plays a shot. It lasts until <see cref="Settle"/>.</summary>
    public Outcome Shoot(string message, PoolCue cue, InHand inHand, out TimeSpan lasts)
    {
        lasts = default;
        // A client that has lost its connection sends the same again.
        if (IsRunning || message == lastMessage)
            return Outcome.Ignored;
        // Open fails for a message closed with another turn's key, Read for missing or senseless
        // numbers. Neither changes the scene.
        if (Open(message) is not { } wanted || Read(wanted, cue) is not { } shot)
            return Outcome.Refused;

        // Works on a copy, so a refusal further down leaves Balls as they were. Even an accepted
        // shot changes them only in Settle.
        var balls = Balls.ToList();
        // Once the field is there it has to be valid: sent without ball in hand, or as a JSON
        // null, it gets the whole shot refused.
        if (wanted["cue_ball_position"] is { } put)
        {
            if (Numbers(put) is not [var x, var y] || !IsFree(balls, new(x, y), inHand))
                return Outcome.Refused;
            balls.RemoveAll(ball => ball.number == 0);
            balls.Insert(0, At(0, new(x, y)));
        }
        // The other balls reach the simulation inside props, as they lay when the turn began; only
        // the cue ball is passed openly, since it may just have been moved.
        response = ExternalPhysics.Pool.Simulate(
            new()
            {
                turn = Turns,
                shot_info = ExternalPhysics.Pool.Encrypt(shot, key),
                encrypted_props = props,
                signature = signature,
                cue_ball = balls.Find(ball => ball.number == 0),
            },
            error => throw new InvalidOperationException(error)
        );
        if (response is null)
            return Outcome.Refused;

        // Remembered only after success, so a refused message is judged afresh when it comes
        // again.
        lastMessage = message;
        lastShot = Describe(shot);
        replay = Describe(response);
        // One iteration is one frame, so 300 iterations last 5 seconds.
        lasts = TimeSpan.FromSeconds(response.iterations * Frame);
        return Outcome.Done;
    }

    /// <summary>All balls lie still again.</summary>
    public ShotStory Settle()
    {
        // Read before the response is let go below. Calling this with no shot running fails on the
        // null response.
        var story = ShotStory.Of(response!);
        Balls = response!.scene_info!.balls!;
        // A potted cue ball is put back at the head of the list, on a free place in the kitchen,
        // so the next turn has one to play or to move.
        if (story.IsCueBallPotted)
            Balls.Insert(0, At(0, FreePlace(Balls)));
        (response, replay, lastShot) = (null, null, null);
        Turn();
        return story;
    }

    public void Turn()
    {
        // Both steps belong together: props must be made anew for each number, and a message for
        // the turn before must stop opening. A turn that ran out comes here without a shot.
        Turns++;
        Close();
    }

    public void Describe(JObject state)
    {
        state["scene_state"] = DescribeBalls();
        // Batches take nothing away, so what only the first shot has is told to be gone.
        state["scene_state"]!["target"] = null;
        state["total_turns"] = Turns;
        state["animation"] = IsRunning;
        // This and the replay are null unless a shot is running.
        state["last_shot"] = lastShot;
        state["physics_response"] = replay;
        state["e_shot_angle"] = key;
        state["encrypted_props"] = props;
        state["signature"] = signature;
        state["break_forces"] = new JArray(PoolTable.UsualMeasures);
        state["integration_parameters"] = new JObject { ["dt"] = Frame };
    }

    public JObject DescribeBalls() =>
        new()
        {
            ["balls"] = new JArray(
                Balls.Select(ball => new JObject
                {
                    ["center"] = new JArray(ball.center.x, ball.center.y),
                    ["rotation"] = new JArray(ball.rotation ?? []),
                    ["number"] = ball.number,
                })
            ),
            ["target"] = null,
        };

    /// <summary>
    /// The power of the cue comes from the player's own cue, never from the message. A zero
    /// direction is refused, a missing force turns into a JSON null that Numbers rejects, and a
    /// missing incline counts as 0.
    /// </summary>
    static ExternalPhysics.Pool.ShotInfo? Read(JObject shot, PoolCue cue) =>
        Numbers(shot["direction"]) is [var x, var y]
        && (x, y) != (0, 0)
        && Numbers(shot["distance_from_center"]) is [var right, var up]
        && Numbers(new JArray(shot["force"]!, shot["incline_angle"] ?? 0)) is [var force, var incline]
            ? new()
            {
                direction = [x, y],
                distance_from_center = [right, up],
                force = force,
                incline_angle = incline,
                modifiers = cue.Modifiers,
            }
            : null;

    /// <returns>Null if any of it is no number, or no sensible one.</returns>
    static float[]? Numbers(JToken? list) =>
        list is JArray array && array.All(one => one.Type is JTokenType.Integer or JTokenType.Float && float.IsFinite((float)one))
            ? [.. array.Select(one => (float)one)]
            : null;

    static JObject Describe(ExternalPhysics.Pool.ShotInfo shot) =>
        new()
        {
            ["direction"] = new JArray(shot.direction!),
            ["force"] = shot.force,
            ["distance_from_center"] = new JArray(shot.distance_from_center!),
            ["modifiers"] = new JObject
            {
                ["power"] = shot.modifiers!.power,
                ["spin"] = shot.modifiers.spin,
                ["max_masse_angle"] = shot.modifiers.max_masse_angle,
            },
            ["incline_angle"] = shot.incline_angle,
        };

    /// <summary>
    /// The playback goes out as MessagePack in Base64, because JSON cannot carry bytes; the rest is
    /// plain JSON.
    /// </summary>
    static JObject Describe(ExternalPhysics.Pool.SimulationResponse response) =>
        new()
        {
            ["playback_objects"] = Convert.ToBase64String(MessagePackSerializer.Serialize(response.playback_objects)),
            ["collisions"] = new JArray(
                response.collisions!.Select(hit => new JObject
                {
                    ["body_a"] = hit.body_a,
                    ["body_b"] = hit.body_b,
                    ["iteration"] = hit.iteration,
                })
            ),
            ["pottings"] = new JArray(
                response.pottings!.Select(potted => new JObject
                {
                    ["body"] = potted.body,
                    ["iteration"] = potted.iteration,
                    ["pocket"] = potted.pocket,
                    ["velocity"] = new JArray(potted.velocity!),
                })
            ),
            ["iterations"] = response.iterations,
            ["turn"] = response.turn,
        };

    static double Distance(Ball ball, Vec place) => (new Vec(ball.center.x, ball.center.y) - place).Length;

    /// <summary>Everything that clients pass on unread belongs to one turn.</summary>
    void Close()
    {
        (key, signature) = (RandomNumberGenerator.GetHexString(32), RandomNumberGenerator.GetHexString(32));
        // Needs the new key and signature from the line above: the key goes inside, and the
        // signature encrypts the whole.
        props = new ExternalPhysics.Pool.Props
        {
            balls = Balls,
            break_forces = [.. PoolTable.UsualMeasures],
            dt = Frame,
            e_shot_angle = key,
        }.Encrypt(signature);
    }
}
