/*
 * Carries a hand from the choice of a contract to its last card. Act sends each action to a method
 * that checks it against the state of the hand before changing anything, and Choose builds an
 * action of the same form for an opponent. The chosen contract leads to doubling, to naming trump
 * or straight to play. Tricks then run through the base class, while rows are laid here: Lay and
 * Pass both end in AskNextToLay, which moves the turn on or ends the hand.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Trix;

namespace Quorzel.LocalServer.Tables.Trix;

sealed partial class TrixGame
{
    /// <summary>Asks for the king of hearts to be announced as he is played.</summary>
    const string KingMoment = "play_king_moment";

    /// <summary>Who has got rid of all cards in the rows, in order.</summary>
    readonly List<int> finished = [];
    /// <summary>
    /// Seats that have laid or passed at least once in this hand; being a set, it does not grow
    /// when a seat moves again.
    /// </summary>
    readonly HashSet<int> haveMoved = [];

    IEnumerable<Pile> RowsOnTable => Enumerable.Range(0, 4).Select(row => Pile($"stack_t_{row}"));

    Card[] Laid => [.. RowsOnTable.SelectMany(row => row.Cards)];

    bool IsInRows => contract?.Name == Contract.Rows;

    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            "hand" => ChooseContract(seat, (string?)action["hand"] ?? ""),
            "double_multi_and_ready" => Double(seat, [.. (action["cards"] ?? new JArray()).Select(card => new Card((int)card))]),
            "player_ready" => Double(seat, []),
            "tarneeb" => NameTrump(seat, (int?)action["tarneeb"] ?? -1),
            "pass" => Pass(seat),
            "move" => IsInRows ? Lay(seat, new Card((int?)action["card"] ?? -1)) : MoveToTrick(seat, action),
            _ => Outcome.Ignored,
        };

    public override JObject Choose(int seat)
    {
        var hand = HandOf(seat);
        if (State == Choosing)
            return new() { ["action"] = "hand", ["hand"] = BestContract(hand) };
        if (IsDoubling)
        {
            // Four lower cards of the suit can be played before the doubled one: a king, rank 11,
            // over ranks 0, 2, 5 and 7 qualifies, but over three of them it does not.
            var safe = hand.Where(card =>
                contract!.MayBeDoubled(card) && hand.Count(other => other.Suit == card.Suit && other.Rank < card.Rank) >= 4
            );
            return new() { ["action"] = "double_multi_and_ready", ["cards"] = new JArray(safe.Select(card => card.Value)) };
        }
        // Both steps share one state, so Doubling without IsDoubling means that trump is still to
        // be named.
        if (State == Doubling)
            return new() { ["action"] = "tarneeb", ["tarneeb"] = (int)Strength.Of(hand).Trump };
        if (!IsInRows)
        {
            var move = ChooseCard(seat, contract!.Trick < 0 ? Aim.Take : Aim.Avoid);
            move[KingMoment] = true;
            return move;
        }

        // What lets most of one's own cards follow.
        var playable = hand.Where(card => Contract.Layout.MayLay(card, Laid)).ToArray();
        // Each own card beyond the candidate adds one plus its distance in rank, so cards one and
        // two ranks away bring 2 + 3 = 5.
        return playable.Length == 0
            ? new() { ["action"] = "pass" }
            : MoveOf(
                seat,
                playable.MaxBy(card =>
                    hand.Where(other => Contract.Layout.IsBeyond(other, card)).Sum(other => 1 + Math.Abs(other.Rank - card.Rank))
                )
            );
    }

    /// <summary>The rows with cards near the jacks; with high cards what costs little, else what costs the others much.</summary>
    string BestContract(IReadOnlyList<Card> hand)
    {
        // Remove drops one copy for each hand played, so a contract listed twice stays on offer
        // after its first hand.
        var left = contracts.ToList();
        foreach (var name in played)
            left.Remove(name);
        // Distance is measured from the jack, rank 9: an ace adds 3 to the sum and a two adds 9.
        if (left.Contains(Contract.Rows) && hand.Average(card => Math.Abs(card.Rank - 9)) < 3.6)
            return Contract.Rows;
        if (left.Contains("tarneeb") && Strength.Alone(Strength.Of(hand).Trump, hand) >= 4)
            return "tarneeb";
        var costly = left.Where(name => Contract.All[name].Total > 0).OrderBy(name => Contract.All[name].Total).ToArray();
        if (costly.Length == 0)
            return left[0];
        // A hand good for more than 2.5 tricks without trump would take many costly cards, so it
        // gets the lowest total; a weaker one leaves the highest to the others.
        return Strength.Alone(null, hand) > 2.5 ? costly[0] : costly[^1];
    }

    Outcome ChooseContract(int seat, string name)
    {
        if (State != Choosing || seat != Turn)
            return Outcome.Ignored;
        // Counting copies lets a contract listed twice be chosen twice. An unknown name gives 0 >=
        // 0 and is refused here, before the lookup below.
        if (played.Count(other => other == name) >= contracts.Count(other => other == name))
            return Outcome.Refused;
        contract = Contract.All[name];
        // Everybody answers a doubling at once, so no seat has the turn. For naming trump the turn
        // stays with the dealer, who made the choice.
        if (contract is { King: > 0 } or { Queen: > 0 })
            (State, Turn) = (Doubling, -1);
        else if (contract.Trick < 0)
            State = Doubling;
        else
            Play(Dealer);
        return Outcome.Done;
    }

    Outcome Double(int seat, Card[] cards)
    {
        if (!IsDoubling || doubled[seat] is not null)
            return Outcome.Ignored;
        // All cards are checked before any is moved, so a refusal leaves the hand as it was.
        if (cards.Any(card => !contract!.MayBeDoubled(card) || Hand(seat).Find(card) is null))
            return Outcome.Refused;
        // A card sent twice must count once, as it would no longer be found in the hand for a
        // second move.
        doubled[seat] = [.. cards.Distinct()];
        foreach (var card in doubled[seat]!)
            Hand(seat).Move(Hand(seat).Find(card)!, OpenHand(seat));
        if (!doubled.Contains(null))
            Play(Dealer);
        return Outcome.Done;
    }

    Outcome NameTrump(int seat, int suit)
    {
        if (State != Doubling || IsDoubling || seat != Dealer)
            return Outcome.Ignored;
        if (suit is < (int)Suit.Hearts or > (int)Suit.Clubs)
            return Outcome.Refused;
        trump = (Suit)suit;
        Play(Dealer);
        return Outcome.Done;
    }

    Outcome MoveToTrick(int seat, JObject action)
    {
        var outcome = Move(seat, action);
        if (outcome == Outcome.Done && (int?)action["card"] == Contract.KingOfHearts.Value && action[KingMoment] is not null)
            Announce(["playAnimation", Setup.Module, "king_moment"]);
        return outcome;
    }

    Outcome Lay(int seat, Card card)
    {
        if (Hand(seat).Find(card) is not { } dealt)
            return Outcome.Ignored;
        if (State != TableState.Playing || seat != Turn || !Contract.Layout.MayLay(card, Laid))
            return Outcome.Refused;

        // Rows belong to no suit beforehand: an opening card takes the first empty one, and later
        // cards follow their suit. First throws without a match, so MayLay has to be asked
        // earlier.
        var row = RowsOnTable.First(row =>
            card.Rank == Contract.Layout.Opening ? row.Count == 0 : row.Dealt.Exists(other => other.Card.Suit == card.Suit)
        );
        Hand(seat).Move(dealt, row);
        row.Dealt.Sort((one, other) => one.Card.Value - other.Card.Value);
        Announce(["move", Hand(seat).Name, row.Name, card.Value], exceptSeat: seat);
        if (Hand(seat).Count == 0)
            finished.Add(seat);
        AskNextToLay(seat);
        return Outcome.Done;
    }

    // Clients pass by themselves when nothing fits.
    Outcome Pass(int seat)
    {
        // A pass counts only when nothing in the hand fits, so nobody can hold back a card that he
        // could lay.
        if (!IsInRows || State != TableState.Playing || seat != Turn || HandOf(seat).Any(card => Contract.Layout.MayLay(card, Laid)))
            return Outcome.Ignored;
        AskNextToLay(seat);
        return Outcome.Done;
    }

    void AskNextToLay(int seat)
    {
        haveMoved.Add(seat);
        if (IsPartnering && haveMoved.Count == Seats)
            for (var other = 0; other < Seats; other++)
                Hand(other).IsShown = card => card.Rank == 0;

        if (finished.Count == Seats - 1)
        {
            // The last seat still holds cards but needs its place too, because PointsOf gives 0 to
            // a seat missing from the list.
            finished.Add(Enumerable.Range(0, Seats).Except(finished).Single());
            EndHand();
            return;
        }
        // At least two seats still hold cards here, so the search for the next one ends.
        do Turn = Next(Turn);
        while (finished.Contains(Turn));
    }

    void ClearRows()
    {
        finished.Clear();
        haveMoved.Clear();
        for (var seat = 0; seat < Seats; seat++)
            Hand(seat).IsShown = _ => false;
    }
}
