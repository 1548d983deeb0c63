/*
 * Plays what is seen and heard when a power-up begins. Activate shows the card large with the
 * player's die switched off, then branches by kind; the longer effects are routines of their own,
 * which it waits for. All of it reads the game store for the outcome and moves only what is on
 * screen. The routine is started by ActivatePowerUp and can be stopped halfway by Restore, which
 * then clears the flags and the card itself.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

sealed partial class PowerUp
{
    /// <summary>
    /// The effect waits for the whole card: 0.334 in, 1.25 to read, 0.334 out, so about 1.9
    /// seconds.
    /// </summary>
    const double CardFades = 0.334,
        CardStays = 1.25;
    /// <summary>
    /// The card starts at three times its size and drops to 1.37 while it fades in.
    /// </summary>
    const float CardFrom = 3,
        CardSize = 1.37f,
        TurnsInSecond = 2,
        GatheringRadius = 1.2f;

    /// <summary>The card comes, is read, and goes; then the power-up does what it does.</summary>
    IEnumerator<Wait> Activate(PowerUpKind kind, int seat)
    {
        ActivationPowerUpStateEnabled = true;
        Controller.GameUI.EnableMyDice(false);
        Sounds.PlaySFX("power_ups_activation_card");
        // The card tells what it does, and not who has used it.
        GameStore.gameModule?.EmitActionBubble(PowerUpItem.TitleOf(kind), seat, "text");
        var card = PowerUpItem.Build("Card");
        Stage.Children.Add(card);
        card.Get<PowerUpItem>()!.Initialize(kind);
        var group = card.Get<TransparencyGroup>()!;
        group.Alpha = 0;
        group.FadeTo(1, CardFades).Ease(Ease.InQuad);
        card.Transform.LocalScale = new(CardFrom);
        card.Transform.ScaleTo(CardSize, CardFades).Ease(Ease.OutBack);
        // Tweens run on their own, so the wait must cover the fade as well as the reading time.
        yield return Wait.Seconds(CardFades + CardStays);
        group.FadeTo(0, CardFades).Ease(Ease.InQuad);
        yield return Wait.Seconds(CardFades);
        card.Destroy();
        ActivationPowerUpStateEnabled = false;
        if (GameStore.IAmPlaying())
            Controller.GameUI.EnableMyDice(true);
        switch (kind)
        {
            case PowerUpKind.SwitchPlayers:
                yield return StartRoutine(SwitchPlayers());
                break;
            case PowerUpKind.Progress:
                // Lets ShowProgress open the six dice again. They still stay shut while
                // IsActivating holds, that is until the next Begin.
                progressPowerUpPlayed = false;
                break;
            case PowerUpKind.DestroyPowerUps:
                yield return StartRoutine(DestroyPowerUps(seat));
                break;
            case PowerUpKind.Shield:
                Sounds.PlaySFX("power_up_shield");
                Controller.Players.List[seat].EnableShield(true);
                break;
            case PowerUpKind.DoubleRollValue:
                Sounds.PlaySFX("power_up_double_the_value");
                Sparkle(seat);
                yield return Wait.Seconds(0.5);
                // The die turns red only half a second after the sparks start over it.
                Controller.GameUI.DiceOf(seat).Idle(Dice.Color.Red);
                break;
            case PowerUpKind.FreezeLadders:
                Sounds.PlaySFX("power_up_blizzard");
                yield return Wait.Seconds(1);
                FreezeLadders(true, animate: true);
                break;
            case PowerUpKind.Reverse:
                yield return StartRoutine(Reverse());
                break;
        }
        Controller.Snakes.HandleAnimations(Controller.Players.List);
    }

    /// <summary>All pawns gather, spin, and land where the others stood.</summary>
    IEnumerator<Wait> SwitchPlayers()
    {
        var (pawns, camera) = (Controller.Players.List, Controller.CameraMovement);
        camera.DisableCameraMovement();
        // Read before the first wait. The pawns go to these platforms only after the spin.
        var positions = GameStore.Read("players_positions") as JArray ?? [];
        var middle = new Vector2(0, camera.Y);
        // Spreads the seats evenly on a circle. With four pawns and turn 0, seat 1 has a quarter
        // of Tau and stands at (0, 1.2) from the middle; at turn 0.25 its angle is 0 and it stands
        // at (1.2, 0). The cast to float matters: whole-number division would give 0 for each
        // seat.
        Vector2 Place(int seat, float turn)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * ((float)seat / pawns.Count - turn));
            return middle + GatheringRadius * new Vector2(cos, sin);
        }
        foreach (var pawn in pawns)
            pawn.Movement.StartMoveForSwitchPowerUp(Place(pawn.playerIndex, 0));
        yield return Wait.Seconds(0.4);
        Sounds.PlaySFX("power_up_switch");
        // 1.15 seconds at two turns a second make about 2.3 turns. The angle follows elapsed time,
        // so the speed doesn't depend on the frame rate.
        for (var spun = 0f; spun < 1.15f; spun += Time.Delta)
        {
            foreach (var pawn in pawns)
            {
                // A gathering move that is still running would pull against the position set on
                // the next line.
                pawn.Movement.Cancel();
                pawn.Transform.AnchoredPosition = Place(pawn.playerIndex, spun * TurnsInSecond);
            }
            yield return Wait.NextFrame;
        }
        foreach (var pawn in pawns)
        {
            // A seat with no entry in the state keeps the platform it had. The platform is set
            // first, since both the direction and the target of the move come from it.
            pawn.CurrentPlatform = (int?)positions.ElementAtOrDefault(pawn.playerIndex) ?? pawn.CurrentPlatform;
            pawn.Animation.Direction(pawn.CurrentPlatform);
            pawn.Movement.StartMoveForSwitchPowerUp(pawn.GetPosition(pawn.CurrentPlatform));
        }
        // Settling has to wait for the slowest pawn, as the moves run on after they are started.
        yield return Wait.Until(() => pawns.All(pawn => pawn.Movement.IsResting));
        Controller.Players.Settle();
        camera.ChangeTurn();
    }

    IEnumerator<Wait> DestroyPowerUps(int seat)
    {
        // Panels go one after another, a quarter of a second apart. The panel of the one who used
        // the power-up is spared and merely redrawn.
        foreach (var panel in Panels)
        {
            panel.ActivateDestroyPowerUp(isOwner: panel.realIndex == seat);
            yield return Wait.Seconds(0.25);
        }
    }

    IEnumerator<Wait> Reverse()
    {
        // An onlooker gets -1, so that no pawn counts as his own.
        var me = GameStore.IAmPlaying() ? GameStore.GetMyIndex() : -1;
        if (AmIOwner(PowerUpKind.Reverse, me))
            Sounds.PlaySFX("power_up_reverse");
        foreach (var pawn in Controller.Players.List)
        {
            if (IsPowerUpActivated(PowerUpKind.Reverse, pawn.playerIndex))
            {
                var isMine = pawn.playerIndex == me;
                Sounds.PlaySFX(isMine ? "power_up_reverse_my_effect" : "power_up_reverse_opponent_effect");
                Sparkle(pawn.playerIndex);
                if (isMine)
                {
                    yield return Wait.Seconds(0.5);
                    Controller.GameUI.DiceOf(me).SetSkin(Dice.Color.Purple);
                }
            }
            // The pause comes for each pawn, touched or not. With four pawns, one of them mine and
            // reversed, the loop takes 4 × 0.25 + 0.5 = 1.5 seconds.
            yield return Wait.Seconds(0.25);
        }
        // Pawns are turned only after the loop, so that all change direction together.
        foreach (var pawn in Controller.Players.List)
            pawn.Animation.Direction(pawn.CurrentPlatform);
    }

    void Sparkle(int seat)
    {
        // The one emitter serves each seat in turn and is moved to that seat's die before it
        // plays.
        sparks.Transform.Position = Controller.GameUI.DiceOf(seat).Transform.Position;
        sparks.Play();
    }
}
