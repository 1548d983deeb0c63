/*
 * Shows the target of the opening trick shot and moves it along with the game state. Entering
 * trick_shots places the target and starts its pulsing, OnShoot answers a shot with a short
 * bounce, and a later state fades it out. Change and the state event both end in OnStateChange,
 * which acts only when the state differs from the one remembered. The component sits on the parent
 * of both sprites, so moving its transform moves dot and shade together.
 */
using Newtonsoft.Json.Linq;
using Quorzel.NewEdge.GameState;

namespace Quorzel.Games.Pool;

/// <summary>The target to which both players shoot for the right to break.</summary>
sealed class PoolTrickShot : EngineStateBehaviour
{
    /// <summary>Said while only the other player's ball is awaited.</summary>
    public const string OpponentShoots = "trick_shot_waiting_for_opp";

    /// <summary>
    /// 160 pixels of the drawing are about 0.216 table widths, since the target hangs on the scaled
    /// plane.
    /// </summary>
    const float Size = 160 / PoolTable.Unit;

    string currentGameState = "";
    bool targetVisible;

    public required SpriteRenderer targetDotSprite { get; init; }

    public required SpriteRenderer targetShadeSprite { get; init; }

    public static SceneObject Build()
    {
        // Both start at alpha 0 and are only ever faded, so the objects themselves stay active.
        SpriteRenderer shade = PoolTable.Picture("target-shade", new(Size), PoolOrder.Lights),
            dot = PoolTable.Picture("target", new(Size), PoolOrder.Lights);
        (shade.Color, dot.Color) = (shade.Color.WithAlpha(0), dot.Color.WithAlpha(0));
        return new("Target")
        {
            Components =
            {
                new PoolTrickShot { targetDotSprite = dot, targetShadeSprite = shade },
            },
            Children =
            {
                new SceneObject("Shade") { Components = { shade } },
                new SceneObject("Dot") { Components = { dot } },
            },
        };
    }

    public override void Change()
    {
        base.Change();
        OnStateChange(GameStore.Read("state").ToText());
    }

    [KeyChangeEvent("change:gs:state", ReadKey = "state", Behavior = TriggerBehaviour.Instant)]
    public void OnStateChange(string newGameState)
    {
        // The same state may come in through Change and through the event; without this check the
        // tooltip would be called for twice.
        var isNew = newGameState != currentGameState;
        currentGameState = newGameState;
        if (!isNew)
            return;
        // The target outlasts between_hands: going from trick_shots to between_hands leaves it
        // standing, and the state after that hides it.
        if (newGameState == "trick_shots")
            ShowTarget();
        else if (targetVisible && newGameState != "between_hands")
            HideTarget();
    }

    [KeyChangeEvent("change:gs:player_states", ReadKey = "player_states")]
    public void OnPlayerStatesUpdated(string[] states)
    {
        // A seat outside the list gives null instead of an exception, and so no message. Being
        // done while the state is still trick_shots means that the other shot is missing.
        if (currentGameState == "trick_shots" && GameStore.IAmPlaying() && states.ElementAtOrDefault(GameStore.GetMyIndex()) == "done")
            PoolGameController.Instance?.messageController.AddMessageToQueue(OpponentShoots);
    }

    public void OnShoot()
    {
        if (!targetVisible)
            return;
        // The endless pulsing drives the same scale and has to stop first, or both would pull at
        // the dot. It then shrinks to 0.8 and springs back to 1, half a second in all; the shade
        // keeps its size.
        Tweens.Kill(targetDotSprite.Transform);
        Tweens
            .Sequence()
            .Append(targetDotSprite.Transform.ScaleTo(0.8f, 0.15))
            .Append(targetDotSprite.Transform.ScaleTo(1, 0.35).Ease(Ease.OutBack));
    }

    void ShowTarget()
    {
        PoolGameController.Instance?.OnBoarding.ShowTrickShotTooltip();
        // Both coordinates are needed, so a centre with fewer than two entries shows no target.
        // The tooltip above is called for either way.
        if (targetVisible || GameStore.Read("scene_state.target.center") is not JArray { Count: > 1 } center)
            return;
        targetVisible = true;
        // The centre is in table units, as the parent is the plane.
        Transform.AnchoredPosition = new((float)center[0], (float)center[1]);
        targetDotSprite.FadeTo(1, 0.25).After(0.25);
        targetShadeSprite.FadeTo(1, 0.25).After(0.25);
        // It breathes until somebody shoots.
        targetDotSprite.Transform.ScaleTo(1.12f, 0.6).Ease(Ease.InOutSine).Loop(thereAndBack: true);
        PoolGameController.Instance?.PlayTextBannerMoment("games.pool.messages.break_shot");
    }

    void HideTarget()
    {
        targetVisible = false;
        // Ends the pulsing, which would otherwise run on unseen. The fades act on the sprites and
        // not on this transform.
        Tweens.Kill(targetDotSprite.Transform);
        targetDotSprite.FadeTo(0, 0.25);
        targetShadeSprite.FadeTo(0, 0.25);
    }
}
