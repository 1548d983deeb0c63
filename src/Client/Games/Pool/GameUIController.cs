/*
 * Updates what surrounds the table. Change reads the state for the racks won and the trick shot
 * scores, and Restore runs it again with the remembered state forgotten. UpdateUI and
 * ToggleInteractableUIState take their values from the caller instead, for the rows of balls and
 * for the two bars that slide off the screen's sides.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Pool;

/// <summary>What stands round the table: whose balls are left, who has won which rack, and the player's controls.</summary>
sealed class GameUIController : TableUIController
{
    const double Slides = 0.2;
    const float interactableUIOffset = 400;

    string currentGameState = "";
    /// <summary>
    /// Null until the first toggle, so the first call gets past the check for equality whichever
    /// value it brings.
    /// </summary>
    bool? isHidden;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:best_of", "change:gs:round_winner"];

    /// <summary>The player's own seat has two forms.</summary>
    public required BallUI[] playerBalls { get; init; }

    public required BallUI enemyBalls { get; init; }

    public required SceneObject roundWinningContainer { get; init; }

    /// <summary>From the middle outwards.</summary>
    public required RoundedImage[] roundWinningIndicatorsP0 { get; init; }

    public required RoundedImage[] roundWinningIndicatorsP1 { get; init; }

    public required Transform powerBarWrapper { get; init; }

    public required Transform precisionBarWrapper { get; init; }

    public required TrickShotScores trickShotScores { get; init; }

    public Signal OnShowIntractableUI { get; } = new();

    public Signal OnHideIntractableUI { get; } = new();

    public override void Change()
    {
        base.Change();
        OnGameBestOfChange();
        var state = GameStore.Read("state").ToText();
        // Compares with the state of the previous call, so the scores play on the step out of the
        // trick shots and not on later changes during the pause.
        if (currentGameState == "trick_shots" && state == "between_hands")
            trickShotScores.Play();
        currentGameState = state;
    }

    protected override void Restore()
    {
        // With no earlier state, a restore into the pause does not play the scores.
        currentGameState = "";
        Change();
    }

    public void UpdateUI(IReadOnlyList<int> mine, IReadOnlyList<int> others, PlayerType turn)
    {
        foreach (var row in playerBalls)
            row.SetInfo(mine, turn == PlayerType.Player);
        enemyBalls.SetInfo(others, turn == PlayerType.Enemy);
    }

    public void ToggleInteractableUIState(bool isHidden)
    {
        if (this.isHidden == isHidden)
            return;
        this.isHidden = isHidden;
        // A slide that is still under way would pull the bar towards the other end.
        Tweens.Kill(powerBarWrapper);
        Tweens.Kill(precisionBarWrapper);
        powerBarWrapper.AnchoredMoveXTo(isHidden ? -interactableUIOffset : 0, Slides);
        // Both bars take equally long, so the signal on this one serves for the pair.
        precisionBarWrapper
            .AnchoredMoveXTo(isHidden ? interactableUIOffset : 0, Slides)
            .OnComplete((isHidden ? OnHideIntractableUI : OnShowIntractableUI).Raise);
    }

    void OnGameBestOfChange()
    {
        roundWinningContainer.SetActive((int)GameStore.Read("best_of", 0) > 1);
        // For seat 0, winners of 0, 1, 0 and -1 light two indicators for the player and one for
        // the other side; the negative entry counts for nobody.
        int[] winners = [.. (GameStore.Read("round_winner") as JArray ?? []).Select(seat => (int)seat)];
        var me = GameStore.GetMyIndex();
        Light(roundWinningIndicatorsP0, winners.Count(seat => seat == me));
        Light(roundWinningIndicatorsP1, winners.Count(seat => seat >= 0 && seat != me));
    }

    static void Light(RoundedImage[] indicators, int won)
    {
        // Racks beyond the number of indicators are not shown.
        for (var i = 0; i < indicators.Length; i++)
            indicators[i].ColorTo(i < won ? Interface.Theme.BrassLight : Interface.Theme.Ink, 0.35);
    }
}
