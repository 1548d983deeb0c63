namespace Quorzel;

/// <summary>The first game of Hand: sort, draw, burn, lay melds down, add to others and buy a joker back.</summary>
public sealed class HandOnboarding : OnboardingBase
{
    const int SevenOfHearts = 5,
        EightOfHearts = 6,
        TwoOfSpades = 13,
        SixOfDiamonds = 30,
        FiveOfDiamonds = 83,
        Joker = 52;

    static readonly int[] jacksOfSpades = [22, 76],
        spadesWithJoker = [Joker, 77, 78, 79];

    /// <summary>The last thing has been taught.</summary>
    bool allSet;

    protected override bool HasTaughtAll => allSet;

    [KeyChangeEvent("change:gs:hs:stacks", "change:gs:hs:player_turn", Behavior = TriggerBehaviour.NextFrameWithPriority)]
    public override void OnChangeStacks()
    {
        if (!GameStore.InState("in_hand") || !GameStore.Exists("hs.stacks.stack_deck"))
            return;
        KillAnimation();
        var (deck, fire, isMyTurn) = (
            GameStore.GetStack(MeldGame.Deck).Count,
            GameStore.GetStack(MeldGame.Fire).Count,
            GameStore.IsMyTurn()
        );
        switch (deck, fire)
        {
            case (77, 1) when Welcome("FTUE.lets_play_hand", OnChangeStacks):
                break;
            case (77, 1):
                inGameTooltip.ShowTooltip("FTUE.pull_card_from_stack_deck");
                PressOnStackDeck();
                break;
            // Sooner for whoever has let a turn pass.
            case (75, 3) or (76, 2) when isMyTurn && !TookACard():
                inGameTooltip.ShowTooltip("FTUE.play_your_turn");
                break;
            case (76, 2):
            case (76, _) when !isMyTurn:
                inGameTooltip.ShowTooltip("FTUE.opponent_turn");
                break;
            case (76, _) when Game.GetPossibleGroups().Count == 0:
                inGameTooltip.ShowTooltip("FTUE.sort_your_cards");
                AnimateBetweenTwoCards(EightOfHearts, SevenOfHearts, speed: 5, delay: 1);
                break;
            case (76, _):
                inGameTooltip.ShowTooltip("FTUE.burn_card");
                AnimateBetweenACardAndStackFire(TwoOfSpades);
                break;
            default:
                TeachMelds(isMyTurn, fire);
                break;
        }
    }

    void TeachMelds(bool isMyTurn, int fire)
    {
        if (isMyTurn && Game.CanGoDown() && !Game.IWentDown())
        {
            inGameTooltip.ShowTooltip("FTUE.you_can_go_down");
            PressOnDropMeld();
        }
        else if (!isMyTurn || !Game.IWentDown())
        {
            return;
        }
        else if (Holds(SixOfDiamonds))
        {
            inGameTooltip.ShowTooltip("FTUE.tarkeeb_6_Diamonds");
            AnimateBetweenTwoCards(SixOfDiamonds, FiveOfDiamonds, speed: 7, delay: 1.5);
        }
        else if (JSpadesTarkeebWithJoker() is { } jack)
        {
            inGameTooltip.ShowTooltip("FTUE.tarkeeb_J_Spades_get_joker");
            AnimateBetweenTwoCards(jack, Joker, speed: 10, delay: 1);
        }
        else if (fire == 3)
        {
            inGameTooltip.ShowTooltip("FTUE.burn_card_double_tapping");
        }
        else if (!allSet)
        {
            allSet = true;
            inGameTooltip.ShowTooltip("FTUE.win_hand_game", 8);
        }
    }

    /// <summary>The jack in the player's hand that a joker stands for in a meld of the opponent.</summary>
    static int? JSpadesTarkeebWithJoker() =>
        Array.Exists(["stack_ontable_8", "stack_ontable_9"], static meld => GetStackVals(meld).Order().SequenceEqual(spadesWithJoker))
        && Array.FindIndex(jacksOfSpades, Holds) is >= 0 and var jack
            ? jacksOfSpades[jack]
            : null;

    static IEnumerable<int> GetStackVals(string stack) => GameStore.GetStack(stack).Select(static card => (int)card["val"]!);
}
