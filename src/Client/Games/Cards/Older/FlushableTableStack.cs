using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Cards that lie open on the table until a player takes them. They fly to that player's pile.</summary>
public sealed class FlushableTableStack : StackUI
{
    /// <summary>Long enough to see what takes them.</summary>
    const float Rests = 0.5f;

    const float Flight = 0.16f, Arrival = 0.7f, Growth = 3;
    const int Flying = 200;

    /// <summary>Sends off what of these cards lies here, or has just been played here.</summary>
    /// <param name="toPlayer">A real seat.</param>
    /// <param name="silent">Without a flight.</param>
    public void FlushCards(int toPlayer, JToken? cards, bool silent)
    {
        var known = GameStore.gameModule!.GetTableStack().Select(card => (int)card["id"]!).ToHashSet();
        var isThrownHere = GameStore.gameModule.GetThrowDestination() == Object.Name;
        var flying = new List<CardController>();
        foreach (var entry in cards ?? new JArray())
        {
            var card = CardOf(entry);
            if (isThrownHere && !known.Contains(card.ID))
                Move(entry, toPlayer);
            else if (card.Object.Parent != Object)
                continue;
            flying.Add(card);
        }
        var pile = PileOf(toPlayer);
        if (pile == null || flying.Count == 0)
            return;
        if (silent)
            flying.ForEach(PutAway);
        else
            Routines.Start(Flush(flying, pile), GameStore.GAME_COROUTINES);
    }

    /// <summary>Another player's card, which the state still has in the hand, is shown where it was played.</summary>
    public void Move(JToken card, int toPlayer)
    {
        GameStore.GetStack(Object.Name).Add(new JObject { ["id"] = card["id"], ["val"] = card["val"] });
        GameStore.GetStack(string.Create(CultureInfo.InvariantCulture, $"stack_p_{toPlayer}")).FirstOrDefault(other => (int)other["id"]! == (int)card["id"]!)?.Remove();
        GameEventManager.TriggerEvent("change:gs:hs:stacks");
    }

    protected override void WhenEnabled()
    {
        Game.OnFlushCertainCards.Add(Flush);
        base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        Game.OnFlushCertainCards.Remove(Flush);
        base.WhenDisabled();
    }

    void Flush(Game.Flush flush) => FlushCards(flush.ToPlayer, flush.Cards, flush.Silent);

    static IEnumerator<Wait> Flush(List<CardController> flying, SceneObject pile)
    {
        yield return Wait.Seconds(Rests);
        for (var i = 0; i < flying.Count; i++)
        {
            var card = flying[i];
            card.Object.SetParent(pile);
            card.SetSortingOrder(Flying + i);
            card.CardPositioning.MoveToPos(default, Flight);
            card.CardRotating.RotateCard(0, 0.2f);
            card.CardScaling.SetScale(CardTable.ScaleFor(Theme.CardWidth.Back), saveToStackScale: true, keepScale: false, Growth);
        }
        yield return Wait.Seconds(Arrival);
        // What has been dealt again meanwhile lies elsewhere.
        flying.Where(card => card.Object.Parent == pile).ToList().ForEach(PutAway);
    }

    /// <summary>Back to where cards are dealt from.</summary>
    static void PutAway(CardController card)
    {
        card.Object.SetParent(CardsController.ins!.Object);
        card.CardPositioning.MoveToZeroPos();
        card.CardScaling.SetScaleZero();
        card.CloseCard();
    }

    /// <summary>Seen from the table, a player is here or opposite.</summary>
    static SceneObject? PileOf(int seat) => Scenes.Find(seat == GameStore.GetMyIndex() ? "stack_e_0" : "stack_e_2");
}
