/*
 * Picks the next action for a seat, in the form that Act takes. Choose plays what FindPlay finds;
 * failing that it opens the deck, or discards the card already opened. FindPlay tests its plays
 * with MayLay, as Move does, and GoOn uses it too, to see whether a seat without a deck can still
 * act.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Tonj;

namespace Quorzel.LocalServer.Tables.Tonj;

sealed partial class TonjGame
{
    public override JObject Choose(int seat)
    {
        if (FindPlay(seat) is not var (from, to))
        {
            if (!playsDeck)
                return new() { ["action"] = "open_card" };
            (from, to) = (decks[seat], fires[seat]);
        }
        return new()
        {
            ["action"] = "move",
            ["card"] = TopOf(from)!.Value.Value,
            ["from_name"] = from.Name,
            ["to_name"] = to.Name,
        };
    }

    /// <summary>The best play that brings a seat on, if there is one; never a discard.</summary>
    (Pile From, Pile To)? FindPlay(int seat)
    {
        // Once the deck is open, Move accepts no other source, so neither starters nor houses are
        // searched.
        Pile[] own = [playsDeck ? decks[seat] : starters[seat]],
            all = playsDeck ? own : [.. own, .. houses];
        Pile[] others = [starters[Next(seat)], fires[Next(seat)]],
            built = [.. houses.Where(house => house.Count > 0)];
        // The order is the ranking: going up comes first, and an empty house is filled last, since
        // the final search can only add the empty ones to those already tried.
        return Find(all, foundations)
            ?? Find(own, others)
            ?? Find(own, built)
            ?? Find(all, others)
            ?? (playsDeck ? null : FindWayFree(seat, built))
            ?? Find(own, houses);

        (Pile, Pile)? Find(Pile[] from, Pile[] to)
        {
            foreach (var source in from)
                if (
                    TopOf(source) is { } card
                    && Array.Find(to, target => target != source && MayLay(seat, card, source, target)) is { } target
                )
                    return (source, target);
            return null;
        }
    }

    /// <summary>Moves a card from one house to another if that empties the first, or uncovers what can then be used.</summary>
    (Pile From, Pile To)? FindWayFree(int seat, Pile[] built)
    {
        foreach (var from in built)
        {
            if (Array.Find(built, to => to != from && TonjRules.MayBuild(TopOf(from)!.Value, TopOf(to))) is not { } target)
                continue;
            // A move between houses does not end the turn, so one without gain could be followed
            // by its reverse. Emptying a house counts if a starter can fill it or no other house
            // is empty.
            if (from.Count == 1 ? starters[seat].Count > 0 || houses.Length == built.Length : Helps(from.Dealt[^2].Card))
                return (from, target);
        }
        return null;

        // Useful is a card that can go up itself or that the top starter can be laid on.
        bool Helps(Card uncovered) =>
            MayGoUp(uncovered) || (TopOf(starters[seat]) is { } starter && TonjRules.MayBuild(starter, uncovered));
    }
}
