namespace Quorzel;

/// <summary>Owns the card objects of a table. The "id" of a card in the state is its place in <see cref="allCards"/>.</summary>
public partial class CardsController : Component
{
    static readonly PerRun<CardsController?> current = new(() => null);

    int cardsCount;

    [ReturnsAlive]
    public static CardsController? ins => current.Value.OrNull();

    public List<CardController> allCards { get; } = [];

    /// <summary>Makes cards outside the pool too.</summary>
    public Template cardTemplate { get; } = new("Card", CardObject.Build);

    /// <summary>Closed cards show their owner's back.</summary>
    internal bool shouldUseTheNewCircleStacker { get; private set; }

    /// <summary>All cards are there. Whoever draws a stack waits for it.</summary>
    public bool FinishedInstantiating() => cardsCount >= 1 && allCards.Count == cardsCount;

    public virtual int GetCardsCount() => GameStore.gameModule?.NumOfCards ?? 0;

    /// <summary>Takes all cards off the table.</summary>
    public void ResetCards()
    {
        for (var i = 0; i < allCards.Count; i++)
        {
            var card = allCards[i];
            card.Object.SetParent(Object);
            card.IsPreDrop = false;
            card.CardPositioning.ResetFlags();
            card.CardRotating.RotateCard(0, 0.2f);
            card.CardScaling.SetScaleZero();
            card.ID = i;
            card.CloseCard();
            card.CardPositioning.MoveToZeroPos();
        }
    }

    protected override void WhenCreated()
    {
        current.Value = this;
        GameStore.OnReloadGame.Add(Reset);
    }

    protected override void WhenStarted()
    {
        cardsCount = GetCardsCount();
        shouldUseTheNewCircleStacker = GamesHelper.ShouldUseTheNewCircleStacker();
        if (shouldUseTheNewCircleStacker)
            LoadDefaultBack();
        for (var i = 0; i < cardsCount; i++)
        {
            var card = cardTemplate.Create(Object).Get<CardController>()!;
            if (shouldUseTheNewCircleStacker)
                TakeDefaultBack(card);
            card.CardScaling.SetScaleZero();
            card.ID = i;
            allCards.Add(card);
        }
        StartRoutine(LoadFaces());
    }

    protected override void Step()
    {
        var delta = Time.Delta;
        foreach (var card in allCards)
            card.Move(delta);
    }

    protected override void WhenDestroyed() => GameStore.OnReloadGame.Remove(Reset);

    void Reset(long game) => ResetCards();
}
