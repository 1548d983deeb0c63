/*
 * Picks the answer for a seat that the program plays, as the same JSON that a player's action
 * arrives in. Choose looks at the open deed: without one, ChooseMove rates the moves of each card
 * in hand and takes the best; otherwise the question in deed.Asks decides which method answers.
 * Gain, Worth and the WorthOf methods give scores on one scale, so that laying, stealing and
 * stopping can be weighed against each other. Nothing here changes the table. The choosing methods
 * rely on Begin having asked only where an answer exists.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Deal;

namespace Quorzel.LocalServer.Tables.Deal;

// They know the cards on the table, and no hand but their own.
sealed partial class DealGame
{
    /// <summary>
    /// Scores for comparing options, not prices. A move has to score above NothingToGain to be made
    /// at all.
    /// </summary>
    const double Wins = 1000,
        Completes = 60,
        NothingToGain = 0;

    /// <summary>Stop cards are kept for what takes at least that much.</summary>
    const double Hurts = 25;

    /// <summary>
    /// The arms are tried in order, so the named questions come first and the last arm serves a
    /// seat confronted with a card. For payments the stake is five times the amount: 5 gives 25,
    /// which just reaches Hurts, while 3 gives 15 and is simply paid.
    /// </summary>
    public override JObject Choose(int seat) =>
        deed switch
        {
            null => ChooseMove(seat),
            { Asks: "choose_player" } => new() { ["action"] = "choose_player", ["chosen_player"] = ChooseVictim(seat) },
            { Asks: "choose_property" } => ChooseWhatToTake(seat),
            { Asks: "pay" } => ChooseStop(seat, deed.Amount * 5) ?? ChoosePayment(seat),
            { Asks: "take_property_from_all" } => new()
            {
                ["action"] = "accept_action",
                ["chosen_property"] = Triple(Givable(seat).MinBy(card => Worth(seat, card))!),
            },
            { Shown.Length: > 0 } => Do("accept_action"),
            _ => ChooseStop(seat, WorthOfStopping(seat)) ?? Do("accept_action"),
        };

    static JObject Do(string action) => new() { ["action"] = action };

    JObject ChooseMove(int seat)
    {
        var hand = Hand(seat).Dealt;
        // When burning or out of moves, Move would refuse everything or the hand has to shrink
        // first, so rating moves is skipped.
        if (!isBurning && moves[seat] < mostMoves[seat])
        {
            var best = hand.SelectMany(card => MovesWith(seat, card))
                .Where(move => move.Worth > NothingToGain)
                .OrderByDescending(move => move.Worth)
                .FirstOrDefault();
            // If no move scored above zero, best is the default tuple and its Move is null.
            if (best.Move is not null)
                return best.Move;
        }
        // Burn wants exactly this many cards, and it needs no pass beforehand. The least valuable
        // go first: a property counts 3 above its price, so one of price 1 outlasts money of 3,
        // and a joker counts 60.
        var tooMany = hand.Count - DealRules.MostInHand;
        return tooMany <= 0
            ? Do("pass")
            : new()
            {
                ["action"] = "burn",
                ["cards_to_burn"] = new JArray(
                    hand.OrderBy(card => FaceOf(card).IsJoker ? Completes : FaceOf(card).Price + (FaceOf(card).IsProperty ? 3 : 0))
                        .Take(tooMany)
                        .Select(card => card.Card.Value)
                ),
            };
    }

    /// <summary>
    /// Yields every use of one card with its score, and one card may give several, such as banking
    /// it and playing it.
    /// </summary>
    IEnumerable<(JObject Move, double Worth)> MovesWith(int seat, DealtCard card)
    {
        var (face, value) = (FaceOf(card), card.Card.Value);
        // The card is sent under its own value; a copy overwrites that further down.
        // "stack_table_fire" starts with neither bank nor prop, so Move takes it as a play on the
        // table.
        JObject Move(string to, string? color = null) =>
            new()
            {
                ["action"] = "move",
                ["from_name"] = $"stack_p_{seat}",
                ["to_name"] = to,
                ["card"] = value,
                ["color"] = color,
            };
        // Other cards would be refused and a pass ignored, so jail gets the top score and the rest
        // offer nothing.
        if (MustGoToJail(seat))
        {
            if (face.Name == "jail")
                yield return (Move("stack_table_fire"), Wins);
            yield break;
        }
        if (face.IsProperty)
        {
            // The base of 30 keeps even a useless property playable: in a full colour Gain is -20,
            // which leaves 10, or 2 for a wild card. Completing a set gives 30 + 60 = 90.
            foreach (var color in rules.Colors.Where(face.Fits))
                yield return (Move($"prop_{seat}", color), 30 + Gain(seat, color) - (face.IsWild ? 8 : 0));
            yield break;
        }
        // Dear actions are worth more in the hand, and small change in the bank.
        if (face.Name != rules.NeverBanked)
            yield return (
                Move($"bank_{seat}"),
                !face.IsAction ? 12 + face.Price
                : Hand(seat).Count > DealRules.MostInHand - 1 ? 5 - face.Price / 2.0
                : NothingToGain
            );
        // The offer to bank the card has already been made above, so a building without a fitting
        // set can still be used as money.
        if (face.IsBuilding)
        {
            foreach (var color in CompleteSets(seat).Where(color => MayBuild(seat, face.Name, color)))
                yield return (Move($"prop_{seat}", color), 16);
            yield break;
        }
        if (face.Name == "rent")
        {
            // Takes the colour with the highest rent among those the card fits. No such colour, no
            // rent, or nobody able to pay means the card is not played.
            if (
                ColorsOf(seat).Where(face.Fits).MaxBy(color => RentOf(seat, color)) is not { } color
                || RentOf(seat, color) is not (> 0 and var rent)
                || !Others(seat).Any(HasToPayWith)
            )
                yield break;
            var move = Move("stack_table_fire", color);
            // Doubling costs a second move, so it is kept for a rent above 2. A rent of 3 scores 8
            // + 12 = 20, doubled 8 + 24 = 32. The value is a boolean or a number because Attached
            // reads it by its type.
            if (rent > 2 && moves[seat] + 2 <= mostMoves[seat] && InHand(seat, "double_the_rent") is not null)
                (move["doubled"], rent) = (rules.ForcesPayments ? true : 1, 2 * rent);
            yield return (move, 8 + 4 * rent);
            yield break;
        }
        if (DealRules.StopCards.Contains(face.Name) || face.Name is "double_the_rent" or "force_to_pay")
            yield break;
        // An abra_kadabra is tried as each face in CopiesWorth, any other card only as itself.
        // Item1 is the value to send, Item2 the score.
        foreach (var copy in face.Name == "abra_kadabra" ? CopiesWorth(seat) : [(value, WorthOfPlaying(seat, face.Name))])
        {
            var move = Move("stack_table_fire");
            move["card"] = copy.Item1;
            if (face.Name == "abra_kadabra")
                move["abra_kadabra"] = true;
            // The card to fetch is named along with the move, because DoAtOnce carries these out
            // without asking again.
            if (list[copy.Item1].Name is "take_from_fire" or "shobeek_lobeek" && BestToTakeBack(seat, list[copy.Item1].Name) is { } back)
                move["chosen_card"] = back.Card.Value;
            yield return (move, copy.Item2);
        }
    }

    /// <summary>
    /// The position in list.All is the value that Move expects for a copied card. One face per name
    /// is enough. The 4 taken off make a real card go before a copy of it: skip_turn scores 20 when
    /// held, but 16 when copied.
    /// </summary>
    IEnumerable<(int, double)> CopiesWorth(int seat) =>
        list
            .All.Select((face, value) => (face, value))
            .Where(other =>
                other.face.IsAction
                && !other.face.IsBuilding
                && other.face.Name is not ("rent" or "abra_kadabra" or "deal_breaker" or "double_the_rent" or "force_to_pay")
                && !DealRules.StopCards.Contains(other.face.Name)
            )
            .DistinctBy(other => other.face.Name)
            .Select(other => (other.value, WorthOfPlaying(seat, other.face.Name) - 4));

    /// <summary>
    /// Demands count four for each unit and, for birthday, each seat that can pay: three of them
    /// give 4 * 2 * 3 = 24, against 20 for debt_collector. Where nothing can be gained the score is
    /// 0, and a poor swap can even fall below it, so ChooseMove passes over both.
    /// </summary>
    double WorthOfPlaying(int seat, string name)
    {
        var others = Others(seat).ToArray();
        return name switch
        {
            "birthday" => 4 * FromEach * others.Count(HasToPayWith),
            "saher" => others.Any(HasToPayWith) ? 4 * FromOne : 0,
            "debt_collector" => others.Any(HasToPayWith) ? 4 * Debt : 0,
            "deal_breaker" => others.SelectMany(other => CompleteSets(other).Where(color => !IsSafe(other, color))).Any()
                ? 3 * Completes
                : 0,
            "sly_deal" or "sly_deal_plus" or "steal_joker" or "buy_property" => others
                .SelectMany(other => Takeable(other, name))
                .Select(card => Worth(seat, card))
                .DefaultIfEmpty()
                .Max(),
            "force_deal" => BestSwap(seat)?.Worth ?? 0,
            "burn_to_fire" => others.SelectMany(other => Takeable(other, name)).Any() ? 14 : 0,
            "take_property_from_all" => 15 * others.Count(other => !isShielded[other] && Givable(other).Any()),
            "lock_assets" => CompleteSets(seat).Any() && !isShielded[seat] ? 26 : 0,
            "lock_assets_plus" => CompleteSets(seat).Any(color => !lockedSets.Contains((seat, color))) ? 40 : 0,
            "skip_turn" => 20,
            "only_one_move" or "skip_new_cards" or "take_random_card" => 14,
            "jadedha" => Hand(seat).Dealt.Exists(card => FaceOf(card).IsProperty) || Hand(seat).Count > 4 ? 0 : 9,
            "take_from_fire" or "shobeek_lobeek" => BestToTakeBack(seat, name) is { } back ? 2 * FaceOf(back).Price : 0,
            // What only serves others or to see.
            _ => Hand(seat).Count > DealRules.MostInHand ? 3 : 0,
        };
    }

    /// <summary>
    /// Jail is left out because, once in hand, it would have to be played before anything else, and
    /// the fetching cards because they would only fetch again. Null if no other action card lies
    /// there.
    /// </summary>
    DealtCard? BestToTakeBack(int seat, string name) =>
        (name == "take_from_fire" ? discards : Bank(seat))
            .Dealt.Where(card => FaceOf(card).IsAction && FaceOf(card).Name is not ("jail" or "take_from_fire" or "shobeek_lobeek"))
            .MaxBy(card => FaceOf(card).Price);

    /// <summary>What one more property of that colour brings: the nearer to a complete set, the more.</summary>
    double Gain(int seat, string color)
    {
        // With three slots, the first card brings 20 * 1 / 3, about 6.7, the second about 13.3 and
        // the third completes the set for 60. A card beyond that counts -20.
        var (count, slots) = (CountOf(seat, color), rules.SlotsOf(color));
        if (count >= slots)
            return -20;
        if (count + 1 < slots)
            return 20.0 * (count + 1) / slots;
        // Completing this set would reach the number needed to win, so it outranks everything
        // else.
        return CompleteSets(seat).Count() == DealRules.SetsToWin - 1 ? Wins : Completes;
    }

    /// <summary>Of a property on the table, for a seat that gets or keeps it.</summary>
    double Worth(int seat, DealtCard card)
    {
        // The card must lie on the table, as its colour is looked up by id. An own card is rated
        // by the set it already belongs to: the second of three gives about 13.3 plus its price,
        // one in a complete set 60 plus its price. Another seat's card is rated by what it would
        // add here.
        var (face, color) = (FaceOf(card), colors[card.Id]);
        if (Properties(seat).Dealt.Contains(card))
            return (IsComplete(seat, color) ? Completes : 20.0 * CountOf(seat, color) / rules.SlotsOf(color)) + face.Price;
        // Where the rules let the taker name a colour, the best fitting one counts; otherwise the
        // card stays in the colour it lies in.
        var options = rules.AsksColourOfTaken ? rules.Colors.Where(face.Fits) : [color];
        return options.Max(option => Gain(seat, option)) + face.Price;
    }

    /// <summary>
    /// A seat that cannot pay loses 1000 when money is asked for, so it is chosen only if nobody
    /// can. Otherwise two complete sets and 8 in payable cards make 20 + 2 = 22. Empty hands are
    /// left out for take_random_card just as in Begin, which ensures that someone remains.
    /// </summary>
    int ChooseVictim(int seat) =>
        Others(seat)
            .Where(other => deed!.Name != "take_random_card" || Hand(other).Count > 0)
            .MaxBy(other =>
                (deed!.Amount > 0 && !HasToPayWith(other) ? -Wins : 0)
                + 10 * CompleteSets(other).Count()
                + Payable(other).Sum(card => FaceOf(card).Price) / 4.0
            );

    /// <summary>
    /// The lookups below expect to find something. That holds because Begin asks only if there is a
    /// set to lock or break, a card to take, or a full swap.
    /// </summary>
    JObject ChooseWhatToTake(int seat)
    {
        JObject Choice(int owner, string? color = null) =>
            new()
            {
                ["action"] = "choose_property",
                ["chosen_player"] = owner,
                ["color"] = color,
            };
        if (deed!.Name == "lock_assets_plus")
            return Choice(seat, CompleteSets(seat).First(color => !lockedSets.Contains((seat, color))));
        if (deed.Name == "deal_breaker")
        {
            // Among the sets that are not safe, the one with the highest rent is taken.
            var (victim, set) = Others(seat)
                .SelectMany(other => CompleteSets(other).Where(color => !IsSafe(other, color)).Select(color => (other, color)))
                .MaxBy(found => RentOf(found.other, found.color));
            return Choice(victim, set);
        }
        var best =
            deed.Name == "force_deal"
                ? BestSwap(seat)!.Value
                : (
                    Taken: Others(seat).SelectMany(other => Takeable(other, deed.Name)).MaxBy(card => Worth(seat, card))!,
                    Given: null,
                    Worth: 0.0
                );
        // The owner is not carried along with the card, so it is found by looking for the card in
        // each seat's properties.
        var choice = Choice(Others(seat).First(other => Properties(other).Dealt.Contains(best.Taken)));
        choice["chosen_property"] = Triple(best.Taken);
        if (best.Given is { } given)
            choice["my_property"] = Triple(given);
        if (rules.AsksColourOfTaken)
            choice["color"] = rules.Colors.Where(FaceOf(best.Taken).Fits).MaxBy(color => Gain(seat, color));
        // Takeable has let through only cards that the whole bank can cover, so Cheapest always
        // reaches the price here.
        if (deed.Name == "buy_property")
            choice["bank_cards"] = new JArray(
                Cheapest(Bank(seat).Dealt, FaceOf(best.Taken).Price).Select(card => new JArray(card.Id, card.Card.Value))
            );
        return choice;
    }

    (DealtCard Taken, DealtCard? Given, double Worth)? BestSwap(int seat)
    {
        // False sorts before true, so a card of another colour than the taken one is given first,
        // and only then the one worth least. Giving from the same colour would undo the gain.
        var taken = Others(seat).SelectMany(other => Takeable(other, "force_deal")).MaxBy(card => Worth(seat, card));
        var given = Swappable(seat)
            .OrderBy(card => taken is not null && colors[card.Id] == colors[taken.Id])
            .ThenBy(card => Worth(seat, card))
            .FirstOrDefault();
        return taken is null || given is null ? null : (taken, given, Worth(seat, taken) - Worth(seat, given));
    }

    /// <summary>The weakest card that will do, if it is about enough.</summary>
    JObject? ChooseStop(int seat, double atStake)
    {
        // A stake of exactly 25 is enough. Null tells Choose to go on to paying or accepting.
        var card = atStake < Hurts ? null : Hand(seat).Dealt.Where(card => MayStop(seat, card)).MinBy(card => FaceOf(card).Price);
        return card is null ? null : new() { ["action"] = "stop_action", ["stop_cards"] = card.Card.Value };
    }

    /// <summary>The other side has a stop card on the table, or its action is still to happen.</summary>
    double WorthOfStopping(int seat)
    {
        if (deed!.Name == "deal_breaker")
            return Wins;
        // Serves both sides: the owner rates what it would lose, the taker what it would gain.
        // Cards with neither a property nor an amount come to 0 and are let through.
        if (deed.Property is { } property)
            return Worth(seat, property);
        return deed.Amount * 5;
    }

    /// <summary>As little as will do: money first, then what belongs to no set.</summary>
    JObject ChoosePayment(int seat)
    {
        // Buildings are not in here, as they lie with the properties; they are offered below with
        // the rest.
        var bank = Payable(seat, withProperties: false).ToArray();
        var paid = Cheapest(bank, deed!.Amount).ToList();
        // If the bank covers the sum, this is zero or less and the loop stops at once. With 3 in
        // the bank and 5 to pay, 2 remain, and properties follow from the least worth upwards.
        // When they run out too, everything has been given, which Pay accepts.
        var owed = deed.Amount - paid.Sum(card => FaceOf(card).Price);
        foreach (var card in Payable(seat).Except(bank).OrderBy(card => Worth(seat, card)))
        {
            if (owed <= 0)
                break;
            paid.Add(card);
            owed -= FaceOf(card).Price;
        }
        // A card with an entry in colors lies with the properties, which is the test that Pay uses
        // as well.
        JArray Named(bool isProperty) =>
            new(paid.Where(card => colors.ContainsKey(card.Id) == isProperty).Select(card => new JArray(card.Id, ValueOf(card))));
        return new()
        {
            ["action"] = "accept_action",
            ["bank_cards"] = Named(false),
            ["prop_cards"] = Named(true),
        };
    }

    /// <summary>The cards that come nearest to the sum without falling short, or all.</summary>
    IEnumerable<DealtCard> Cheapest(IReadOnlyCollection<DealtCard> coins, int sum)
    {
        // For each sum, the smallest set of cards that makes it.
        var ways = new SortedDictionary<int, DealtCard[]> { [0] = [] };
        // For a sum of 5 from coins of 1, 3 and 4: after 1 and 3 the sums 1, 3 and 4 can be made.
        // The 4 then makes 4 by itself, which replaces 1 + 3 as the smaller set, and 1 + 4 makes
        // 5, which is the answer.
        foreach (var coin in coins)
        {
            // The copy keeps a coin from being added twice, as sums made with it are not seen
            // until the next coin. Sums that already suffice are not extended.
            foreach (var (made, way) in ways.Where(way => way.Key < sum).ToArray())
            {
                var more = made + FaceOf(coin).Price;
                if (!ways.TryGetValue(more, out var known) || known.Length > way.Length + 1)
                    ways[more] = [.. way, coin];
            }
        }
        // The keys are sorted, so the first that suffices is the closest. For a sum of 0 that is
        // the empty set; if none suffices, Value is null and all coins are returned.
        return ways.FirstOrDefault(way => way.Key >= sum).Value ?? [.. coins];
    }
}
