/*
 * Builds the first-game hints for the pool table and hands them to a PoolOnBoarding, which gets
 * the controls they are about as well. BuildLessons makes one paper per lesson through Hint, puts
 * them and a pointing finger into a single layer among the controls, and returns the component so
 * that the game controller can call on it. Finger and papers start inactive, so nothing shows
 * until something wakes them.
 */
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel.Games.Pool;

// What the first shots explain.
abstract partial class PoolTable
{
    /// <summary>Hints stand beside the control that they are about, and end or begin there.</summary>
    const float BesideLeft = -1000,
        BesideRight = 1000,
        OnLowerWood = -484,
        OnUpperWood = 353;

    /// <summary>
    /// Needs finished controls, since it looks up the wheel, the power bar's window and the spin
    /// background in them.
    /// </summary>
    static PoolOnBoarding BuildLessons(Controls controls, Interaction interaction)
    {
        var hand = Drawing("Finger", "finger", new(128));
        hand.ActiveSelf = false;
        // The pivot decides which way a paper grows: 1 at x 1000 puts its right edge there, 0 at x
        // -1000 its left edge. The settings hint changes sides with AfterReading, and its pivot
        // must turn with it, or the paper would stick out beyond its anchor.
        SceneObject aiming = Hint("AimingTooltip", "games.pool.onboarding.aiming", new(BesideRight, OnLowerWood), 1),
            power = Hint("PowerTooltip", "games.pool.onboarding.power", new(BesideLeft, OnLowerWood), 0),
            settings = Hint(
                "SettingsTooltip",
                "games.pool.onboarding.settings",
                new(BesideRight * TableLayout.AfterReading, OnUpperWood),
                TableLayout.AfterReading > 0 ? 1 : 0
            ),
            spin = Hint("SpinTooltip", "games.pool.onboarding.spin", new(BesideRight, SpinMiddle), 1),
            ball = Hint("BallTooltip", "games.pool.onboarding.ball_in_hand", default),
            trick = Hint("TrickShotTooltip", "games.pool.onboarding.trick_shot", new(0, OnUpperWood));
        trick.Components.Add(new TransparencyGroup { BlocksRays = false });
        var boarding = new PoolOnBoarding
        {
            hand = hand.Transform,
            precisionTransform = controls.Wheel.Transform,
            powerTransform = controls.Power.Object.Find("Window")!.Transform,
            precision = controls.Wheel,
            power = controls.Power,
            aimingTooltip = aiming,
            powerTooltip = power,
            settingsTooltip = settings,
            spinTooltip = spin,
            ballTooltip = ball,
            trickShotTooltip = trick,
            interaction = interaction,
            uiController = controls.Interface,
        };
        var lessons = new Filling("Lessons") { Children = { aiming, power, settings, spin, ball, trick, hand } };
        controls.Object.Children.Add(lessons);
        // Adding comes first, as the index counts among the siblings. The layer takes the place
        // that the spin background held instead of staying last.
        lessons.Object.SiblingIndex = controls.Spin.background.Object.SiblingIndex;
        controls.Object.Components.Add(boarding);
        return boarding;
    }

    /// <param name="pivot">Which part of its width stands there.</param>
    static SceneObject Hint(string name, string term, Vector2 place, float pivot = 0.5f)
    {
        var paper = PlayCardHint.Paper(term);
        (paper.Name, paper.ActiveSelf) = (name, false);
        (paper.Transform.Pivot, paper.Transform.AnchoredPosition) = (new(pivot, 0.5f), place);
        return paper;
    }
}
