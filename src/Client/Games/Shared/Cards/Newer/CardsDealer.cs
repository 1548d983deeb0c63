using System.Numerics;
using Quorzel.NewEdge.GameState;

namespace Quorzel.Games.Cards;

/// <summary>
/// Shows how the cards are dealt, for as long as the server allows. They gather at the dealer; whoever gets one calls it to its place.
/// </summary>
public sealed class CardsDealer : EngineStateBehaviour
{
    const float Gathering = 0.95f,
        Flight = Interface.Theme.Motion.DealCard,
        BetweenCards = Interface.Theme.Motion.BetweenDeals,
        OnTable = 0.3f;
    const float PackScale = 0.4f,
        Growth = 5;

    static readonly Vector3 beside = new(0.2f, 1, 0);
    static readonly PerRun<CardsDealer?> current = new(() => null);

    Routine? dealing;

    /// <summary>How many cards each player gets at a time.</summary>
    public int cardsPerFirstDeal { get; init; } = 5;

    public int cardsPerDeal { get; init; } = 3;

    /// <summary>The deal goes against the order of the seats.</summary>
    public bool clockwise { get; init; }

    /// <summary>Until it is over, hands and stacks wait for the dealer.</summary>
    public static bool IsDealing =>
        current.Value != null && Longest > 0 && GameStore.IsFakeTurn() && GameStore.GetCurrentAnimations()?.Contains("deal") == true;

    static float Longest => (float)GameStore.Read("consts.animations.durations.deal", 0);

    readonly record struct Packet(IDealingReceiver Receiver, CardInfo Card, float Wait);

    /// <summary>The real seats in the order in which they get cards; the dealer comes last.</summary>
    public static int[] GetPlayerIndicesOrder(int players, int dealer, bool clockwise) =>
        [.. Enumerable.Range(1, players).Select(place => (dealer + (clockwise ? players - place : place)) % players)];

    [KeyChangeEvent("change:gs:hs:stacks")]
    public void OnChangeStacks()
    {
        if (!IsDealing || !CardsManager.IsReady)
            return;
        dealing?.Stop();
        dealing = StartRoutine(Deal(Order()));
    }

    /// <summary>Further cards fly from the dealer to a seat.</summary>
    public void DealCards(CardInfo[] cards, int realIndex, float delay)
    {
        if (Receivers().FirstOrDefault(receiver => receiver.RealIndex == realIndex) is { } receiver)
            StartRoutine(Deal([.. cards.Select(card => new Packet(receiver, card, delay))]));
    }

    protected override void WhenCreated()
    {
        current.Value = this;
        base.WhenCreated();
    }

    /// <summary>What is dealt has been seen, or never will be.</summary>
    protected override void Restore()
    {
        base.Restore();
        dealing?.Stop();
        if (!IsDealing || !CardsManager.IsReady)
            return;
        foreach (var receiver in Receivers())
            receiver.ReceiveCards(CardsHelper.GetStack(receiver.StackName) ?? []);
    }

    protected override void WhenStarted() => Restore();

    IEnumerable<IDealingReceiver> Receivers() =>
        Object.Parent!.GetAllInChildren<Component>(includeInactive: false).OfType<IDealingReceiver>();

    /// <summary>Packets go round among the players until all have their cards; then comes what lies on the table.</summary>
    List<Packet> Order()
    {
        var players = GameStore.GetNumPlayers();
        var receivers = Receivers()
            .Select(receiver => (Receiver: receiver, Cards: new Queue<CardInfo>(CardsHelper.GetStack(receiver.StackName) ?? [])))
            .ToList();
        var seats = GetPlayerIndicesOrder(players, (int)GameStore.Read("dealer", 0), clockwise)
            .SelectMany(seat => receivers.Where(one => one.Receiver.RealIndex == seat).Take(1))
            .ToArray();
        var packets = new List<Packet>();
        for (var size = cardsPerFirstDeal; seats.Any(seat => seat.Cards.Count > 0); size = cardsPerDeal)
        {
            foreach (var (receiver, cards) in seats)
            {
                for (var i = 0; i < size && cards.Count > 0; i++)
                    packets.Add(new(receiver, cards.Dequeue(), BetweenCards));
            }
        }
        foreach (var (receiver, cards) in receivers.Where(one => one.Receiver.RealIndex >= players).OrderBy(one => one.Receiver.RealIndex))
            packets.AddRange(cards.Select(card => new Packet(receiver, card, OnTable * BetweenCards)));
        return packets;
    }

    IEnumerator<Wait> Deal(IReadOnlyList<Packet> packets)
    {
        var dealer = (int)GameStore.Read("dealer", 0);
        var from = Receivers().OrderBy(receiver => receiver.RealIndex != dealer).First().Position + beside;
        foreach (var packet in packets)
            Gather(CardsManager.GetCard(packet.Card.id!.Value), from);

        var pace = MathF.Min(1, Longest / (Gathering + packets.Sum(packet => packet.Wait) + Flight));
        var due = Time.Game + Gathering * pace;
        var dealt = packets.Select(packet => packet.Receiver).Distinct().ToDictionary(receiver => receiver, _ => new List<CardInfo>());
        SoundManager.PlaySound("Shared/CardDealing");
        foreach (var (receiver, card, wait) in packets)
        {
            while (Time.Game < due)
                yield return Wait.NextFrame;
            dealt[receiver].Add(card);
            receiver.ReceiveCards([.. dealt[receiver]]);
            due += wait * pace;
        }
    }

    void Gather(PlayableCard card, Vector3 place)
    {
        card.SetCardValue(new(CardController.Closed, card.Card.ID), isMini: false);
        card.Object.SetParent(Object);
        card.Card.SetSortingLayerName("InGame");
        card.Card.SetSortingOrder(0);
        card.Card.CardRotating.RotateCard(0, 1);
        card.Card.CardPositioning.MoveToPosQuickly(Transform.ToLocal(place));
        card.Card.CardScaling.SetScaleZero();
        card.Card.CardScaling.ForceSetScale(PackScale, Growth);
    }
}
