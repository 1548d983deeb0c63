using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Owns the card objects of a table. The "id" of a card in the state is its place in <see cref="allCards"/>.</summary>
public partial class CardsController : Component
{
    static readonly PerRun<CardsController?> current = new(() => null);

    int cardsCount;

    /// <summary>The state was asked for again.</summary>
    bool isReloading;

    /// <summary>Its cards are being drawn.</summary>
    bool isRenewing;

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
            allCards[i].ID = i;
            TakeBack(allCards[i]);
        }
    }

    /// <summary>Takes a card off the table.</summary>
    public void TakeBack(CardController card)
    {
        card.Object.SetParent(Object);
        card.IsPreDrop = false;
        card.CardPositioning.ResetFlags();
        card.CardRotating.RotateCard(0, 0.2f);
        card.CardScaling.SetScaleZero();
        card.CloseCard();
        card.CardPositioning.MoveToZeroPos();
    }

    protected override void WhenCreated()
    {
        current.Value = this;
        GameStore.OnReloadGame.Add(AwaitState);
        GameStore.OnSetGS.Add(Renew);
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

    protected override void LateStep()
    {
        if (!isRenewing)
            return;
        isRenewing = false;
        foreach (var card in allCards.Where(card => card.Object.Parent == Object))
            TakeBack(card);
    }

    protected override void WhenDestroyed()
    {
        GameStore.OnReloadGame.Remove(AwaitState);
        GameStore.OnSetGS.Remove(Renew);
    }

    /// <summary>The answer may take long, so the table stays as it is until then.</summary>
    void AwaitState(long game) => isReloading = true;

    /// <summary>Stacks take their cards from where these lie. Those that nobody takes leave the table.</summary>
    void Renew(JObject state)
    {
        if (!isReloading)
            return;
        (isReloading, isRenewing) = (false, true);
        for (var i = 0; i < allCards.Count; i++)
        {
            allCards[i].ID = i;
            allCards[i].CardPositioning.ResetFlags();
            allCards[i].IsPreDrop = false;
            allCards[i].Object.SetParent(Object);
        }
    }
}
