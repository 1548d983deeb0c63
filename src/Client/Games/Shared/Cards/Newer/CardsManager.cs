using Quorzel.Models;
using Quorzel.NewEdge.GameState;

namespace Quorzel.Games.Cards;

/// <summary>The cards of a newer table by the ids that the state gives them. Those that lie in no stack any more it takes off the table.</summary>
public sealed class CardsManager : EngineStateBehaviour
{
    /// <summary>Until then there is nothing to draw.</summary>
    public static bool IsReady => CardsController.ins?.FinishedInstantiating() == true;

    /// <summary>The same object for as long as the table stands.</summary>
    public static PlayableCard GetCard(int id) => CardsController.ins!.allCards[id].Object.GetOrAdd<PlayableCard>();

    public static PlayableCard[] GetCards(IEnumerable<CardInfo> cards) => [.. cards.Select(card => GetCard(card.id!.Value))];

    /// <summary>The stack object of that name.</summary>
    public static StackRenderer? GetStack(string stackName) => Scenes.Find(stackName)?.Get<StackRenderer>();

    /// <summary>Gives cards the back that a player has chosen.</summary>
    /// <param name="index">The real seat.</param>
    public static void UpdateBackCards(int index, PlayableCard[] cards)
    {
        if (GameStore.GetPlayer(index) is { } player)
            CardsController.ins?.CreateBackCard(Json.Read<MinUser>(player), name =>
                Array.ForEach(cards, card => card.UpdateBackCard(name))
            );
    }

    /// <summary>The player has chosen other faces.</summary>
    [KeyChangeEvent("change:gs:table")]
    public void OnChangeTable()
    {
        foreach (var card in CardsController.ins!.allCards.Where(card => card.Value != CardController.Closed))
        {
            if (card.IsMiniCard)
                card.SwitchToMiniCard();
            else
                card.SwitchToDefaultCard();
        }
    }

    /// <summary>Whoever shows the stacks has claimed its cards by now.</summary>
    [KeyChangeEvent("change:gs:hs:stacks")]
    public void TakeBackCards()
    {
        if (!IsReady)
            return;
        var lying = (GameStore.Read("hs.stacks") ?? new Newtonsoft.Json.Linq.JObject())
            .SelectTokens("*.contains_new[*].id")
            .Select(id => (int?)id)
            .ToHashSet();
        foreach (
            var card in CardsController.ins!.allCards.Where(card =>
                card.Object.Parent != CardsController.ins!.Object && !lying.Contains(card.ID)
            )
        )
        {
            PlayableElementsController.OnElementDestroyedExternally(card.Object);
            CardsController.ins!.TakeBack(card);
        }
    }

    protected override void Restore()
    {
        base.Restore();
        TakeBackCards();
    }
}
