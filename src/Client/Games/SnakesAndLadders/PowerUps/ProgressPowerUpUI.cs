/*
 * Lets the player pick one to six steps by tapping a die, in place of a throw. The panel is built
 * hidden and ShowProgress opens it; each time, WhenEnabled reads the state anew, bars steps that
 * lead off the board and lets the dice pop up in turn. A tap goes to RollTheDice, which checks
 * that the choice still holds, sends it, hides the panel and gives the usual die back.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>Six dice in place of one: the player chooses how far to go.</summary>
sealed class ProgressPowerUpUI : Component
{
    /// <summary>
    /// Centres run from -2.5 × 150 = -375 to 375, so the six dice take 886 of the panel's 960
    /// units.
    /// </summary>
    const float Size = 136,
        Between = 150;
    const double Next = 0.1,
        Pops = 0.3;

    public required DiceSpine[] skeletonGraphics { get; init; }
    public required SceneObject[] buttons { get; init; }

    public static SceneObject Build()
    {
        // An array, since the dice are used twice: as children of the buttons and as the source of
        // skeletonGraphics.
        SceneObject[] dice = [.. Enumerable.Range(0, 6).Select(_ => DiceSpine.Build(Size))];
        SceneObject[] buttons =
        [
            .. dice.Select(
                (die, index) =>
                    new SceneObject($"Steps{index + 1}")
                    {
                        Transform = { Size = new(Size), AnchoredPosition = new((index - 2.5f) * Between, 0) },
                        Components =
                        {
                            new Image { Color = SkiaSharp.SKColors.Transparent },
                            new TransparencyGroup(),
                            new DisabledFade(),
                            new Button(),
                        },
                        Children = { die },
                    }
            ),
        ];
        var panel = new SceneObject("Progress")
        {
            ActiveSelf = false,
            Transform = { Size = new(960, 190) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Theme.Radius.Panel,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                    Shadow = Theme.Rest,
                },
                new ProgressPowerUpUI { skeletonGraphics = [.. dice.Select(die => die.Get<DiceSpine>()!)], buttons = buttons },
            },
        };
        foreach (var button in buttons)
            panel.Children.Add(button);
        return panel;
    }

    protected override void WhenCreated()
    {
        for (var index = 0; index < buttons.Length; index++)
        {
            // A fresh variable in each round, so each button keeps its own number of steps.
            var steps = index + 1;
            buttons[index].Get<Button>()!.Clicked.AddListener(() => RollTheDice(steps));
        }
    }

    protected override void WhenEnabled()
    {
        var controller = GameController.Instance;
        var isReversed = PowerUp.IsPowerUpActivated(PowerUpKind.Reverse, controller.PlayerTurn);
        // Without a known position the player counts as standing at 0, before the first platform.
        var here = (int?)(GameStore.Read("players_positions") as JArray)?.ElementAtOrDefault(controller.PlayerTurn) ?? 0;
        // The farthest move that stays on the board. On platform 37 of 40, most is 3 and the dice
        // 1 to 3 can be tapped; reversed on platform 4, it is also 3, down to platform 1.
        var most = isReversed ? here - 1 : controller.Platforms.Count - here;
        for (var index = 0; index < buttons.Length; index++)
        {
            // Whoever can't move at all still has to choose.
            buttons[index].Get<Button>()!.Interactable = index < most || most < 1;
            // Shrunk to nothing here, before Animate's first wait, so the dice aren't seen at full
            // size beforehand.
            buttons[index].Transform.LocalScale = Vector3.Zero;
            skeletonGraphics[index].SetValue(index + 1, isReversed ? Dice.Color.Purple : Dice.Color.White, Dice.Type.Dots);
        }
        StartRoutine(Animate());
    }

    IEnumerator<Wait> Animate()
    {
        Sounds.PlaySFX("power_up_progress");
        // Each die starts 0.1 seconds after the one before and takes 0.3, so the last is full size
        // after about 0.9 seconds.
        foreach (var button in buttons)
        {
            yield return Wait.Seconds(Next);
            button.Transform.ScaleTo(1, Pops).Ease(Ease.OutBack);
        }
    }

    void RollTheDice(int steps)
    {
        var controller = GameController.Instance;
        // Checked again at the tap, because turn and state may have changed while the panel stood
        // open. A tap that fails sends nothing and leaves the panel as it is.
        if (
            !GameStore.IsMyTurn()
            || controller.MoveAnimation
            || controller.PowerUp.IsActivating
            || !PowerUp.IsPowerUpActivated(PowerUpKind.Progress, controller.PlayerTurn)
        )
            return;
        GameStore.UpdateGameState(new JObject { ["action"] = "progress_powerup_action", ["steps"] = steps });
        Object.SetActive(false);
        // Takes back what ShowProgress switched off when it opened the panel.
        controller.GameUI.EnableMyDice(true);
    }
}
