using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The first game of Banakil: a two completes a run, and moves on in it once the real card comes.</summary>
public sealed class BanakilOnboarding : OnboardingBase
{
    const int TwoOfClubs = 39,
        SevenOfSpades = 18,
        EightOfSpades = 19;
    const double Glows = 3,
        OthersGlow = 4,
        Never = -1;

    double nzool0Time = Never,
        nzool1Time = Never;

    /// <summary>The last thing has been taught.</summary>
    bool allSet;

    protected override bool HasTaughtAll => allSet;

    [KeyChangeEvent("change:gs:hs:stacks", "change:gs:hs:player_turn", Behavior = TriggerBehaviour.NextFrameWithPriority)]
    public override void OnChangeStacks()
    {
        if (!GameStore.InState("in_hand"))
            return;
        KillAnimation();
        if (IsMyCurrentTurnEquals(0))
            TeachFirstTurn();
        else if (IsNotMyTurnAndAt(1) && nzool1Time < 0)
            ShowOthersMelds();
        else if (IsMyCurrentTurnEquals(1))
            TeachSecondTurn();
        else if (allSet)
            inGameTooltip.ShowTooltip("FTUE.go_play_banakil", 5);
    }

    void TeachFirstTurn()
    {
        if (!TookACard())
        {
            if (Welcome("FTUE.lets_play_banakil", OnChangeStacks))
                return;
            inGameTooltip.ShowTooltip("FTUE.take_a_card", 5);
            PressOnStackDeck();
        }
        else if (Holds(SevenOfSpades) && Holds(TwoOfClubs) && !AreCardsAdjacent(SevenOfSpades, TwoOfClubs))
        {
            inGameTooltip.ShowTooltip("FTUE.sort_your_cards", 5);
            AnimateBetweenTwoCards(TwoOfClubs, SevenOfSpades, speed: 5, delay: 1);
        }
        else if (Game.CanGoDown())
        {
            inGameTooltip.ShowTooltip("FTUE.you_can_go_down", 5);
            PressOnDropMeld();
        }
        else if (Game.IWentDown() && nzool0Time < 0)
        {
            nzool0Time = Time.Game;
            inGameTooltip.ShowTooltip("FTUE.here_is_your_nzool", 5);
            Glow(0, Glows);
            CallLater(RemindOfBurning, Glows);
        }
        else if (Time.Game - nzool0Time > Glows)
        {
            inGameTooltip.ShowTooltip("FTUE.burn_a_card", 5);
        }
    }

    void RemindOfBurning()
    {
        if (GameStore.IsMyTurn())
            inGameTooltip.ShowTooltip("FTUE.burn_card_double_tapping", 5);
    }

    /// <summary>After the player's own.</summary>
    void ShowOthersMelds()
    {
        nzool1Time = Time.Game;
        CallLater(
            () =>
            {
                inGameTooltip.ShowTooltip("FTUE.here_is_opponents_nzool", 5);
                Glow(1, OthersGlow);
            },
            nzool0Time < 0 ? 0 : Math.Max(0, nzool0Time + Glows - Time.Game)
        );
    }

    void TeachSecondTurn()
    {
        if (!TookACard())
        {
            inGameTooltip.ShowTooltip("FTUE.you_can_take_from_fire", 5);
            PressOnStackFire();
        }
        else if (Holds(EightOfSpades) && !Holds(TwoOfClubs) && Game.IWentDown() && !allSet)
        {
            allSet = true;
            inGameTooltip.ShowTooltip("FTUE.you_can_move_bankal", 10);
            PopupsScheduler.Show(
                new BasePopup("move_banakil_onboarding")
                {
                    TemplatePath = "Prefabs/Popups/Games/Banakil/BanakilOnboardingPopup",
                    Parameters = new PopupParams().Set("DismissAction", (Action)MoveBankalAnimation),
                }
            );
        }
        else if (allSet)
        {
            inGameTooltip.ShowTooltip("FTUE.go_play_banakil", 5);
        }
    }

    void MoveBankalAnimation() => AnimateBetweenTwoCards(EightOfSpades, TwoOfClubs, speed: 5, delay: 1);

    static void Glow(int side, double seconds)
    {
        var melds = Scenes.Find($"PlayerNzool_{side}")!;
        var glow = new SceneObject("Glow")
        {
            Transform = { Size = melds.Get<BoxCollider>()!.Size },
            Components =
            {
                new RoundedImage { Radius = 0.3f, TakesRays = false },
                new GlowingEffect { glowColor = Theme.BrassLight.WithAlpha(90) },
            },
        };
        // Beside the melds, which their keeper counts.
        melds.Parent!.Children.Add(glow);
        glow.Transform.LocalPosition = melds.Transform.LocalPosition;
        glow.SetAsFirstSibling();
        Tweens.Sequence().Interval(seconds).OnComplete(glow.Destroy);
    }
}
