using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The hand of another seat: closed, and beside it what its player shows to all.</summary>
public sealed class TarneebCircleStacker : Stacker
{
    const int FirstOrder = 50;

    List<JToken> pvCards = [];

    /// <summary>Where the open cards lie.</summary>
    public StackSortingController? stackPVSortingController1 { get; set; }

    public override void Change()
    {
        // What is left of the hand stays to be seen.
        if (!GameStore.InState("after_hands"))
            base.Change();
    }

    protected override void WhenDisabled()
    {
        stackPVSortingController1.OrNull()?.Object.SetActive(false);
        base.WhenDisabled();
    }

    protected override void Draw()
    {
        var (game, stack) = (GameStore.gameModule!, GameStore.MapStackNameToRealStackName(Object.Name));
        cards = game.GetCircleStackCards(Object.Name, stack, closeCards: true);
        pvCards = game.GetCircleStackCards(Object.Name, stack, closeCards: false);
        RenderOpenCards(pvCards);
        HandleBackCard();
        stackSortingController?.ReSortCircleStack(FirstOrder);
    }

    void RenderOpenCards(List<JToken> pvCards)
    {
        if (stackPVSortingController1.OrNull() is not { } open)
            return;
        open.Object.SetActive(true);
        foreach (var entry in pvCards)
        {
            var card = CardOf(entry);
            Take(card, open.Object);
            card.Value = (int)entry["val"]!;
            card.DimCard(0);
        }
    }
}
