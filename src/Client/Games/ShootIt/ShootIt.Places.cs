/*
 * Brings pucks and ball to the places in the current scene state, either at once or in a glide.
 * Both ways take their pucks from Places, which pairs them with the state's bodies by id and
 * leaves out those the state doesn't list. A glide holds TransformManipulationActive from the
 * request to its end, then places everything exactly and raises OnAnimatedSceneResetComplete.
 */
using System.Numerics;

namespace Quorzel.Games.ShootIt;

// How pucks and ball get to where the server has them.
public sealed partial class ShootIt
{
    internal const string SyncRoutines = "IEAnimateSyncSceneStateObjects";

    const double LineUpSeconds = 1,
        CorrectionSeconds = 0.5;

    /// <summary>At once.</summary>
    internal static void SyncSceneStateObjects()
    {
        foreach (var (puck, place) in Places())
        {
            Put(puck.Transform, place);
            puck.ToggleController();
        }
        if (Match is { Ball: { } ball, CurrentSceneState.ball: { } body })
            ball.JumpTo(new(body.position.x, body.position.y));
    }

    /// <summary>Lets them glide there.</summary>
    /// <param name="isCorrection">Only something is put right. Otherwise both sides line up.</param>
    internal static void SyncSceneStateObjectsAnimated(double delay, bool isCorrection)
    {
        if (Match.TransformManipulationActive)
            return;
        // Raised before the routine starts, so the delay counts as well and a second request in
        // that time is dropped.
        Match.TransformManipulationActive = true;
        Routines.Start(Glide(Match, delay, isCorrection), SyncRoutines);
    }

    /// <summary>
    /// Starts and ends with no speed: 0.25 gives about 0.16, 0.5 gives 0.5, and 1 gives 1. The
    /// tutorial uses it too. It expects a value from 0 to 1.
    /// </summary>
    internal static float BezierBlend(float t) => t * t * (3 - 2 * t);

    static IEnumerator<Wait> Glide(Match match, double delay, bool isCorrection)
    {
        yield return Wait.Seconds(delay);
        var ball = match.Ball!;
        ball.ballTrail.Object.SetActive(false);
        (Transform Body, Vector2 From, Func<Vector2> To)[] ways =
        [
            .. Places().Select(entry => (entry.Puck.Transform, PlaceOf(entry.Puck.Transform), (Func<Vector2>)(() => entry.Place))),
            (ball.Transform, PlaceOf(ball.Transform), () =>
                match.CurrentSceneState?.ball?.position is { } place ? new(place.x, place.y) : PlaceOf(ball.Transform)
            ),
        ];
        var seconds = isCorrection ? CorrectionSeconds : LineUpSeconds;
        for (double passed = 0; passed < seconds; passed += Time.Delta)
        {
            var share = BezierBlend((float)(passed / seconds));
            // The pucks' targets were fixed when the list was made, after the delay. The ball's is
            // asked for in each frame, so it follows a newer state, and without one the ball stays
            // where it is.
            foreach (var (body, from, to) in ways)
                Put(body, Vector2.Lerp(from, to(), share));
            yield return Wait.NextFrame;
        }
        // The loop ends before the share reaches 1, so the exact places come from the call below.
        // The flag is lowered first, so whoever hears the event can start another glide.
        match.TransformManipulationActive = false;
        SyncSceneStateObjects();
        match.OnAnimatedSceneResetComplete.Raise(isCorrection);
    }

    static IEnumerable<(PlayerPuck Puck, Vector2 Place)> Places() =>
        from puck in Match.Pucks
        let body = Match.CurrentSceneState?.pucks?.FirstOrDefault(body => body.id == puck.assignedId)
        where body is not null
        select (puck, new Vector2(body.position.x, body.position.y));

    static Vector2 PlaceOf(Transform body) => new(body.LocalPosition.X, body.LocalPosition.Y);

    static void Put(Transform body, Vector2 place) => body.LocalPosition = new(place, 0);
}
