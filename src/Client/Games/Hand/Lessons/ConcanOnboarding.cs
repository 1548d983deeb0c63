namespace Quorzel;

/// <summary>The first game of Concan: a long run lacks one card, which the opponent will burn.</summary>
public sealed class ConcanOnboarding : OnboardingBase
{
    const int EightOfHearts = 6,
        NineOfHearts = 7,
        SixOfDiamonds = 30;

    static readonly int[] missing = [4, 58];

    /// <summary>The opponent has the first turn.</summary>
    static bool GameStarted => Turns.Sum() > 0;

    [KeyChangeEvent(
        "change:gs:hs:stacks",
        "change:gs:hs:player_turn",
        "change:gs:concan_declarations",
        Behavior = TriggerBehaviour.NextFrameWithPriority
    )]
    public override void OnChangeStacks()
    {
        if (!ConcanHelpers.HasConcanDeclaration(0) || !GameStarted)
            return;
        KillAnimation();
        var (isMyTurn, taken, holds) = (GameStore.IsMyTurn(), TookACard(), Array.Exists(missing, Holds));
        if (IsMyCurrentTurnEquals(0) && !taken)
        {
            PressOnStackDeck();
            inGameTooltip.ShowTooltip("FTUE.pull_card_from_stack_deck");
        }
        else if (IsMyCurrentTurnEquals(0) && AreCardsAdjacent(EightOfHearts, NineOfHearts))
        {
            inGameTooltip.ShowTooltip("FTUE.burn_card");
            AnimateBetweenACardAndStackFire(SixOfDiamonds);
        }
        else if (IsMyCurrentTurnEquals(0))
        {
            inGameTooltip.ShowTooltip("FTUE.sort_your_cards");
            AnimateBetweenTwoCards(NineOfHearts, EightOfHearts, speed: 5, delay: 1);
        }
        else if (IsMyCurrentTurnEquals(1) && taken)
        {
            inGameTooltip.ShowTooltip("FTUE.burn_card_double_tapping");
        }
        else if (IsMyCurrentTurnEquals(2) && !taken && Array.Exists(missing, IsTopOfStackFireEqualTo) && !holds)
        {
            inGameTooltip.ShowTooltip("FTUE.take_card_from_fire");
            PressOnStackFire();
        }
        else if (isMyTurn && Game.CanConcan())
        {
            inGameTooltip.ShowTooltip("FTUE.you_can_go_concan");
            PressOnDropMeld();
        }
        else
        {
            inGameTooltip.ShowTooltip(
                holds ? "FTUE.you_can_win"
                : Game.IWentDown()
                    ? isMyTurn ? "FTUE.congrats_burn"
                        : "FTUE.congrats"
                : "FTUE.keep_drawing_until_concan"
            );
        }
    }
}
