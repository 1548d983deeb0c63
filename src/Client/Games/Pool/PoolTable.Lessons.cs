using System.Numerics;
using Quorzel.Interface;

namespace Quorzel.Games.Pool;

// What the first shots explain.
abstract partial class PoolTable
{
    static PoolOnBoarding BuildLessons(Controls controls, Interaction interaction)
    {
        var hand = Drawing("Finger", "finger", new(128));
        hand.ActiveSelf = false;
        SceneObject settings = Tooltip("SettingsTooltip", "games.pool.onboarding.settings", new(-640 * TableLayout.AfterReading, 330)),
            spin = Tooltip("SpinTooltip", "games.pool.onboarding.spin", new(640, SpinMiddle)),
            trick = Tooltip("TrickShotTooltip", "games.pool.onboarding.trick_shot", new(0, -430));
        trick.Components.Add(new TransparencyGroup { BlocksRays = false });
        var boarding = new PoolOnBoarding
        {
            hand = hand.Transform, precisionTransform = controls.Wheel.Transform, powerTransform = controls.Power.Object.Find("Window")!.Transform,
            precision = controls.Wheel, power = controls.Power,
            settingsTooltip = settings, spinTooltip = spin, trickShotTooltip = trick,
            interaction = interaction, uiController = controls.Interface,
        };
        var lessons = Filling("Lessons", settings, spin, trick, hand);
        controls.Object.Children.Add(lessons);
        lessons.SiblingIndex = controls.Spin.background.Object.SiblingIndex;
        controls.Object.Components.Add(boarding);
        return boarding;
    }

    static SceneObject Tooltip(string name, string term, Vector2 place)
    {
        var text = Theme.Body1.Label(Theme.Ink);
        text.Wraps = false;
        return new(name)
        {
            ActiveSelf = false,
            Transform = { AnchoredPosition = place },
            Components =
            {
                new RoundedImage { Color = Theme.CardPaper, Radius = Theme.Radius.Button, Shadow = Theme.Lifted, TakesRays = false },
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(40, 22) },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { new SceneObject("Text") { Components = { text, new LocalizedText { Term = term } } } },
        };
    }
}
