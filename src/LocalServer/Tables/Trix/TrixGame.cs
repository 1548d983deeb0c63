/*
 * Keeps the contracts, scores and stages of a Trix game on top of the shared play of tricks. Enter
 * registers each form by name, and the constructor lays out its piles. Deal clears what belongs to
 * one hand and BeginHand asks the dealer for a contract; once the cards are played, EndHand turns
 * them into points, notes the contract as played and passes the deal on when a kingdom is
 * complete. The contract field steers nearly everything between: which step follows, what cards
 * cost and when the hand is over.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Trix;

namespace Quorzel.LocalServer.Tables.Trix;

/// <summary>
/// Four kingdoms. Their owners choose, hand by hand, which contract is played next, until each has been. The forms differ
/// in the contracts, and in whether partners count together.
/// </summary>
sealed partial class TrixGame : TrickGame
{
    const string Choosing = "before_hands";
    /// <summary>
    /// Serves for doubling cards and for naming trump; IsDoubling tells them apart by the contract.
    /// </summary>
    const string Doubling = "hand_more";
    const string NoContract = "Prep";

    /// <summary>
    /// What each kingdom has to play, where a name may occur twice. Both forms of a pair share the
    /// array, so it must not be changed.
    /// </summary>
    readonly string[] contracts;
    /// <summary>
    /// Contracts done in the current kingdom, repeats included; empty between kingdoms.
    /// </summary>
    readonly List<string> played = [];
    readonly List<JArray> results = [];
    /// <summary>
    /// By seat: null until the seat has answered, and an empty array once it has declined to
    /// double.
    /// </summary>
    readonly Card[]?[] doubled = new Card[]?[4];
    readonly List<Card>[] won =
    [
        [],
        [],
        [],
        [],
    ];
    /// <summary>
    /// Null from the deal until the owner chooses, and again once the hand has been counted.
    /// </summary>
    Contract? contract;
    Suit? trump;
    int kingdoms;

    TrixGame(GameSetup setup, bool isPartnering, params string[] contracts)
        : base(setup)
    {
        this.contracts = contracts;
        IsPartnering = isPartnering;
        var isClosed = setup.Flag("close_doubled_cards");
        for (var seat = 0; seat < Seats; seat++)
            Pile($"stack_pv_{seat}", seat, isOpen: !isClosed);
        for (var row = 0; row < 4; row++)
            Pile($"stack_t_{row}", isOpen: true);
    }

    /// <summary>
    /// Runs when the module is loaded, so the forms are registered without anybody calling this.
    /// </summary>
    [ModuleInitializer]
    internal static void Enter()
    {
        string[] five = ["King", "Queens", "Diamonds", "Ltoosh", Contract.Rows];
        foreach (
            var (name, partners, contracts) in new[]
            {
                ("Trix", "TrixPartner", five),
                ("TrixComplex", "TrixComplexPartner", ["Complex", Contract.Rows]),
                ("ComplexComplex", "ComplexComplexPartner", ["Complex", "Complex"]),
                ("Kasra", "KasraPartner", [.. five, "tarneeb"]),
            }
        )
        {
            TableGames.Add(name, setup => new TrixGame(setup, isPartnering: false, contracts));
            TableGames.Add(partners, setup => new TrixGame(setup, isPartnering: true, contracts));
        }
    }

    /// <summary>
    /// Whole hands over all four kingdoms: with five contracts, round 5 gives 500 / 20 = 25.
    /// </summary>
    public override int PercentCompleted => 100 * Round / (Seats * contracts.Length);

    public override IReadOnlyList<int> ToAct =>
        IsDoubling ? [.. Enumerable.Range(0, Seats).Where(seat => doubled[seat] is null)] : base.ToAct;

    protected override bool IsPartnering { get; }

    protected override bool SumsPartners => IsPartnering;

    protected override bool ListsValues => true;

    protected override Trick Order => new(trump);

    /// <summary>
    /// EndHand empties the list when a kingdom is complete, so this holds only if that happens
    /// before Score is called.
    /// </summary>
    protected override bool EndsRound => played.Count == 0;

    protected override bool IsDecided => kingdoms == Seats;

    /// <summary>
    /// Seats with the same best score win together, but two teams with equal totals leave no
    /// winner.
    /// </summary>
    protected override IReadOnlyCollection<int> Winners =>
        !IsPartnering ? SeatsWith(Scores.Max())
        : TeamTotal(0) == TeamTotal(1) ? []
        : SeatsOf(TeamTotal(0) > TeamTotal(1) ? 0 : 1);

    // The seven of hearts opens the first kingdom; a kingdom that ends has its successor already.
    protected override int NextDealer =>
        results.Count == 0 ? Enumerable.Range(0, Seats).First(seat => HandOf(seat).Contains(Card.Parse("♥7"))) : Dealer;

    bool IsDoubling => State == Doubling && contract is ({ King: > 0 } or { Queen: > 0 });

    public override void Deal()
    {
        base.Deal();
        (contract, trump) = (null, null);
        Array.Clear(doubled);
        foreach (var cards in won)
            cards.Clear();
        ClearRows();
        BeginHand();
    }

    protected override bool ArePartners(int seat, int other) => IsPartnering && base.ArePartners(seat, other);

    protected override string? MomentOf(Card card) =>
        card == Contract.KingOfHearts && contract is { King: > 0 } ? Moment.KingOfHearts : null;

    /// <summary>
    /// Needs a chosen contract. PointsOf and the opponents' choice of cards both use this, so a
    /// doubled card weighs twice in either.
    /// </summary>
    protected override int CostOf(Card card) => contract!.CostOf(card) * (IsDoubled(card) ? 2 : 1);

    // The owner is asked at once: while cards can be doubled, clients would take the usual wait for that.
    protected override void BeginHand() => (State, Turn, Pause) = (Choosing, Dealer, null);

    protected override void Collect(int seat, IReadOnlyList<Card> cards) => won[seat].AddRange(cards);

    /// <summary>
    /// Collect has stored the latest trick by the time this is asked, so a hand can end as soon as
    /// the contract finds its cards among those won.
    /// </summary>
    protected override bool IsHandOver => base.IsHandOver || contract!.IsOver(won.SelectMany(cards => cards));

    protected override void EndHand()
    {
        int[] scores = [.. Enumerable.Range(0, Seats).Select(PointsOf)];
        results.Add([new JArray(scores), NameOf(contract!.Name)]);
        played.Add(contract.Name);
        if (played.Count == contracts.Length)
        {
            // At once, or clients would give the hands just played to the next owner.
            played.Clear();
            kingdoms++;
            Dealer = Next(Dealer);
        }
        // Cleared before scoring, as DescribeGame adds the points of the running hand while a
        // contract is set and would count them twice.
        contract = null;
        Score(scores);
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        // Shows the running hand on top of the settled scores, so clients see points change during
        // play.
        hand["scores"] = new JArray(Scores.Select((score, seat) => score + (contract is null ? 0 : PointsOf(seat))));
        hand["more_ready"] = contract?.Name == "tarneeb" ? null : new JArray(doubled.Select(cards => cards is not null));
        hand["bidder"] = contract?.Name == "tarneeb" ? Dealer : null;
        hand["finished_bidding"] = new JArray(doubled.Select(_ => true));
        hand["tarneeb"] = trump is { } suit ? (int)suit : null;
        state["current_hand"] = NameOf(contract?.Name ?? NoContract);
        state["hands"] = contracts.ToJson();
        state["played_hands"] = played.ToJson();
        state["track_scores"] = new JArray(results);
        state["moment_triggers"] = DescribeMoments(viewer);
        if (IsPartnering)
            state["team_scores"] = new JArray(TeamTotal(0), TeamTotal(1));
        // A quick game is announced as one kingdom, any other as four: with five contracts, 5
        // hands or 20.
        state["num_rounds"] = Setup.Quick ? contracts.Length : Seats * contracts.Length;
    }

    /// <summary>A doubled card costs its taker twice, and gives half of it to its owner.</summary>
    int PointsOf(int seat)
    {
        // In the rows only the place counts, and a seat that still holds cards has 0 so far.
        if (contract!.Name == Contract.Rows)
            return finished.IndexOf(seat) is var place and >= 0 ? Contract.Prizes[place] : 0;
        var taken = won.SelectMany(cards => cards).ToHashSet();
        // Half comes back whoever took the card: at a cost of 10 the taker loses 20 and the owner
        // gains 10, so an owner who takes his own ends at -10.
        var returned = (doubled[seat] ?? []).Where(taken.Contains).Sum(contract.CostOf);
        // A negative Trick turns the last term into a gain: at -15, three tricks would bring 45.
        return returned - won[seat].Sum(CostOf) - contract.Trick * Taken[seat];
    }

    bool IsDoubled(Card card) => doubled.Any(cards => cards?.Contains(card) == true);

    string NameOf(string contract) => $"Games::{Setup.Module}::{contract}";
}
