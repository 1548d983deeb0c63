namespace Quorzel;

/// <summary>Shows the stack that its object is named after in a popup, with cards of its own.</summary>
public sealed class StackControllerForPopups : StateWidget
{
    const int Deck = 54,
        Closed = -1;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:hs:stacks", "change:gs:hs:player_turn"];
    readonly List<CardController> allCards = [];

    public override void Change() => Routines.Start(Draw(), GameStore.GAME_COROUTINES);

    protected override void Step()
    {
        foreach (var card in allCards)
            card.Move(Time.Delta);
    }

    IEnumerator<Wait> Draw()
    {
        while (CardsController.ins?.FinishedInstantiating() != true)
            yield return Wait.NextFrame;
        if (!IsActiveAndEnabled)
            yield break;
        try
        {
            if (GameStore.Exists("hs.stacks"))
                AddCards();
        }
        catch (Exception exception)
        {
            Analytics.Log(exception.ToString());
            Analytics.LogException(exception);
        }
        if (GameStore.ShouldClearStackOrder())
            GameStore.gameModule?.ClearStackOrder();
    }

    void AddCards()
    {
        var values = GameStore
            .gameModule!.GetStackCards(Object.Name, GameStore.MapStackNameToRealStackName(Object.Name))
            .Select(entry => (int)entry["val"]!);
        if (GameStore.recording && !GameStore.IsTonj())
            values = values.OrderBy(value => value % Deck);
        foreach (var value in values)
        {
            if (value != Closed && !allCards.Exists(card => card.Value == value))
                allCards.Add(MakeCard(value));
        }
        Object.Get<StackSortingController>()?.ReSort(true);
    }

    CardController MakeCard(int value)
    {
        var card = CardsController.ins!.cardTemplate.Create(Object).Get<CardController>()!;
        card.SetSortingLayerName("Lightbox");
        card.SpriteRenderer.IsOutsideMasks = true;
        card.Value = value;
        return card;
    }
}
