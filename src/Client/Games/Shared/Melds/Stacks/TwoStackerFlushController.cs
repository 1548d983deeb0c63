namespace Quorzel;

/// <summary>
/// Sweeps the table when a new hand begins. Its cards are dealt only then, so whoever draws stacks waits while they are not
/// <see cref="IsReady"/>.
/// </summary>
public sealed class TwoStackerFlushController : StateWidget
{
    const float Sweep = 0.35f,
        Growth = 5;

    static readonly PerRun<TwoStackerFlushController?> current = new(() => null);

    bool isFlushing;

    protected override string[] events { get; } = ["change:gs:state", "change:gs:round"];

    [ReturnsAlive]
    public static TwoStackerFlushController? ins => current.Value.OrNull();

    /// <summary>That of the cards on the table; −1 before the first.</summary>
    public int CurrentRound { get; private set; } = -1;

    /// <summary>The cards on the table are those of the state.</summary>
    public bool IsReady => !isFlushing && CurrentRound == Round;

    static int Round => (int)GameStore.Read("round", 0);

    public override void Change()
    {
        var isNewHand = GameStore.WasInState("between_hands") && GameStore.InState("in_hand");
        if (isNewHand || CurrentRound != Round)
            Flush();
    }

    /// <summary>Gathers all cards, and has the new ones dealt.</summary>
    public void Flush()
    {
        if (isFlushing)
            return;
        isFlushing = true;
        if (CardsController.ins is { } pool)
        {
            foreach (var card in pool.allCards)
            {
                card.CardPositioning.ResetFlags();
                card.CardRotating.RotateCard(0, 0.2f);
                card.Object.SetParent(pool.Object);
                card.CloseCard();
                card.CardPositioning.MoveToPos(default, Sweep / 4);
                card.CardScaling.SetScale(0, saveToStackScale: true, keepScale: false, Growth / 2);
            }
        }
        CallLater(ForceChangeRound, Sweep);
    }

    /// <summary>Shows the cards of the present round, whatever lay there before.</summary>
    public void ForceChangeRound()
    {
        isFlushing = false;
        CurrentRound = Round;
        CardsController.ins?.ResetCards();
        foreach (var stack in Scenes.FindAll<MeldStacker>())
            stack.BeginHand();
    }

    /// <summary>A hand that began while nobody could hear of it lies there at once.</summary>
    protected override void Restore()
    {
        CancelCalls(ForceChangeRound);
        if (CurrentRound == -1)
            CurrentRound = Round;
        else if (!IsReady)
            ForceChangeRound();
    }

    protected override void WhenCreated() => current.Value = this;
}
