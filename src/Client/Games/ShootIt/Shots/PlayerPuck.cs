/*
 * Shows one puck and, if it is the player's, takes it from press to shot. ToggleController lets it
 * be aimed, a press selects it, and the aim controller then reports the pull through
 * OnControllerInputUpdate and its end through OnControllerRelease. The selected puck is kept in
 * the match, shared by all pucks, and the shot is taken from there. InitializePuck has to run
 * first, since ownership decides nearly everything else.
 */
using System.Numerics;

namespace Quorzel.Games.ShootIt;

/// <summary>A puck on the field. The player's own are aimed and shot.</summary>
sealed class PlayerPuck : Component, IWorldPressHandler
{
    /// <summary>In a second, at most.</summary>
    const int InputSyncUpdateFrequency = 5;

    const float MinForceAllowed = 0.05f,
        MinTimeRequiredToShoot = 0.5f;
    const double HighlightSeconds = 0.25;

    readonly Match match = ShootIt.Match;
    /// <summary>
    /// The state that the light is fading to, not what is seen at the moment. It starts as false to
    /// match the alpha of 0 set in Build.
    /// </summary>
    bool highlightEnabled;
    double lastInputSyncTime;

    /// <summary>It can be aimed.</summary>
    public bool controllerEnabled { get; private set; }

    public bool isMine { get; private set; }

    /// <summary>Its number in the state.</summary>
    public uint assignedId { get; private set; }

    public required RadialAimController radialAimController { get; init; }
    public required SpriteRenderer puckSpriteRenderer { get; init; }
    public required SpriteRenderer highlightSpriteRenderer { get; init; }

    /// <summary>Its radius is 1.</summary>
    public static SceneObject Build()
    {
        // About 2.13 wide and 2.27 high. The picture is 8 higher than wide for its lower edge, so
        // moving it down by half of that, 4 / 60, puts the middle of its face on the puck's.
        var puck = FieldOrder.Picture("blue-star", new Vector2(128, 136) / 60, FieldOrder.DefaultPuck);
        var light = FieldOrder.Picture("highlight", new(3.4f), FieldOrder.Highlight);
        light.Color = light.Color.WithAlpha(0);
        var aim = new RadialAimController();
        return new("Puck")
        {
            // A little more than is seen, for thumbs.
            Components =
            {
                new CircleCollider { Radius = 1.2f },
                aim,
                new PlayerPuck
                {
                    radialAimController = aim,
                    puckSpriteRenderer = puck,
                    highlightSpriteRenderer = light,
                },
            },
            Children =
            {
                FieldOrder.ShadowBelow(),
                new SceneObject("Highlight") { Components = { light } },
                // The picture has its edge below.
                new SceneObject("Picture") { Transform = { LocalPosition = new(0, -4 / 60f, 0) }, Components = { puck } },
            },
        };
    }

    public void OnWorldPress()
    {
        if (controllerEnabled && !RadialAimController.PreventUserInput())
            SelectPuck();
    }

    public void InitializePuck(bool myPuck, uint id)
    {
        (isMine, assignedId) = (myPuck, id);
        puckSpriteRenderer.Sprite = Resources.Load<Sprite>("Sprites/ShootIt/" + (myPuck ? "blue-star" : "red-rays"));
        SetAppropriateSpriteSortingOrder();
        // Only the player's own pucks get callbacks, so the others never send or shoot anything.
        if (myPuck)
            radialAimController.InitializeAimController(OnControllerRelease, MinForceAllowed, OnControllerInputUpdate);
    }

    /// <summary>Lets it be aimed if the player may shoot now.</summary>
    public void ToggleController() => ToggleController(!PreventUserInput());

    public void ToggleController(bool value)
    {
        // An opponent's puck stays off whatever is asked. An unchanged value ends below, so
        // repeated calls start no new fade.
        value &= isMine;
        if (value == controllerEnabled)
            return;
        controllerEnabled = value;
        radialAimController.ToggleController(value);
        // Control can be taken away while the puck is held, for instance when the turn ends, and
        // then the aim must vanish with it.
        if (!value && match.SelectedPuck == this)
            DeselectPuck();
        ToggleHighlight(value);
    }

    public void ToggleHighlight(bool value)
    {
        if (!isMine || value == highlightEnabled)
            return;
        highlightEnabled = value;
        // Ends a fade that is still running, which would otherwise pull the alpha the other way.
        Tweens.Kill(highlightSpriteRenderer);
        highlightSpriteRenderer.FadeTo(value ? 1 : 0, HighlightSeconds);
    }

    /// <summary>Whether the player may not shoot it now.</summary>
    bool PreventUserInput() =>
        !isMine
        || !GameStore.IsMyTurn()
        || match.CurrentGameState != GameState.MatchActive
        || match.WaitingForPhysicsResponse
        || match.WaitingForBackendPhysicsResponseInternal
        || match.TransformManipulationActive
        || match.InSimulation;

    void SetAppropriateSpriteSortingOrder() =>
        puckSpriteRenderer.SortingOrder = isMine ? FieldOrder.PlayerOwnedPuck : FieldOrder.DefaultPuck;

    void SelectPuck()
    {
        // Puts out the lights only. The other pucks can still be aimed, which is why a cancelled
        // shot just has to light them again.
        ToggleAllPucksHighlight(false);
        puckSpriteRenderer.SortingOrder = FieldOrder.SelectedPuck;
        match.SelectedPuck = this;
        RadialAimVisualizer.instance?.ToggleVisualizerVisibility(true);
    }

    /// <summary>
    /// Leaves match.SelectedPuck as it is, because OnControllerRelease calls this before the shot
    /// that still needs it.
    /// </summary>
    void DeselectPuck()
    {
        SetAppropriateSpriteSortingOrder();
        RadialAimVisualizer.instance?.ToggleVisualizerVisibility(false);
    }

    void ToggleAllPucksHighlight(bool value)
    {
        foreach (var puck in match.Pucks)
            puck.ToggleHighlight(value);
    }

    /// <summary>Told as long as the puck is held, and once more without force when it is let go.</summary>
    void OnControllerInputUpdate(Vector2 direction, float force)
    {
        // At 5 in a second, a report within 0.2 seconds of the last one sent is dropped, not
        // queued.
        if (
            Time.Unscaled - lastInputSyncTime <= 1.0 / InputSyncUpdateFrequency
            || PreventUserInput()
            || SignedIn.Settings is not { shoot_it_sync_player_inputs_enabled: true }
        )
            return;
        lastInputSyncTime = Time.Unscaled;
        ShootIt.SyncAimController(direction, force);
    }

    void OnControllerRelease(Vector2 direction, float force)
    {
        // The turn may have ended or a simulation begun while the puck was held.
        if (PreventUserInput())
        {
            DeselectPuck();
            return;
        }
        // A shot that is seen here must not come too late for the server.
        if (ShootIt.ClientSidePredictionEnabled() && ShootItGameManager.Instance?.CurrentPlayerRemainingTime < MinTimeRequiredToShoot)
        {
            // Also takes away the aim, since ToggleController deselects the puck that is selected.
            // If there is no game manager, the comparison above is false and the shot goes on.
            ToggleAllControllers(false);
            return;
        }
        DeselectPuck();
        // Too weak a pull, or a release behind a popup, cancels the shot. The turn goes on, so the
        // lights return and a puck can be chosen again.
        if (force < MinForceAllowed || RaycastInputController.IsBehindPopup())
        {
            ToggleAllPucksHighlight(true);
            return;
        }
        // Must come before the selection is cleared, as the call names no puck. Clearing it before
        // the controllers go off keeps ToggleController from deselecting a second time.
        ShootIt.ShootSelectedPuck(direction, force);
        match.SelectedPuck = null;
        ToggleAllControllers(false);
    }

    /// <summary>
    /// Even with true, only the player's own pucks would be switched on.
    /// </summary>
    void ToggleAllControllers(bool value)
    {
        foreach (var puck in match.Pucks)
            puck.ToggleController(value);
    }
}
