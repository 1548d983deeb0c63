/*
 * Runs the opening as a state machine over one OpeningStage. InitManager must come first, since it
 * creates the states; Entry then sets the box moving. MoveToNextState serves both taps and the
 * exit callbacks of states that lead on by themselves, so it can be re-entered from within a
 * state's SkipState or EnterState. GoOn holds the order of the states, and LeaveCard chooses
 * between next card, swap and finish.
 */
using static Quorzel.Collectables.LootBoxAnimationState;

namespace Quorzel.Collectables;

/// <summary>Leads from one step of the opening to the next, by itself or by a tap.</summary>
sealed class CollectablesLootBoxPopupStateManager : Component
{
    readonly Dictionary<LootBoxAnimationState, ILootBoxAnimationState> states = [];
    OpeningStage stage = null!;
    /// <summary>
    /// The card to be drawn next, or the one on show. During a swap it is already one ahead, and
    /// may then equal the number of cards.
    /// </summary>
    int activeCardIndex;

    public LootBoxAnimationState CurrentState { get; private set; }

    public Action? OnFinishedAllStates { get; set; }

    public void InitManager(OpeningStage opening)
    {
        stage = opening;
        states[BoxInit] = new LootBoxInitState(stage);
        states[BoxSlideUp] = new LootBoxSlideUpState(stage);
        states[BoxIdle] = new LootBoxIdleState(stage);
        states[BoxUnpack] = new LootBoxUnPackState(stage);
        states[ShowCardStack] = new LootBoxShowCardStackState(stage);
        states[CardDrawAndReveal] = new LootBoxCardDrawAndRevealState(stage);
        states[SwapCard] = new LootBoxCardSwapState(stage);
        Enter(BoxInit);
    }

    public void Entry()
    {
        if (CurrentState == BoxInit)
            MoveToNextState();
    }

    /// <summary>Finishes what is going on, and what only leads to the first card; then goes on.</summary>
    public void MoveToNextState()
    {
        if (CurrentState == Exit)
            return;
        // Skipping can move several states on through the exit callbacks. A tap during BoxSlideUp
        // ends it, which enters BoxIdle; GoOn below then starts BoxUnpack.
        if (!states[CurrentState].Completed)
        {
            states[CurrentState].SkipState();
            // Reached when the skipped state was BoxUnpack, whose callback has just entered the
            // stack. Skipping that too brings the first card with the same tap.
            if (CurrentState == ShowCardStack)
                states[ShowCardStack].SkipState();
            // The callback has already led on, or the card has just been completed. Going on here
            // would pass over a card that nobody has seen.
            if (CurrentState is CardDrawAndReveal or Exit)
                return;
        }
        GoOn();
    }

    /// <summary>Leaves out all states before it.</summary>
    public void SkipState(LootBoxAnimationState stateToSkipTo, bool playStateAfterSkippingToIt, Action? onStateExit)
    {
        CurrentState = stateToSkipTo;
        if (stateToSkipTo == Exit || !playStateAfterSkippingToIt)
            return;
        Enter(stateToSkipTo);
        // Set after entering, because Enter clears the callback.
        states[stateToSkipTo].OnExitState = onStateExit;
    }

    /// <summary>All cards are shown at once.</summary>
    public void End()
    {
        foreach (var state in states.Values)
            state.Stop();
        // Unlike Finish, this does not call OnFinishedAllStates. Later taps find Exit and do
        // nothing.
        CurrentState = Exit;
    }

    void GoOn()
    {
        switch (CurrentState)
        {
            case BoxInit:
                Enter(BoxSlideUp, MoveToNextState);
                break;
            case BoxSlideUp:
                Enter(BoxIdle);
                break;
            case BoxIdle:
                states[BoxIdle].SkipState();
                Enter(BoxUnpack, MoveToNextState);
                break;
            case BoxUnpack:
                Enter(ShowCardStack, MoveToNextState);
                break;
            case ShowCardStack:
                Enter(CardDrawAndReveal);
                break;
            case CardDrawAndReveal:
                LeaveCard();
                break;
            // The swapped card was the last: with 3 cards LeaveCard has raised the index from 2 to
            // 3.
            case SwapCard when activeCardIndex == stage.Cards.Count:
                Finish();
                break;
            case SwapCard:
                Enter(CardDrawAndReveal, states[CardDrawAndReveal].OnExitState);
                break;
        }
    }

    /// <summary>What is no card goes on by itself, unless it comes first.</summary>
    void LeaveCard()
    {
        var shown = activeCardIndex;
        var isSwapped = stage.Cards[shown].ReplacedItem is not null;
        if (shown == stage.Cards.Count - 1 && !isSwapped)
        {
            Finish();
            return;
        }
        activeCardIndex = shown + 1;
        if (isSwapped)
        {
            // The swap still concerns the card on show, while activeCardIndex already points to
            // the next.
            states[SwapCard].ActiveCardIndex = shown;
            Enter(SwapCard);
        }
        else
            Enter(CardDrawAndReveal, stage.Cards[activeCardIndex].IsCollectable ? null : MoveToNextState);
    }

    void Enter(LootBoxAnimationState next, Action? onExit = null)
    {
        // State, index and callback are set before EnterState, since some states complete inside
        // it and their callback reads CurrentState.
        CurrentState = next;
        if (next == CardDrawAndReveal)
            states[next].ActiveCardIndex = activeCardIndex;
        states[next].OnExitState = onExit;
        states[next].EnterState();
    }

    void Finish()
    {
        CurrentState = Exit;
        OnFinishedAllStates?.Invoke();
    }
}
