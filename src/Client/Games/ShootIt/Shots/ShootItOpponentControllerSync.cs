/*
 * Takes aim messages from GameStore.OnVisualSync and keeps the last force and direction as a
 * target, which Step eases the drawn values towards in every frame. Step alone decides on showing
 * and hiding, from the state of the match and the target force; a change of turn therefore only
 * has to zero the target.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.ShootIt;

/// <summary>Shows how the player in turn aims, while he does.</summary>
sealed class ShootItOpponentControllerSync : Component
{
    /// <summary>What is drawn nears what was told by this share in a second.</summary>
    const float Haste = 5;

    readonly Match match = ShootIt.Match;
    Vector2 currentDirection,
        lerpedDirection;
    float currentForce,
        lerpedForce;
    bool visible;

    public required RadialAimVisualizer radialAimVisualizer { get; init; }

    public static SceneObject Build()
    {
        var aim = RadialAimVisualizer.Build("OpponentAim", isShown: true);
        aim.Components.Add(new ShootItOpponentControllerSync { radialAimVisualizer = aim.Get<RadialAimVisualizer>()! });
        return aim;
    }

    public void SynControllerInput(JObject aim)
    {
        // The casts below rely on this check: two direction parts and a force, all finite numbers,
        // and a whole-number id. A missing force arrives as null and fails IsNumber.
        if (
            GameStore.IsMyTurn()
            || aim["direction"] is not JArray { Count: 2 } direction
            || !direction.Append(aim["force"]).All(IsNumber)
            || aim["id"] is not JValue { Value: long puck }
        )
            return;
        currentForce = Math.Clamp((float)aim["force"]!, 0, 1);
        currentDirection = Match.InvertHorizontally(new((float)direction[0], (float)direction[1]));
        // For an unknown id the ring stays where it was, though force and direction are already
        // taken. The 0 lets it idle only without force.
        if (match.SceneObjects.TryGetValue((uint)puck, out var aimed))
            radialAimVisualizer.Initialize(new(aimed.LocalPosition.X, aimed.LocalPosition.Y), 0);
    }

    protected override void WhenEnabled()
    {
        Listen(GameStore.OnVisualSync, SynControllerInput);
        Listen(match.OnPlayerTurnChange, OnPlayerTurnChange);
    }

    protected override void Step()
    {
        var mayAim =
            match is { CurrentGameState: GameState.MatchActive, InSimulation: false, TransformManipulationActive: false }
            && !GameStore.IsMyTurn();
        if (visible != (mayAim && currentForce > 0))
        {
            // Starts from no force but already in the told direction, so the arrow grows in place
            // instead of swinging over from an earlier aim.
            visible = !visible;
            (lerpedForce, lerpedDirection) = (0, currentDirection);
            radialAimVisualizer.ToggleVisualizerVisibility(visible);
        }
        if (!visible)
            return;
        // A frame of 0.02 s covers 0.1 of the gap. From 0.2 s on the clamp lands exactly on the
        // target, so a slow frame cannot overshoot.
        var share = Math.Clamp(Haste * Time.Delta, 0, 1);
        lerpedForce += (currentForce - lerpedForce) * share;
        lerpedDirection += (currentDirection - lerpedDirection) * share;
        radialAimVisualizer.VisualizeAimAndPower(lerpedDirection, lerpedForce);
    }

    void OnPlayerTurnChange(int seat) => (currentForce, currentDirection) = (0, default);

    /// <summary>
    /// A number too large for a float becomes infinite in the cast and is refused as well.
    /// </summary>
    static bool IsNumber(JToken? value) => value is { Type: JTokenType.Integer or JTokenType.Float } && float.IsFinite((float)value);
}
