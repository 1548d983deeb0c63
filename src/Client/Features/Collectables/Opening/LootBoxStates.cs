/*
 * Defines the steps of the opening, their common base, and the states from the closed box to the
 * cards peeping out. The manager calls EnterState, and a state reports its end through ExitState,
 * which marks it completed and calls OnExitState. SkipState brings a running state to its final
 * picture at once. All states share one OpeningStage, so each begins with the pack, sounds and
 * cards as the one before left them.
 */
using Quorzel.Haptics;

namespace Quorzel.Collectables;

enum LootBoxAnimationState
{
    BoxInit,
    BoxSlideUp,
    BoxIdle,
    BoxUnpack,
    ShowCardStack,
    CardDrawAndReveal,
    SwapCard,
    Exit,
}

/// <summary>One step of the opening. It can be finished at once.</summary>
interface ILootBoxAnimationState
{
    Action? OnExitState { get; set; }

    int ActiveCardIndex { get; set; }

    bool Completed { get; }

    void EnterState();

    void SkipState();

    /// <summary>Leaves everything as it is now.</summary>
    void Stop();
}

abstract class LootBoxState(OpeningStage stage) : ILootBoxAnimationState
{
    /// <summary>
    /// The routine of the latest entry, run by the stage's owner. Tweens are separate: Stop does
    /// not end them, so the skipping states kill those they started.
    /// </summary>
    Routine? routine;

    public Action? OnExitState { get; set; }

    public int ActiveCardIndex { get; set; }

    public bool Completed { get; private set; }

    protected OpeningStage Stage => stage;

    /// <summary>
    /// Needs ActiveCardIndex to be within the list, so the manager sets it before the state is
    /// entered.
    /// </summary>
    protected LootboxCollectableItem Card => stage.Cards[ActiveCardIndex];

    public void EnterState()
    {
        // The same object is entered again for later cards, and must not pass for completed from
        // the last time.
        Completed = false;
        Enter();
    }

    /// <summary>What is to be seen at the end is there at once.</summary>
    public abstract void SkipState();

    protected abstract void Enter();

    protected void Run(IEnumerator<Wait> steps) => routine = stage.Owner.StartRoutine(steps);

    public void Stop() => routine?.Stop();

    protected virtual void ExitState()
    {
        // Set before the callback, which is often MoveToNextState: that would otherwise skip this
        // state again, without end. The callback may also re-enter this very object for the next
        // card, so a state calls ExitState as its last act.
        Completed = true;
        OnExitState?.Invoke();
    }
}

/// <summary>The box is closed, and the titles say how to open it.</summary>
sealed class LootBoxInitState(OpeningStage stage) : LootBoxState(stage)
{
    protected override void Enter()
    {
        // At speed 0 the tearing figure stands still, as a closed box.
        Stage.Pack.Play(PackFigure.TearDrag, speed: 0);
        Stage.HideTextTitles(animated: false);
        Stage.Say(0, "collectables.loot_box.swipe_to_unpack", 0.4);
        if (Stage.IsBoarding)
            Stage.Say(1, "collectables.loot_box.open_pack", 0.4);
        ExitState();
    }

    /// <summary>
    /// Nothing to skip, as Enter completes the state at once.
    /// </summary>
    public override void SkipState() { }
}

sealed class LootBoxSlideUpState(OpeningStage stage) : LootBoxState(stage)
{
    protected override void Enter()
    {
        // Starts one full canvas height below its place, out of sight.
        Stage.Pack.Transform.AnchoredPosition = new(0, -Stage.Height);
        Stage.Pack.Transform.AnchoredMoveYTo(0, 0.3).Ease(Ease.OutCubic).OnComplete(ExitState);
        Stage.Sounds.Play(3, "pack_reveal");
    }

    public override void SkipState()
    {
        Stage.Sounds.Stop(3);
        Tweens.Kill(Stage.Pack.Transform);
        Stage.Pack.Transform.AnchoredPosition = default;
        ExitState();
    }
}

/// <summary>Waits for a tap, or for the finger.</summary>
sealed class LootBoxIdleState(OpeningStage stage) : LootBoxState(stage)
{
    protected override void Enter()
    {
        Stage.Pack.Play(PackFigure.Idle, loops: true);
        Stage.Sounds.Play(0, "pack_idle", loops: true);
        // Completed at once although the box goes on idling, so a tap passes straight to GoOn.
        ExitState();
    }

    /// <summary>
    /// GoOn calls this when it leaves the state, to end the looping sound. It does not call
    /// ExitState, because GoOn enters the next state itself.
    /// </summary>
    public override void SkipState() => Stage.Sounds.Stop(0);
}

sealed class LootBoxUnPackState(OpeningStage stage) : LootBoxState(stage)
{
    const float Grown = 1.08f,
        AtOnce = 500;

    protected override void Enter()
    {
        Stage.HideTextTitles(animated: false);
        Run(Unpack());
    }

    public override void SkipState()
    {
        Stop();
        Stage.Sounds.Stop(0, 1);
        // So fast that the figure is torn practically at once.
        Stage.Pack.Play(PackFigure.TearTap, speed: AtOnce);
        // No tween needs killing here: Unpack starts the growing in the same step in which it
        // completes the state, and a completed state is not skipped.
        Stage.Pack.Transform.LocalScale = new(Grown);
        Stage.TearingParticles.Play();
        ExitState();
    }

    IEnumerator<Wait> Unpack()
    {
        Stage.Pack.Play(PackFigure.TearTap);
        Stage.Sounds.Play(0, "pack_open");
        QuorzelHaptics.Vibrate(TapticFeedbackType.ImpactFeedbackMedium);
        // The glow, the particles and the growing wait until the tear has run for this long.
        yield return Wait.Seconds(0.816);
        Stage.Pack.Transform.ScaleTo(Grown, 0.2).Ease(Ease.OutQuad);
        Stage.TearingParticles.Play();
        Stage.Sounds.Play(1, "pack_open_glow");
        ExitState();
    }
}

/// <summary>The cards peep out of the box, which makes room for them.</summary>
sealed class LootBoxShowCardStackState(OpeningStage stage) : LootBoxState(stage)
{
    const int MostPopping = 5;
    const float Shrunk = 0.85f,
        AtRest = 235,
        Popped = 275,
        Fan = 9;

    /// <summary>Of the height, below the middle. What peeps out ends below the revealed card.</summary>
    const float Lowered = 0.485f;

    /// <summary>
    /// Two things run side by side: the pack rises and sinks, which ends the state after 0.55 s,
    /// and Pop, which takes up to 0.75 s for five cards and may outlast it.
    /// </summary>
    protected override void Enter()
    {
        // From here on they lie in the order in which they come.
        Stage.Cards.Reverse();
        foreach (var card in Stage.Cards)
            card.Object.SetActive(true);
        var pack = Stage.Pack.Transform;
        // On a canvas 2000 high the pack rises to 40, then sinks to -970.
        pack.AnchoredMoveYTo(Stage.Height * 0.02f, 0.2)
            .Ease(Ease.OutQuad)
            .After(0.1)
            .OnComplete(() =>
            {
                Stage.Sounds.Play(0, "pack_movement");
                pack.AnchoredMoveYTo(-Stage.Height * Lowered, 0.25)
                    .Ease(Ease.InCubic)
                    .OnComplete(() =>
                    {
                        Stage.TearingParticles.Stop();
                        ExitState();
                    });
            });
        foreach (var card in Stage.Cards)
            Place(card);
        Run(Pop());
    }

    public override void SkipState()
    {
        // Pop would otherwise go on moving cards that are put in place below. The list is not
        // reversed here, since Enter has done so.
        Stop();
        Stage.Sounds.Stop(0, 2);
        Stage.TearingParticles.Stop();
        Tweens.Kill(Stage.Pack.Transform);
        Stage.Pack.Transform.AnchoredPosition = new(0, -Stage.Height * Lowered);
        Stage.Pack.Transform.LocalScale = new(Shrunk);
        foreach (var card in Stage.Cards)
        {
            Tweens.Kill(card.Transform);
            Place(card);
        }
        ExitState();
    }

    /// <summary>The first to come lies in front.</summary>
    void Place(LootboxCollectableItem card)
    {
        // The place decides the tilt: 0 stands upright, 1 leans by -9, 2 by 9, 3 by -9 again. It
        // is right only once the list has been reversed.
        var place = Stage.Cards.IndexOf(card);
        card.Transform.LocalPosition = new(0, AtRest, 0);
        card.Transform.Angle =
            place == 0 ? 0
            : place % 2 == 0 ? Fan
            : -Fan;
        card.Transform.LocalScale = new(CollectablesLootBoxPopup.InBox);
    }

    IEnumerator<Wait> Pop()
    {
        var isFirst = true;
        // ToList fixes the choice at the start, so a change to the list during the waits cannot
        // break the loop.
        foreach (var card in Stage.Cards.Where(card => card.IsCollectable).Take(MostPopping).ToList())
        {
            Stage.Sounds.Play(2, "card_shuffle");
            var transform = card.Transform;
            transform.LocalMoveYTo(Popped, 0.15).Ease(Ease.OutBack);
            if (isFirst)
                Stage.Pack.Transform.ScaleTo(Shrunk, 0.3).Ease(Ease.InQuad).After(0.1);
            isFirst = false;
            yield return Wait.Seconds(0.15);
            // The card may have been drawn meanwhile and belong to the holder. Its local height
            // means something else there, and this move would pull it from its place.
            if (transform.Parent == Stage.Pack.Cards.Transform)
                transform.LocalMoveYTo(AtRest, 0.15).Ease(Ease.OutQuad);
        }
    }
}
