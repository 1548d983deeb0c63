/*
 * Plays the seats that the program runs itself, in the round where a concan may be declared. Plan
 * weighs the hand against 260 possible goals, and its Count decides first whether to declare, then
 * whether to take the top card. Its Wants decides what to burn. Until a seat has declared, its
 * choices are left to the base class.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.LocalServer.Tables.Hand;

// Opponents try for a concan only if little is missing. Then they keep what belongs to it, and nothing else.
sealed partial class ConcanGame
{
    const int MostMissing = 2;

    public override JObject Choose(int seat)
    {
        if (IsAsked(seat))
            return new() { ["action"] = 14 - Plan(HandOf(seat)).Count(HandOf(seat)) <= MostMissing ? "concan_declaration" : "concan_pass" };
        return base.Choose(seat);
    }

    /// <summary>
    /// Gives both melds or none, since a declared hand goes down at once. MayLayDown takes only
    /// lengths 10 and 4 or 11 and 3, so a run of ten with a set of three is passed over.
    /// </summary>
    protected override IReadOnlyList<Card[]> ChooseMelds(int seat)
    {
        if (!HasDeclared(seat))
            return base.ChooseMelds(seat);
        var search = new MeldSearch(declared, longest: 11);
        foreach (var run in search.FindAll(HandOf(seat)).Where(meld => meld.Length >= 10))
        foreach (var other in search.FindAll([.. HandOf(seat).Except(run)]))
            if (MayLayDown(seat, [run, other]))
                return [run, other];
        return [];
    }

    protected override bool WantsTop(int seat)
    {
        if (!HasDeclared(seat))
            return base.WantsTop(seat);
        if (Fire.Dealt.LastOrDefault() is not { Card: var top } || !MayTake(top))
            return false;
        return Plan([.. HandOf(seat), top]).Count([.. HandOf(seat), top]) > Plan(HandOf(seat)).Count(HandOf(seat));
    }

    /// <summary>
    /// False sorts before true, so cards outside the plan go first, the costliest of them leading.
    /// </summary>
    protected override Card ChooseBurnt(int seat)
    {
        if (!HasDeclared(seat))
            return base.ChooseBurnt(seat);
        var plan = Plan(HandOf(seat));
        return HandOf(seat).OrderBy(plan.Wants).ThenByDescending(CostOf).First();
    }

    /// <summary>The run of ten and the set of which the hand has most.</summary>
    static Concan Plan(IReadOnlyList<Card> hand) =>
        (
            from suit in Enumerable.Range(0, 4)
            from low in Enumerable.Range(-1, 5)
            from rank in Enumerable.Range(0, 13)
            select new Concan((Suit)suit, low, rank)
        ).MaxBy(plan => plan.Count(hand))!;

    sealed record Concan(Suit Suit, int Low, int Rank)
    {
        const int Length = 10,
            Set = 4;

        /// <summary>
        /// Jokers fill gaps in the run only. Eight cards of the run, two jokers and three of the
        /// rank give 10 + 3 = 13, so one is missing and the seat declares. A second copy of a run
        /// card adds nothing there, but may still count for the set.
        /// </summary>
        public int Count(IReadOnlyList<Card> hand)
        {
            var jokers = hand.Count(card => card.Suit == Suit.Jokers);
            var inRun = hand.Where(IsInRun).DistinctBy(Packs.KindOf).ToArray();
            var inSet = hand.Except(inRun)
                .Where(card => card.Suit != Suit.Jokers && card.Rank == Rank)
                .DistinctBy(card => card.Suit)
                .Count();
            return Math.Min(Length, inRun.Length + jokers) + Math.Min(Set, inSet);
        }

        public bool Wants(Card card) => card.Suit == Suit.Jokers || card.Rank == Rank || IsInRun(card);

        /// <summary>
        /// A Low of -1 puts the ace, rank 12, below the two: ranks 0 to 8 and 12 make ten. A Low of
        /// 3 ends with the ace on top.
        /// </summary>
        bool IsInRun(Card card) => card.Suit == Suit && ((card.Rank >= Low && card.Rank < Low + Length) || (Low < 0 && card.Rank == 12));
    }
}
