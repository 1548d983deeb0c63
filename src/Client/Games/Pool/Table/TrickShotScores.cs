/*
 * Plays the comparison after both trick shots. Play starts the Compare routine, which reads
 * distances and the other player's scene from the game state, fills in both sides, reveals them
 * one after the other, marks the nearer one and announces who breaks. Everything is read before
 * the first wait, so later changes of the state don't alter a running comparison. In names, scores
 * and rims, index 0 is one's own side and 1 the other player's, whatever their seats are.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Physics;

namespace Quorzel.Games.Pool;

/// <summary>Compares how near both players came to the target, and tells who will break.</summary>
sealed class TrickShotScores : Component
{
    /// <summary>In centimetres, for whoever has no distance.</summary>
    const float DefaultTrickShotDistance = 500;

    public required LoginTextUI[] names { get; init; }

    public required Label[] scores { get; init; }

    public required RoundedImage[] rims { get; init; }

    /// <summary>Where the other player's ball came to rest.</summary>
    public required SpriteRenderer opponentBall { get; init; }

    /// <summary>
    /// The routine wakes its object in the first steps and puts it to sleep in the last, so Play
    /// may be called while the object is inactive.
    /// </summary>
    public void Play() => Routines.Start(Compare(), GameStore.GAME_COROUTINES);

    /// <summary>As exact as it takes to tell them apart.</summary>
    public static string Format(float score, float other) =>
        score >= DefaultTrickShotDistance
            ? "-"
            : string.Format(
                CultureInfo.InvariantCulture,
                MathF.Abs(score - other) switch
                {
                    <= 0.01f => "{0:F7}cm",
                    <= 0.1f => "{0:F5}cm",
                    <= 1 => "{0:F3}cm",
                    _ => "{0:F1}cm",
                },
                score
            );

    IEnumerator<Wait> Compare()
    {
        var (me, distances) = (GameStore.GetMyIndex(), GameStore.Read("player_distances") as JArray ?? []);
        // A stored 0.123 becomes 12.3 centimetres. A missing seat or an entry that is no number
        // counts as 500, which Format writes as a dash and which loses to any shorter distance.
        float ScoreOf(int seat) =>
            seat < distances.Count && distances[seat].Type is JTokenType.Float or JTokenType.Integer
                ? (float)distances[seat] * 100
                : DefaultTrickShotDistance;
        var (mine, other) = (ScoreOf(me), ScoreOf(1 - me));
        // Number 0 is the cue ball, so the first other ball is the one that was shot at the
        // target. It stays null when the scene or its balls are missing.
        var ball = GameStore.Read($"player_scene_state.{1 - me}") is { } scene
            ? Json.Read<ExternalPhysics.Pool.SceneInfo>(scene)?.balls?.Find(ball => ball.number != 0)
            : null;

        Object.SetActive(true);
        // Both are formatted with the same difference, so they get equally many decimals: 12.34
        // and 12.3 are 0.04 apart and read 12.34000cm and 12.30000cm.
        for (var i = 0; i < names.Length; i++)
            names[i].SetUser(GameStore.GetPlayer(i == 0 ? me : 1 - me) as JObject ?? [], ItemsHelpers.DARK_BACKGROUND);
        (scores[0].Text, scores[1].Text) = (Format(mine, other), Format(other, mine));
        // A default scale is zero: both rims vanish and lose an earlier winner's colour before
        // they grow again.
        foreach (var rim in rims)
            (rim.OutlineColor, rim.Object.Transform.LocalScale) = (Interface.Theme.Line, default);
        rims[0].Object.Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack);
        yield return Wait.Seconds(0.75);
        rims[1].Object.Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack);
        // Without a real distance or a ball in the scene there is no place to show.
        if (other < DefaultTrickShotDistance && ball is not null)
        {
            opponentBall.Transform.AnchoredPosition = new(ball.center.x, ball.center.y);
            opponentBall.Transform.LocalScale = default;
            opponentBall.FadeTo(0.6f, 0.25);
            Tweens.Sequence().Append(opponentBall.Transform.ScaleTo(1.1f, 0.25)).Append(opponentBall.Transform.ScaleTo(1, 0.15));
        }
        yield return Wait.Seconds(1.5);
        // The smaller distance wins. With equal ones, also when neither player has any, no rim is
        // marked and the banner speaks of a tie.
        if (mine != other)
        {
            var winner = rims[mine < other ? 0 : 1];
            winner.OutlineColor = Interface.Theme.BrassLight;
            winner.Object.Transform.ScaleTo(1.12f, 0.175);
        }
        yield return Wait.Seconds(1.925);
        if (mine == other)
            PoolGameController.Instance?.PlayTextBannerMoment("games.pool.messages.trick_shot_tie");
        else
            PoolGameController.Instance?.PlayTextBannerMoment(
                "you_will_break",
                "opponent_will_break",
                "watched_break",
                mine < other ? me : 1 - me
            );
        // The ball hangs on the table and not below this object, so its fade can go on after the
        // object is switched off.
        opponentBall.FadeTo(0, 0.25);
        Object.SetActive(false);
    }
}
