using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Cards that lie open on the table until a player takes them. They fly to that player's pile.</summary>
public sealed class FlushableTableStack : StackUI
{
    /// <summary>Long enough to see what takes them.</summary>
    const float Rests = 0.5f;

    const float Flight = 0.16f,
        Arrival = 0.7f,
        Growth = 3;
    const int Flying = 200;
    const string Flights = "flights_of_taken_cards";

    static readonly string[] piles = ["stack_e_0", "stack_e_2"];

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
        {
            Forget(flying);
            flying.ForEach(TakeBack);
        }
        else
        {
            Routines.Start(Flush(flying, pile), Flights);
        }
    }

    /// <summary>Another player's card, which the state still has in the hand, is shown where it was played.</summary>
    public void Move(JToken card, int toPlayer)
    {
        GameStore.GetStack(Object.Name).Add(new JObject { ["id"] = card["id"], ["val"] = card["val"] });
        GameStore
            .GetStack(string.Create(CultureInfo.InvariantCulture, $"stack_p_{toPlayer}"))
            .FirstOrDefault(other => (int)other["id"]! == (int)card["id"]!)
            ?.Remove();
        GameEventManager.TriggerEvent("change:gs:hs:stacks");
    }

    protected override void WhenEnabled()
    {
        Listen(Game.OnFlushCertainCards, Flush);
        base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        Routines.Stop(Flights);
        base.WhenDisabled();
    }

    protected override void Restore()
    {
        Routines.Stop(Flights);
        foreach (var pile in piles)
            TakeBackFrom(Scenes.Find(pile));
        base.Restore();
    }

    /// <summary>What has been taken while nobody saw it fly goes too.</summary>
    protected override void Draw()
    {
        base.Draw();
        var lying = cards.Select(card => (int)card["id"]!).ToHashSet();
        Object.GetAllInChildren<CardController>(includeInactive: true).Where(card => !lying.Contains(card.ID)).ToList().ForEach(TakeBack);
    }

    void Flush(Game.Flush flush) => FlushCards(flush.ToPlayer, flush.Cards, flush.Silent);

    IEnumerator<Wait> Flush(List<CardController> flying, SceneObject pile)
    {
        yield return Wait.Seconds(Rests);
        Forget(flying);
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
        TakeBackFrom(pile);
    }

    /// <summary>A batch may leave this stack out if it is as it was before the last card came.</summary>
    void Forget(List<CardController> flying)
    {
        foreach (var entry in GameStore.GetStack(Object.Name).Where(entry => flying.Exists(card => card.ID == (int)entry["id"]!)).ToArray())
            entry.Remove();
    }

    static void TakeBackFrom(SceneObject? pile) => pile.OrNull()?.GetAllInChildren<CardController>(includeInactive: true).ForEach(TakeBack);

    /// <summary>Back to where cards are dealt from.</summary>
    static void TakeBack(CardController card)
    {
        card.Object.SetParent(CardsController.ins!.Object);
        card.CardPositioning.MoveToZeroPos();
        card.CardScaling.SetScaleZero();
        card.CloseCard();
    }

    /// <summary>Seen from the table, a player is here or opposite.</summary>
    static SceneObject? PileOf(int seat) => Scenes.Find(piles[seat == GameStore.GetMyIndex() ? 0 : 1]);
}
